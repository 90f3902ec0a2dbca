import { useState } from 'react';
import { SessionStore, TicketStore } from '@/data/stores';
import { KWBContainer } from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { Payment, type Opened } from './Payment';
import { PaymentCustomerTitle } from './PaymentCustomerTitle';

/** Takes the money for the selected tickets by bank transfer. */
export default function TicketQRPayment({ navigation, route }: ScreenProps) {
  const [opened] = useState<Opened>(() => ({ trip: SessionStore.trip, tickets: TicketStore.selected }));
  useScreen({
    navigation,
    route,
    setOptions: () => navigation.setOptions({ headerTitle: () => <PaymentCustomerTitle tickets={opened.tickets} /> }),
  });
  return (
    <KWBContainer>
      <Payment opened={opened} />
    </KWBContainer>
  );
}
