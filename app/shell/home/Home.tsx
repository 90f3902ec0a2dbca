import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { lazy, useEffect, useState, type ComponentType } from 'react';
import { RootNavigation } from '@/core/navigation';
import { strings } from '@/core/texts';
import { events } from '@/data/events';
import type { ScreenProps } from '@/ui/screen';
import { helpers, metrics, useScheme } from '@/ui/theme';
import { headerOptions, useColouredHeader } from '../stacks/header';
import { Placeholder } from '../stacks/Placeholder';
import { permittedTabs, startTabs } from './tabs';

const Tabs = createBottomTabNavigator();

const tabScreens: Record<string, ComponentType<ScreenProps>> = {
  Booking: lazy(() => import('./Booking')),
  Menu: lazy(() => import('@/menu')),
};

const INACTIVE = '#999999';

const labelStyle = { minWidth: metrics.widthScreen / 6, fontSize: metrics.smallText, fontFamily: 'GoogleSans-Light' };

export default function Home() {
  const scheme = useScheme();
  const header = useColouredHeader();
  const [tabs, setTabs] = useState(startTabs);
  useEffect(() => events.on('TAB_HOME', () => setTabs(permittedTabs())), []);
  useEffect(() => RootNavigation.setTabs(tabs.map(({ route }) => route)), [tabs]);

  return (
    <Tabs.Navigator
      initialRouteName={tabs[0]?.route}
      screenOptions={{
        ...headerOptions(header),
        lazy: true,
        tabBarHideOnKeyboard: true,
        tabBarAllowFontScaling: false,
        tabBarActiveTintColor: helpers('primary', scheme),
        tabBarInactiveTintColor: INACTIVE,
        tabBarLabelStyle: labelStyle,
      }}
    >
      {tabs.map(({ route, title, icon: Icon }) => (
        <Tabs.Screen
          key={route}
          name={route}
          component={tabScreens[route] ?? Placeholder}
          options={{ title: strings(title), tabBarAccessibilityLabel: strings(title), tabBarIcon: ({ color }) => <Icon color={color} /> }}
        />
      ))}
    </Tabs.Navigator>
  );
}
