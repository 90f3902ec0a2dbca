import { appAbility, isGranted } from '@/core/permissions';
import { AppSession } from '@/core/session';
import { busDates } from '@/data/stores';
import type { TicketUser } from '@/domain/tickets';

/** The signed-in user, as the rules about tickets ask for one. */
export const ticketUser = (): TicketUser => ({
  userName: AppSession.userUsername,
  info: AppSession.userInfo,
  get dates() {
    return busDates();
  },
  isGranted,
  can: (ability) => appAbility.can(ability, 'Ticket'),
});
