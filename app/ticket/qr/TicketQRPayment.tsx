import { useEffect, useState } from 'react';
import { events } from '@/data/events';
import { TicketStore } from '@/data/stores';
import { KWBContainer } from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { checkPayment, Payment } from './Payment';
import { PaymentCustomerTitle } from './PaymentCustomerTitle';

/** Takes the money for the selected tickets by bank transfer. */
export default function TicketQRPayment({ navigation, route }: ScreenProps) {
  useScreen({
    navigation,
    route,
    setOptions: () => navigation.setOptions({ headerTitle: () => <PaymentCustomerTitle /> }),
  });
  const [opened] = useState(() => TicketStore.selected.map(({ id }) => id));
  useEffect(() => events.on('SOCKET_CHANNEL_BOOKING_PUT', checkPayment), []);
  return (
    <KWBContainer>
      <Payment opened={opened} />
    </KWBContainer>
  );
}
