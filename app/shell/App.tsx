import { NavigationContainer, useNavigationContainerRef, type ParamListBase } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useLayoutEffect } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';
import { KWBNative } from '@/core/runtime';
import { AppSession } from '@/core/session';
import { KWBRun } from '@/data/notifications';
import { BannerHost, DialogAlert, ToastHost } from '@/ui/dialog';
import { BusyOverlay } from '@/ui/load';
import { OverlayHost } from '@/ui/overlay';
import { colors, helpers, metrics, noteInsets, SchemeContext, windowMetrics } from '@/ui/theme';
import { RootStack } from './stacks/RootStack';
import { NoticeCards } from './start/NoticeCards';
import { useBrowserBack } from './start/useBrowserBack';
import { useDeviceEvents } from './start/useDeviceEvents';
import { useLook } from './start/useLook';
import { useScrollPlaces } from './start/useScrollPlaces';
import { useSecondTaps } from './start/useSecondTaps';

/** Stands while a request that asked for it runs. */
const LoadingOverlay = observer(function LoadingOverlay() {
  return KWBNative.isLoading && <BusyOverlay />;
});

/** Tells the theme how much room the system's bars take. */
function Edges() {
  const insets = useSafeAreaInsets();
  useLayoutEffect(() => noteInsets(insets), [insets]);
  return null;
}

export function App() {
  const scheme = useLook();
  const navigation = useNavigationContainerRef<ParamListBase>();
  useDeviceEvents();
  useBrowserBack(navigation);
  useScrollPlaces();
  const aroundScreens = useSecondTaps();
  if (!scheme) return null;

  const isDark = scheme === 'dark';
  function noteRoute() {
    const name = navigation.getCurrentRoute()?.name ?? '';
    AppSession.currentRouteName = name;
    // The search screens have a light top.
    if (!isDark) StatusBar.setBarStyle(name.endsWith('Search') ? 'dark-content' : 'light-content', true);
  }

  return (
    <SafeAreaProvider initialMetrics={windowMetrics}>
      <Edges />
      <SchemeContext value={scheme}>
        <StatusBar
          barStyle="light-content"
          backgroundColor={isDark ? colors.statusBarDarkColor : colors.statusBarColor}
        />
        <View style={styles.app} {...aroundScreens}>
          <NavigationContainer
            ref={navigation}
            theme={helpers('navigation', scheme)}
            documentTitle={{ enabled: false }}
            onStateChange={noteRoute}
          >
            <RootStack />
          </NavigationContainer>
          <BannerHost onPress={KWBRun.runCheckNotification} />
          <DialogAlert />
          <ToastHost />
          <NoticeCards />
          <LoadingOverlay />
          <OverlayHost />
        </View>
      </SchemeContext>
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({
  app: { flex: 1, width: '100%', maxWidth: metrics.widest, alignSelf: 'center', overflow: 'hidden' },
});
