import type { Chance } from '../chance';
import { personName, phoneNumber } from '../people/names';
import { customerText } from '../tickets/tickets';

export interface Passenger {
  customerInfo: string;
  /** Where the passenger likes to be picked up; "" for the stop itself. */
  corner: string;
}

const corners = ['Cây xăng Comeco', 'Cổng khu công nghiệp', 'Trước bệnh viện', 'Ngã ba chợ', ''] as const;

/** People who travel again and again. */
export const passengers = (by: Chance, count: number): Passenger[] =>
  Array.from({ length: count }, () => ({
    customerInfo: customerText({ phone: phoneNumber(by), name: personName(by) }),
    corner: by.pick(corners),
  }));
