import { Pressable, StyleSheet } from 'react-native';

/** Dims what lies below. Readers of the screen have a close button instead. */
export function Backdrop({ onPress }: { onPress: () => void }) {
  return (
    <Pressable
      accessible={false}
      aria-hidden
      tabIndex={-1}
      testID="backdrop"
      style={[StyleSheet.absoluteFill, { backgroundColor: 'rgba(0, 0, 0, 0.5)' }]}
      onPress={onPress}
    />
  );
}
