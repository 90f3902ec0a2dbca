import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

interface BackdropProps {
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** Dims what lies below. Readers of the screen have a close button instead. */
export function Backdrop({ style, onPress }: BackdropProps) {
  return (
    <Pressable
      accessible={false}
      aria-hidden
      tabIndex={-1}
      testID="backdrop"
      style={[StyleSheet.absoluteFill, { backgroundColor: 'rgba(0, 0, 0, 0.5)' }, style]}
      onPress={onPress}
    />
  );
}
