import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { ask, RootNavigation } from '@/core/navigation';
import { TicketStore } from '@/data/stores';
import type { TripTicket } from '@/domain/records';
import { renderLayers } from '@/ui/overlay/renderLayers';
import { useScreen, type ScreenProps } from '@/ui/screen';

function Map({ navigation, route }: ScreenProps) {
  useScreen({ navigation, route });
  return null;
}

const blank = {
  status: 1,
  code: 'V10001',
  bookingCode: 'BK100001',
  rowVersion: '1',
  seatInfo: 'A01|1|1|1',
  customerInfo: '|||Lan|0901',
  paymentInfo: '',
  fare: 100_000,
  cancelFee: 0,
};

export const ticketWith = (fields: Partial<TripTicket>) => ({ ...blank, ...fields }) as TripTicket;

/** The tickets of a trip, all of them selected. */
export function selectTickets(...tickets: readonly Partial<TripTicket>[]) {
  const records = tickets.map(ticketWith);
  act(() => {
    TicketStore.setTickets(records);
    TicketStore.select(records);
  });
}

/** Opens a screen as the seat map does. The function returned gives what the screen answered: nothing while it is open. */
export async function openScreen(Screen: ComponentType<ScreenProps>, defaultParam: object = {}) {
  const Stack = createNativeStackNavigator();
  RootNavigation.setRoutes(['Map', 'Screen']);
  renderLayers(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Map" component={Map} />
        <Stack.Screen name="Screen" component={Screen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const answers: unknown[] = [];
  await act(async () => {
    void ask('Screen', { defaultParam: JSON.stringify(defaultParam) }).then((answer) => answers.push(answer));
  });
  return () => answers;
}
