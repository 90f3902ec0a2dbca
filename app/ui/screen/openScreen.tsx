import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { ask, RootNavigation, type RouteName } from '@/core/navigation';
import { renderLayers } from '../overlay/renderLayers';
import { useScreen, type ScreenProps } from './useScreen';

function Opener({ navigation, route }: ScreenProps) {
  useScreen({ navigation, route });
  return null;
}

/**
 * For tests: opens a screen as another one does. The function returned gives what the screen answered: nothing while
 * it is open.
 */
export async function openScreen(
  Screen: ComponentType<ScreenProps>,
  defaultParam: object = {},
  name: RouteName = 'TicketDetail',
) {
  const Stack = createNativeStackNavigator();
  RootNavigation.setRoutes(['Home', name]);
  renderLayers(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Home" component={Opener} />
        <Stack.Screen name={name} component={Screen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const answers: unknown[] = [];
  await act(async () => {
    void ask(name, defaultParam).then((answer) => answers.push(answer));
  });
  return () => answers;
}
