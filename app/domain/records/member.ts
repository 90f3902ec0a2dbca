/** A driver or an assistant of the company. */
export interface MemberRecord {
  id: string;
  /** 2 driver, 4 assistant. */
  type: number;
  name: string;
  phone: string;
  email: string;
  /** Driver type ids joined by ",". */
  driver: string;
  isWorking: boolean;
  extras?: string | null;
}
