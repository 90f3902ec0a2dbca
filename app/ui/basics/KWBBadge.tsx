import { Text, TouchableOpacity, View, type StyleProp, type TextProps, type TextStyle, type ViewStyle } from 'react-native';
import { colors, fonts, helpers, metrics, useScheme } from '../theme';

interface KWBBadgeProps {
  /** Nothing draws a small dot. */
  value?: number | string;
  status?: 'error' | 'primary';
  containerStyle?: StyleProp<ViewStyle>;
  badgeStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  textProps?: TextProps;
  onPress?: () => void;
}

const plate: ViewStyle = {
  alignSelf: 'center',
  alignItems: 'center',
  justifyContent: 'center',
  minWidth: 18,
  height: 18,
  borderRadius: 9,
  paddingHorizontal: 5,
};
const dot: ViewStyle = { alignSelf: 'center', width: 8, height: 8, borderRadius: 4 };

export function KWBBadge({ value, status = 'primary', containerStyle, ...rest }: KWBBadgeProps) {
  const { badge, primary } = helpers('elements', useScheme()).colors;
  const isDot = value === undefined || value === '';
  const mark = (
    <View style={[isDot ? dot : plate, { backgroundColor: status === 'error' ? badge : primary }, rest.badgeStyle]}>
      {!isDot && (
        <Text
          {...rest.textProps}
          style={[{ color: colors.white, fontSize: metrics.tinyText, fontFamily: fonts.regular }, rest.textStyle]}
        >
          {value}
        </Text>
      )}
    </View>
  );
  if (!rest.onPress) return <View style={containerStyle}>{mark}</View>;
  return (
    <TouchableOpacity accessibilityRole="button" style={containerStyle} onPress={rest.onPress}>
      {mark}
    </TouchableOpacity>
  );
}
