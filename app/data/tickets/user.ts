import { appAbility, isGranted } from '@/core/permissions';
import { AppSession } from '@/core/session';
import { calendarProps } from '@/data/control';
import { Clock } from '@/data/stores';
import type { TicketUser } from '@/domain/tickets';

/** The signed-in user, as the rules about tickets ask for one. */
export const ticketUser = (): TicketUser => ({
  userName: AppSession.userUsername,
  info: AppSession.userInfo,
  dates: calendarProps(Clock.today),
  isGranted,
  can: (ability) => appAbility.can(ability, 'Ticket'),
});
