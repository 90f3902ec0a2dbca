import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import type { Place } from '@/platform/location';
import { MapView, type MapHandle } from '@/platform/map';
import { KWBContainer, KWBIcon, KWBImage } from '@/ui';
import { Loading } from '@/ui/load';
import { goBackFrom, useScreen, type ScreenProps } from '@/ui/screen';
import { appStyles, colors, useColors } from '@/ui/theme';
import { plateTitle } from './positions';
import { useBus } from './useBus';
import { useDevice } from './useDevice';

/** Degrees in sight, some two kilometres. */
const SPAN = 0.02;

/** A bus on the map, followed as it drives, and the user beside it. */
export default function TripTracking({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'TripTracking'>({ navigation, route });
  const { bks = '', latitude, longitude } = defaultParam;
  const { primary } = useColors();
  const map = useRef<MapHandle>(null);
  const device = useDevice(() => void goBackFrom(navigation));
  const bus = useBus(bks);
  const start: Place | undefined = device && {
    latitude: latitude || device.latitude,
    longitude: longitude || device.longitude,
  };
  return (
    <KWBContainer>
      {device && start ? (
        <>
          <MapView
            ref={map}
            start={start}
            span={SPAN}
            device={device}
            marker={bus ?? start}
            title={bus ? plateTitle(bks) : ''}
          >
            <View style={[styles.bus, { backgroundColor: primary }]}>
              <KWBImage source="ic_bus" tintColor={colors.white} style={styles.picture} />
            </View>
          </MapView>
          <KWBIcon
            name="navigate"
            color={colors.white}
            accessibilityLabel={strings('text_location')}
            containerStyle={[styles.button, { backgroundColor: primary }]}
            onPress={() => map.current?.moveTo(device)}
          />
        </>
      ) : (
        <Loading />
      )}
    </KWBContainer>
  );
}

const styles = StyleSheet.create({
  // Maps stay light in the dark: the bus brings a ground of its own.
  bus: { ...appStyles.round, width: 40, height: 40, borderRadius: 20, borderWidth: 2, borderColor: colors.white },
  picture: { width: 26, height: 26 },
  button: { ...appStyles.sphere, ...appStyles.shadow, position: 'absolute', right: 15, bottom: 15, borderRadius: 25 },
});
