import { observer } from 'mobx-react-lite';
import { ScrollView } from 'react-native';
import { TicketStore } from '@/data/stores';
import { CustomerInfoUtil } from '@/domain/packed';
import type { TripTicket } from '@/domain/records';
import { SeatKeyUtil } from '@/domain/seats';
import { KWBContainer, KWBText } from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';

const ticketLine = ({ seatInfo, code, customerInfo }: TripTicket) =>
  [SeatKeyUtil.getCode(seatInfo), code, CustomerInfoUtil.getName(customerInfo), CustomerInfoUtil.getPhone(customerInfo)]
    .filter(Boolean)
    .join(' • ');

/** Stands in for a screen that is not built yet: its title, the selected tickets and what it was opened with. */
export const Placeholder = observer(function Placeholder({ navigation, route }: ScreenProps) {
  useScreen({ navigation, route });
  const parameters = Object.entries(route.params ?? {}).map(([name, value]) => `${name}: ${String(value)}`);
  return (
    <KWBContainer>
      <ScrollView contentContainerStyle={{ padding: 15, gap: 10 }}>
        {[...TicketStore.selected.map(ticketLine), ...parameters].map((line, index) => (
          <KWBText key={index} as="text" selectable>
            {line}
          </KWBText>
        ))}
      </ScrollView>
    </KWBContainer>
  );
});
