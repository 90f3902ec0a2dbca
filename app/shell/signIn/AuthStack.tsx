import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { RootNavigation } from '@/core/navigation';
import { strings } from '@/core/texts';
import { stackOptions, useColouredHeader } from '../stacks/header';
import { commonRoutes, commonScreens } from '../stacks/ReducedStack';
import { Login } from './Login';

const Stack = createNativeStackNavigator();

const routes = ['Login', ...commonRoutes];

export default function AuthStack() {
  const header = useColouredHeader();
  useEffect(() => RootNavigation.setRoutes(routes), []);
  return (
    <Stack.Navigator initialRouteName="Login" screenOptions={stackOptions(header)}>
      <Stack.Screen name="Login" component={Login} options={{ title: strings('screen_login') }} />
      {commonScreens()}
    </Stack.Navigator>
  );
}
