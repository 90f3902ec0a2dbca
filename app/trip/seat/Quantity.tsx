/*
 * A square badge with a number that can be pressed. The large card sets it beside the seat code
 * with a side of 25, the tile lays it over a corner with a side of 20; size, position and touch
 * margin therefore come from the caller.
 */
import { StyleSheet, type TextStyle, type TouchableOpacityProps, type ViewStyle } from 'react-native';
import { KWBText, KWBTouchableOpacity } from '@/ui';
import { appStyles, colors, fonts } from '@/ui/theme';

interface QuantityProps {
  quantity: number;
  side: number;
  style?: ViewStyle;
  textStyle?: TextStyle;
  hitSlop: TouchableOpacityProps['hitSlop'];
  onPress: () => void;
}

/** How many tickets the seat carries; opens their list. */
export function Quantity({ quantity, side, style, textStyle, hitSlop, onPress }: QuantityProps) {
  // The caller's styles come last in both lists and win over the badge's own, even over its size.
  return (
    <KWBTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={String(quantity)}
      testID="seat-quantity"
      hitSlop={hitSlop}
      style={[styles.badge, { width: side, height: side }, style]}
      onPress={onPress}
    >
      <KWBText style={[appStyles.subtext, styles.number, textStyle]}>{quantity}</KWBText>
    </KWBTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  badge: { alignItems: 'center', justifyContent: 'center', borderRadius: 4, backgroundColor: colors.primaryColor },
  number: { fontFamily: fonts.medium, color: colors.white },
});
