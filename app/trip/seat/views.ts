import { ticketViews } from '@/domain/tickets';
import { colors } from '@/ui/theme';

/** A ticket's texts and colours are worked out once, however many seats and lists show it. */
export const viewOf = ticketViews(colors);
