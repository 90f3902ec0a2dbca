import 'react-native-gesture-handler';
import { NavigationContainer } from '@react-navigation/native';
import { registerRootComponent } from 'expo';
import { useEffect, useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { loadFonts } from '@/platform/fonts';
import { appAbility } from '@/core/permissions';
import { I18n } from '@/core/texts';
import { BannerHost, DialogAlert, ToastHost } from '@/ui/dialog';
import { OverlayHost } from '@/ui/overlay';
import { laterFonts, startFonts } from '@/ui/theme/fontFiles';
import { KitPage } from './KitPage';

I18n.changeLanguage('vi');
appAbility.update([{ action: 'update', subject: 'Ticket' }]);

function Kit() {
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    void loadFonts({ ...startFonts, ...laterFonts }).then(() => setReady(true));
  }, []);
  if (!isReady) return null;
  return (
    <SafeAreaProvider>
      <NavigationContainer documentTitle={{ enabled: false }}>
        <KitPage />
      </NavigationContainer>
      <BannerHost />
      <DialogAlert />
      <ToastHost />
      <OverlayHost />
    </SafeAreaProvider>
  );
}

registerRootComponent(Kit);
