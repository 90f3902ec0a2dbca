/** A login account of the company's staff. */
export interface AccountRecord {
  id: string;
  type: number;
  name: string;
  phone: string;
  email: string;
  username: string;
  extras: string;
}

/** A device that asked to sign in with an account. */
export interface DeviceRecord {
  id: string;
  username: string;
  productName: string;
  deviceName: string;
  deviceModal: string;
  ip: string;
  dateRequestLogin: string;
  timeRequestLogin: string;
  os: string;
  osVersion: string;
  browser: string;
  browserVersion: string;
  /** 0 waits for an answer. */
  status: number;
  createdUser: string;
  updatedUser: string;
  extras: string;
}

/** The login account inside an employee's record. Its password is never taken over. */
export interface EmployeeAccount {
  username: string;
  agentId: string;
  roles: { id: string | number; name?: string }[] | undefined;
  operableScope: unknown;
  defaultRoute: string;
  isLock: boolean;
  /** "undefined" marks an employee without a login account. */
  accountId: string;
  is_prg_status: number;
  call_center_id: string;
  call_center_name: string;
  cct_agent_id: string;
  cct_extention: string;
  cct_password: string;
  email: string;
  phone: string;
}

export interface EmployeeRecord {
  id: string;
  agentId: string;
  comp_id: string;
  fullName: string;
  /** Their own number; the account has one too. */
  phone: string;
  account: EmployeeAccount;
  dateCreated: string;
  search: string;
  gender: string;
  is_prg_status: number;
  birthday: string;
  address: string;
  cityId: string;
  districtId: string;
  wardId: string;
  type: string;
  driverType: (string | number)[] | undefined;
  isWorking: boolean;
  licenseInfo: string;
  note: string;
  quits_at: string;
  works_at: string;
}
