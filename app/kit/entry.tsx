import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { useEffect, useState } from 'react';
import { useColorScheme } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { loadFonts } from '@/platform/fonts';
import { RootNavigation } from '@/core/navigation';
import { appAbility } from '@/core/permissions';
import { KWBCache } from '@/core/runtime';
import { AppSession } from '@/core/session';
import { I18n } from '@/core/texts';
import { BannerHost, DialogAlert, ToastHost } from '@/ui/dialog';
import { OverlayHost } from '@/ui/overlay';
import { helpers, SchemeContext, useScheme } from '@/ui/theme';
import { laterFonts, startFonts } from '@/ui/theme/fontFiles';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { stackOptions, useColouredHeader } from '@/shell/stacks/header';
import { commonRoutes, commonScreens } from '@/shell/stacks/ReducedStack';
import { KitPage } from './KitPage';

I18n.changeLanguage('vi');
appAbility.update([{ action: 'update', subject: 'Ticket' }]);
Object.assign(AppSession, { userId: '1', userUsername: 'kit' });
KWBCache.appConfigFeature.featureTripInfo = { all: true };

RootNavigation.setRoutes(['Home', ...commonRoutes]);

const Stack = createNativeStackNavigator();

function Home({ navigation, route }: ScreenProps) {
  useScreen({ navigation, route });
  return <KitPage />;
}

function Screens() {
  const header = useColouredHeader();
  return (
    <NavigationContainer theme={helpers('navigation', useScheme())} documentTitle={{ enabled: false }}>
      <Stack.Navigator screenOptions={stackOptions(header)}>
        <Stack.Screen name="Home" component={Home} options={{ headerShown: false }} />
        {commonScreens()}
      </Stack.Navigator>
    </NavigationContainer>
  );
}

function Kit() {
  const isDark = useColorScheme() === 'dark';
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    void loadFonts({ ...startFonts, ...laterFonts }).then(() => setReady(true));
  }, []);
  if (!isReady) return null;
  return (
    <SafeAreaProvider>
      <SchemeContext value={isDark ? 'dark' : 'light'}>
        <Screens />
        <BannerHost />
        <DialogAlert />
        <ToastHost />
        <OverlayHost />
      </SchemeContext>
    </SafeAreaProvider>
  );
}

registerRootComponent(Kit);
