/** One entry of the notification centre of a person. */
export interface Notice {
  id: number;
  companyId: number;
  personId: number;
  type: string;
  /** What it is about; its fields depend on the type. */
  content: object;
  /** An instant. */
  sentAt: number;
  isSeen: boolean;
  isRead: boolean;
}
