import { useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DropdownAlertHolder, type Banner, type BannerType } from '@/core/dialogs';
import { strings } from '@/core/texts';
import { KWBImage, KWBText, KWBTouchableOpacity } from '../basics';
import { Overlay } from '../overlay';
import { appStyles, colors, helpers, useScheme } from '../theme';
import { useStable } from '../useStable';

const icons: Record<BannerType, string> = {
  info: 'ic_info_circle',
  warn: 'ic_exclamation_triangle',
  error: 'ic_exclamation_circle',
  success: 'ic_check_circle',
};

const STAYS = 4000;
const HIDDEN = -160;

/** The notice that slides in at the top of the screen. */
export function BannerHost({ onPress }: { onPress?: () => void }) {
  const [shown, setShown] = useState<{ banner: Banner; number: number }>();
  useEffect(() => {
    DropdownAlertHolder.setAlertFunc((banner) => setShown((last) => ({ banner, number: (last?.number ?? 0) + 1 })));
    return () => DropdownAlertHolder.setAlertFunc(undefined);
  }, []);
  if (!shown) return null;
  return (
    <Overlay>
      <BannerCard key={shown.number} banner={shown.banner} onPress={onPress} onGone={() => setShown(undefined)} />
    </Overlay>
  );
}

interface BannerCardProps {
  banner: Banner;
  onPress?: () => void;
  onGone: () => void;
}

function BannerCard({ banner, onPress, onGone }: BannerCardProps) {
  const primary = helpers('primary', useScheme());
  const { top } = useSafeAreaInsets();
  const [shift] = useState(() => new Animated.Value(HIDDEN));
  const gone = useStable(onGone);

  const [isLeaving, setLeaving] = useState(false);
  const leave = () => setLeaving(true);

  useEffect(() => {
    const timer = setTimeout(() => setLeaving(true), STAYS);
    return () => clearTimeout(timer);
  }, []);
  useEffect(() => {
    const slide = Animated.timing(shift, {
      toValue: isLeaving ? HIDDEN : 0,
      duration: 250,
      useNativeDriver: Platform.OS !== 'web',
    });
    slide.start(({ finished }) => {
      if (finished && isLeaving) gone();
    });
    return () => slide.stop();
  }, [isLeaving, shift, gone]);

  return (
    <Animated.View
      role="alert"
      style={[styles.banner, { backgroundColor: primary, paddingTop: top + 12, transform: [{ translateY: shift }] }]}
    >
      <KWBTouchableOpacity
        style={[appStyles.row, { flex: 1 }]}
        onPress={() => {
          leave();
          onPress?.();
        }}
      >
        <KWBImage source={icons[banner.type]} tintColor={colors.white} style={styles.icon} />
        <View style={{ flex: 1, marginHorizontal: 12 }}>
          <KWBText style={[appStyles.title, styles.text]}>{banner.title}</KWBText>
          <KWBText style={[appStyles.subtext, styles.text]}>{banner.message}</KWBText>
        </View>
      </KWBTouchableOpacity>
      <KWBImage
        source="ic_times"
        tintColor={colors.white}
        style={styles.icon}
        accessibilityLabel={strings('button_close')}
        onPress={leave}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  banner: { flexDirection: 'row', alignItems: 'center', paddingBottom: 12, paddingHorizontal: 15 },
  icon: { width: 25, height: 25 },
  text: { color: colors.white },
});
