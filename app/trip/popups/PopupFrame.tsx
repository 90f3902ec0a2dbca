import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing, Platform, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Backdrop, Overlay, useBackKey } from '@/ui/overlay';
import type { Popup } from './usePopup';

interface PopupFrameProps {
  popup: Pick<Popup, 'isVisible' | 'hide'>;
  /** False: only the popup's own buttons close it. */
  cancelable?: boolean;
  title?: string;
  /** The share of the usual dimming of what lies below. */
  dimming?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A box in the middle of the screen, above everything else. */
export function PopupFrame(props: PopupFrameProps) {
  if (!props.popup.isVisible) return null;
  return (
    <Overlay>
      <Layer {...props} />
    </Overlay>
  );
}

function Layer({ popup, cancelable = true, title, dimming = 1, style, children }: PopupFrameProps) {
  const [scale] = useState(() => new Animated.Value(0.9));
  useEffect(() => {
    Animated.timing(scale, {
      toValue: 1,
      duration: 180,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    }).start();
  }, [scale]);

  const closeIfAllowed = () => {
    if (cancelable) popup.hide();
  };
  useBackKey(true, closeIfAllowed);
  return (
    <View style={styles.layer}>
      <View style={[StyleSheet.absoluteFill, { opacity: dimming }]}>
        <Backdrop onPress={closeIfAllowed} />
      </View>
      <Animated.View
        accessibilityViewIsModal
        role="dialog"
        aria-label={title}
        style={[styles.box, style, { transform: [{ scale }] }]}
      >
        {children}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  box: { maxHeight: '85%' },
});
