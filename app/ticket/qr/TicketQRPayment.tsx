import { useEffect, useState } from 'react';
import { events } from '@/data/events';
import { TicketStore } from '@/data/stores';
import { isPaid } from '@/domain/tickets';
import { KWBContainer } from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { checkPayment, OrderedPayment, Payment } from './Payment';
import { PaymentCustomerTitle } from './PaymentCustomerTitle';
import { liveAmong } from './tickets';

/** Takes the money for the selected tickets by bank transfer. */
export default function TicketQRPayment({ navigation, route }: ScreenProps) {
  useScreen({
    navigation,
    route,
    setOptions: () => navigation.setOptions({ headerTitle: () => <PaymentCustomerTitle /> }),
  });
  const [unpaid] = useState(() =>
    liveAmong(TicketStore.selected, TicketStore.tickets).filter((ticket) => !isPaid(ticket)),
  );
  useEffect(() => events.on('SOCKET_CHANNEL_BOOKING_PUT', checkPayment), []);
  return <KWBContainer>{unpaid.length > 0 ? <OrderedPayment unpaid={unpaid} /> : <Payment />}</KWBContainer>;
}
