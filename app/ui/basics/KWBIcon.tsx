import { Text, TouchableOpacity, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { helpers, useScheme, type ColorKey } from '../theme';
import { glyphOf } from './glyphs';

export type IconSet = 'ionicon' | 'feather' | 'material-community' | 'material' | 'font-awesome';

export interface KWBIconProps {
  /** Remote records name sets too; a set the app lacks draws a question mark. */
  type?: IconSet | (string & {});
  name: string;
  size?: number;
  color?: string;
  /** The theme's colour, when no `color` is given. */
  define?: ColorKey;
  style?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  onPress?: () => void;
  accessibilityLabel?: string;
  testID?: string;
}

export function KWBIcon({
  type = 'ionicon',
  name,
  size = 24,
  color,
  define = 'icon',
  style,
  containerStyle,
  onPress,
  accessibilityLabel,
  testID,
}: KWBIconProps) {
  const scheme = useScheme();
  const glyph = (
    <Text
      allowFontScaling={false}
      selectable={false}
      aria-hidden={!accessibilityLabel}
      accessibilityLabel={onPress ? undefined : accessibilityLabel}
      style={[
        {
          fontFamily: type,
          fontSize: size,
          lineHeight: size,
          width: size,
          textAlign: 'center',
          color: color ?? helpers(define, scheme),
        },
        onPress ? undefined : (containerStyle as StyleProp<TextStyle>),
        style,
      ]}
    >
      {glyphOf(type, name)}
    </Text>
  );
  if (!onPress) return glyph;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      testID={testID}
      hitSlop={8}
      style={containerStyle}
      onPress={onPress}
    >
      {glyph}
    </TouchableOpacity>
  );
}
