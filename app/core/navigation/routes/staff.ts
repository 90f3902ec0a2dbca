import type { AccountRecord, DeviceRecord } from '@/domain/records';
import type { Screen } from './screen';

/** Staff and the devices that they sign in from. */
export interface StaffScreens {
  RequestLogin: Screen;
  /** A device that asked to sign in, and the account that it asked for. */
  RequestLoginDetail: Screen<{ account: AccountRecord; device: DeviceRecord }>;
  ManageEmployee: Screen;
  /** The person looked at or edited is the target of `EmployeeStore`. */
  EmployeeDetail: Screen<{ mode: 'add' | 'view' | 'edit' }>;
  /** Parameters may be stored, so nothing else of the person stands in them. */
  EmployeeChangePassword: Screen<{ id: string; username: string }>;
}
