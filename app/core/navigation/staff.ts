import type { Planned } from './screen';

/** Staff and the devices that they sign in from. */
export interface StaffScreens {
  RequestLogin: Planned;
  RequestLoginDetail: Planned;
  ManageEmployee: Planned;
  EmployeeDetail: Planned;
  EmployeeChangePassword: Planned;
}
