import { officeType } from '../company/offices';
import type { World } from '../world';
import type { User } from './users';

/** Someone who sells or changes tickets, and the office for which it happens. */
export interface Seller {
  user: User;
  companyId: number;
  officeId: number;
}

export const worksFor = ({ user, companyId }: Seller, company: number) => user.isStaff || companyId === company;

/** How tickets name the office that sold them. */
export function sellerText(world: World, { officeId }: Seller): string {
  const office = world.offices.find(({ id }) => id === officeId);
  return office ? [office.id, officeType(office), office.code, office.name].join('|') : '';
}
