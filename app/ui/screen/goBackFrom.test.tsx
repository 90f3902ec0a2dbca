import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { ask, RootNavigation } from '@/core/navigation';
import { answerFrom, goBackFrom } from './goBackFrom';
import { useScreen, type Navigation, type ScreenProps } from './useScreen';

let form: Navigation;

function Plain({ navigation, route }: ScreenProps) {
  useScreen({ navigation, route });
  if (route.name === 'TicketCancel') form = navigation;
  return null;
}

test.each([
  ['goes back', () => goBackFrom(form), undefined],
  ['answers', () => answerFrom<'TicketCancel'>(form, true), true],
])('a form that is done %s, but closes nothing that the user has opened above it', async (_name, finish, answer) => {
  const Stack = createNativeStackNavigator();
  const names = ['Home', 'TicketCancel', 'Setting'];
  RootNavigation.setRoutes(names);
  const shown: (string | undefined)[] = [];
  render(
    <NavigationContainer onStateChange={(state) => shown.push(state?.routes.at(-1)?.name)}>
      <Stack.Navigator>
        {names.map((name) => (
          <Stack.Screen key={name} name={name} component={Plain} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const answers: unknown[] = [];
  await act(async () => void ask('TicketCancel').then((value) => answers.push(value)));
  await act(async () => RootNavigation.navigate('Setting'));
  await act(async () => void expect(finish()).toBe(false));
  expect([shown.at(-1), answers]).toEqual(['Setting', []]);

  await act(async () => RootNavigation.goBack());
  await act(async () => void expect(finish()).toBe(true));
  expect([shown.at(-1), answers]).toEqual(['Home', [answer]]);
});
