import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { RootNavigation } from '@/core/navigation';
import { useReturn } from './useReturn';
import { useScreen, type ScreenProps } from './useScreen';

const read = jest.fn();

function Plain({ navigation, route }: ScreenProps) {
  useScreen({ navigation, route });
  return null;
}

function Reading(props: ScreenProps) {
  useReturn(read);
  return <Plain {...props} />;
}

const Tabs = createBottomTabNavigator();
const Home = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="TripDiagram" component={Reading} />
    <Tabs.Screen name="Menu" component={Plain} />
  </Tabs.Navigator>
);

const go = (name: string) => act(async () => RootNavigation.openNamed(name));
const back = () => act(async () => RootNavigation.goBack());

test('a screen reads again when the user comes back to it, but not from the scanner', async () => {
  RootNavigation.setRoutes(['Home', 'TripUnit', 'Setting', 'ScanQRCode']);
  RootNavigation.setTabs(['TripDiagram', 'Menu']);
  const Stack = createNativeStackNavigator();
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Home" component={Home} />
        <Stack.Screen name="TripUnit" component={Reading} />
        <Stack.Screen name="Setting" component={Plain} />
        <Stack.Screen name="ScanQRCode" component={Plain} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const readsAfter = async (...ways: (() => Promise<unknown>)[]) => {
    read.mockClear();
    for (const way of ways) await way();
    return read.mock.calls.length;
  };
  expect(await readsAfter(() => go('ScanQRCode'), back)).toBe(0);
  expect(await readsAfter(() => go('Setting'), back)).toBe(1);
  expect(
    await readsAfter(
      () => go('Menu'),
      () => go('TripDiagram'),
    ),
  ).toBe(1);
  expect(await readsAfter(() => go('TripUnit'))).toBe(0);
  expect(await readsAfter(() => go('ScanQRCode'), back)).toBe(0);
  expect(await readsAfter(() => go('Setting'), back)).toBe(1);
});
