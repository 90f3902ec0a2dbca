/*
 * Draws a small colored mark, either a plate with a value or a bare dot, and wraps it in a
 * touchable only when it can be pressed. The outer container takes position and accessibility, the
 * mark inside takes the looks.
 */
import {
  StyleSheet,
  TouchableOpacity,
  View,
  type StyleProp,
  type TextProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { colors, fonts, metrics, useColors } from '../theme';
import { KWBText } from './KWBText';

interface KWBBadgeProps {
  /** Nothing draws a small dot. */
  value?: number | string;
  status?: 'error' | 'primary';
  containerStyle?: StyleProp<ViewStyle>;
  badgeStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /**
   * Spread before the style, so a style given in here is replaced; textStyle is the way to change
   * the looks.
   */
  textProps?: TextProps;
  onPress?: () => void;
  accessibilityLabel?: string;
  testID?: string;
}

export function KWBBadge({ value, status = 'primary', containerStyle, onPress, ...rest }: KWBBadgeProps) {
  const { badge, primary } = useColors();
  // Zero counts as a value and is drawn as a plate with 0; only undefined and the empty string
  // give a dot.
  const isDot = value === undefined || value === '';
  const { accessibilityLabel, testID } = rest;
  const mark = (
    <View
      style={[
        isDot ? styles.dot : styles.plate,
        { backgroundColor: status === 'error' ? badge : primary },
        rest.badgeStyle,
      ]}
    >
      {!isDot && (
        <KWBText {...rest.textProps} style={[styles.value, rest.textStyle]}>
          {value}
        </KWBText>
      )}
    </View>
  );
  const shared = { accessibilityLabel, testID, style: containerStyle };
  // A badge without handler or label is not an accessible element of its own.
  if (!onPress) {
    return (
      <View {...shared} accessible={accessibilityLabel !== undefined}>
        {mark}
      </View>
    );
  }
  return (
    <TouchableOpacity {...shared} accessibilityRole="button" onPress={onPress}>
      {mark}
    </TouchableOpacity>
  );
}

/**
 * Least width and height of 18 with a radius of 9 make a circle around a single digit; longer
 * values stretch it into a pill.
 */
const styles = StyleSheet.create({
  plate: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 18,
    minHeight: 18,
    borderRadius: 9,
    paddingHorizontal: 5,
  },
  dot: { alignSelf: 'center', width: 8, height: 8, borderRadius: 4 },
  value: { color: colors.white, fontSize: metrics.tinyText, fontFamily: fonts.regular },
});
