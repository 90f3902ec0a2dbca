import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing, Platform, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Backdrop, useBackKey, useKeyboardLift, useSurface } from '../overlay';

interface CentredFrameProps {
  /** The user wants it gone, by the backdrop or the back key. */
  onClose: () => void;
  role?: 'dialog' | 'alertdialog';
  title?: string;
  /** The share of the usual dimming of what lies below. */
  dimming?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The content of a layer that is a box in the middle of the screen: the dialog, and popups with content of their own. */
export function CentredFrame(props: CentredFrameProps) {
  const { onClose, role = 'dialog', title, dimming = 1, style, children } = props;
  const { lift, onLayout } = useKeyboardLift();
  const [scale] = useState(() => new Animated.Value(0.9));
  useEffect(() => {
    Animated.timing(scale, {
      toValue: 1,
      duration: 180,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    }).start();
  }, [scale]);
  useBackKey(true, onClose);
  useSurface(true);
  return (
    <View style={[styles.layer, { paddingBottom: lift }]} onLayout={onLayout}>
      <View style={[StyleSheet.absoluteFill, { opacity: dimming }]}>
        <Backdrop onPress={onClose} />
      </View>
      <Animated.View
        accessibilityViewIsModal
        aria-modal
        role={role}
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
