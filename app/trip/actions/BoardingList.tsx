import { observer } from 'mobx-react-lite';
import { DateUtil } from '@/core/dates';
import { isSecure } from '@/core/text';
import { strings } from '@/core/texts';
import { isClosedTicket } from '@/data/tickets';
import { CustomerInfoUtil } from '@/domain/packed';
import type { TicketRecord } from '@/domain/records';
import type { Selection } from '@/domain/tickets';
import { KWBText } from '@/ui';
import { seatSummary } from './summary';

const tripLine = ({ pickUpDate, pickUpTime, tripDate, tripTime, tripName }: TicketRecord) => {
  const [date, time] = pickUpTime ? [pickUpDate, pickUpTime] : [tripDate, tripTime];
  return [time, tripName, DateUtil.convertLocal(date)].join('|');
};

interface BoardingListProps {
  tickets: Selection;
  /** The tickets may be of any trip: it is named too. */
  hasTrip?: boolean;
}

/** Names and seats of those who are marked as aboard. */
export const BoardingList = observer(function BoardingList({ tickets, hasTrip }: BoardingListProps) {
  const [first] = tickets;
  const nameOf = (ticket: TicketRecord) =>
    isSecure(CustomerInfoUtil.getName(ticket.customerInfo), !isClosedTicket(ticket));
  // A family on one booking would push its seats out of sight.
  const names = [...new Set(tickets.map(nameOf))].join(', ');
  const lines = [
    strings('text_marked_boarding'),
    ...(hasTrip && first ? [tripLine(first)] : []),
    `${names} - ${seatSummary(tickets.map(({ seatInfo }) => seatInfo))}`,
  ];
  return (
    <KWBText as="subtext" style={{ marginTop: 24, textAlign: 'center' }}>
      {lines.join('\n')}
    </KWBText>
  );
});
