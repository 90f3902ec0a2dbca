/** A phone or browser that asked to sign in with an account. */
export interface Device {
  id: number;
  companyId: number;
  username: string;
  /** How the device names itself; the same text is the same device. */
  finger: string;
  name: string;
  model: string;
  os: string;
  osVersion: string;
  ip: string;
  product: string;
  /** 0 waits for an answer, 1 may sign in, 2 may not. */
  status: number;
  requestedAt: string;
  createdUser: string;
  updatedUser: string;
}
