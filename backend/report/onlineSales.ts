import { figuresOf, type Figure } from '../world/sales/figures';
import { daysOf, type Query } from './question';

/** What came in through the maker's channel on some days; clients ask for no other one. */
const ofChannel =
  (filter: string, column: string, count: (figure: Figure) => number): Query =>
  ({ world, companyId, where }) => {
    const sum = figuresOf(world, ...daysOf(where[filter]))
      .filter((figure) => figure.companyId === companyId && figure.officeId === 0)
      .reduce((total, figure) => total + count(figure), 0);
    return [{ [column]: sum }];
  };

export const onlineBookings = ofChannel('filter_18940', 'Ticket.total_booking', ({ bookings }) => bookings);
export const onlineTickets = ofChannel('filter_31', 'Ticket.count', ({ tickets }) => tickets);
export const onlineRevenue = ofChannel('filter_226', 'Ticket.total_revenue', ({ revenue }) => revenue);
