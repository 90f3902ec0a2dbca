import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Suspense, useEffect, type ReactElement } from 'react';
import { RootNavigation } from '@/core/navigation';
import { remoteText } from '@/core/texts';
import { modalOptions, stackOptions, useColouredHeader } from './header';
import { screens, titleKeyOf, type ScreenRow } from './screens';

const Stack = createNativeStackNavigator();

const rows: [string, ScreenRow][] = Object.entries(screens);

/** A screen's code arrives while its page is already sliding in. */
const untilLoaded = ({ children }: { children: ReactElement }) => <Suspense fallback={null}>{children}</Suspense>;

export default function ManagerStack() {
  const header = useColouredHeader();
  useEffect(() => RootNavigation.setRoutes(Object.keys(screens)), []);
  return (
    <Stack.Navigator initialRouteName="Home" screenOptions={stackOptions(header)} screenLayout={untilLoaded}>
      {rows.map(([name, row]) => (
        <Stack.Screen
          key={name}
          name={name}
          component={row.screen}
          options={{
            title: remoteText(titleKeyOf(name, row)),
            headerShown: !row.headless,
            ...(row.modal && modalOptions),
          }}
        />
      ))}
    </Stack.Navigator>
  );
}
