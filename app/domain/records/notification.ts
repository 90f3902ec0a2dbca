/** An entry of the notification centre. */
export interface NotificationRecord {
  id: string;
  type: string;
  channel: string;
  status: string;
  /** JSON text of its content. */
  data: string;
  createdAt: string;
  sentAt: string;
  extras: string;
}
