import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { events } from '@/data/events';
import { useCatchUp } from './useCatchUp';

test('a connection that comes and goes does not begin the reading anew before it has ended', async () => {
  const ends: (() => void)[] = [];
  const read = () => new Promise<void>((resolve) => ends.push(resolve));
  function List() {
    useCatchUp(read);
    return null;
  }
  const Stack = createNativeStackNavigator();
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Online" component={List} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const comeBack = () => act(async () => events.emit('SOCKET_RECONNECTED'));
  await comeBack();
  await comeBack();
  await comeBack();
  expect(ends).toHaveLength(1);
  await act(async () => ends[0]?.());
  expect(ends).toHaveLength(2);
});
