import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { useEffect, useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { loadFonts } from '@/platform/fonts';
import { RootNavigation } from '@/core/navigation';
import { appAbility } from '@/core/permissions';
import { I18n } from '@/core/texts';
import { BannerHost, DialogAlert, ToastHost } from '@/ui/dialog';
import { OverlayHost } from '@/ui/overlay';
import { laterFonts, startFonts } from '@/ui/theme/fontFiles';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { stackOptions, useColouredHeader } from '@/shell/stacks/header';
import { commonRoutes, commonScreens } from '@/shell/stacks/ReducedStack';
import { KitPage } from './KitPage';

I18n.changeLanguage('vi');
appAbility.update([{ action: 'update', subject: 'Ticket' }]);

RootNavigation.setRoutes(['Home', ...commonRoutes]);

const Stack = createNativeStackNavigator();

function Home({ navigation, route }: ScreenProps) {
  useScreen({ navigation, route });
  return <KitPage />;
}

function Kit() {
  const header = useColouredHeader();
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    void loadFonts({ ...startFonts, ...laterFonts }).then(() => setReady(true));
  }, []);
  if (!isReady) return null;
  return (
    <SafeAreaProvider>
      <NavigationContainer documentTitle={{ enabled: false }}>
        <Stack.Navigator screenOptions={stackOptions(header)}>
          <Stack.Screen name="Home" component={Home} options={{ headerShown: false }} />
          {commonScreens()}
        </Stack.Navigator>
      </NavigationContainer>
      <BannerHost />
      <DialogAlert />
      <ToastHost />
      <OverlayHost />
    </SafeAreaProvider>
  );
}

registerRootComponent(Kit);
