import { appAbility, isGranted } from '@/core/permissions';
import { AppSession } from '@/core/session';
import { calendarProps } from '@/data/control';
import { Clock, Presence } from '@/data/stores';
import type { TicketUser } from '@/domain/tickets';

/** The signed-in user, as the rules about tickets ask for one. */
export const ticketUser = (): TicketUser => ({
  userName: AppSession.userUsername,
  info: AppSession.userInfo,
  /** After midnight people still sell seats on the last buses of the day before. */
  get dates() {
    return { ...calendarProps(Clock.today), minDate: calendarProps(Presence.day).minDate };
  },
  isGranted,
  can: (ability) => appAbility.can(ability, 'Ticket'),
});
