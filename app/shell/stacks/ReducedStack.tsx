import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { RootNavigation } from '@/core/navigation';
import { strings } from '@/core/texts';
import { colors, useScheme } from '@/ui/theme';
import Blank from '../pages/Blank';
import { modalOptions, stackOptions } from './header';
import { screens } from './screens';

const Stack = createNativeStackNavigator();

/** The stack of the roles "Cargo" and "Driver": an empty home and the screens that every role has. */
export default function ReducedStack() {
  const tint = useScheme() === 'dark' ? colors.primaryTextDarkColor : colors.primaryTextColor;
  useEffect(() => RootNavigation.setRoutes(['Home', ...commonRoutes]), []);
  return (
    <Stack.Navigator initialRouteName="Home" screenOptions={stackOptions({ tint })}>
      <Stack.Screen name="Home" component={Blank} options={{ headerShown: false }} />
      {commonScreens()}
    </Stack.Navigator>
  );
}

export const commonRoutes = ['ScanQRCode', 'Empty', 'Web', 'Test'];

/** Open to signed-out users too. */
export const commonScreens = () => [
  <Stack.Screen
    key="ScanQRCode"
    name="ScanQRCode"
    component={screens.ScanQRCode.screen}
    options={{ headerShown: false, ...modalOptions }}
  />,
  <Stack.Screen
    key="Empty"
    name="Empty"
    component={screens.Empty.screen}
    options={{ title: strings('screen_empty') }}
  />,
  <Stack.Screen key="Web" name="Web" component={screens.Web.screen} options={{ title: strings('screen_web') }} />,
  <Stack.Screen key="Test" name="Test" component={screens.Test.screen} options={{ title: strings('screen_test') }} />,
];
