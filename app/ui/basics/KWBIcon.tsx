/*
 * Draws an icon as a character of an icon font, which `glyphOf` finds by set and name. Depending
 * on the props the result is a bare text, a text in a view or a text in a button. The label and
 * the test ID go to the outermost of these, so that a screen reader meets the icon once.
 */
import {
  Text,
  TouchableOpacity,
  View,
  type Insets,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { helpers, useScheme, type ColorKey } from '../theme';
import { glyphOf } from './glyphs';

export type IconSet = 'ionicon' | 'feather' | 'material-community' | 'material' | 'font-awesome' | 'antdesign';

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
  /**
   * Has an effect only together with `onPress`.
   */
  disabled?: boolean;
  /** How far around it a press counts. Of two neighbours that reach into each other the later one gets the press. */
  hitSlop?: Insets | number;
  accessibilityLabel?: string;
  testID?: string;
}

export function KWBIcon(props: KWBIconProps) {
  const { type = 'ionicon', name, size = 24, color, define = 'icon', style, containerStyle, onPress } = props;
  const { disabled, hitSlop = 10, accessibilityLabel, testID } = props;
  const scheme = useScheme();
  const { fontFamily, character } = glyphOf(type, name);
  const isWrapped = onPress !== undefined || containerStyle !== undefined;
  // Width and line height equal the font size, so each glyph takes a square, 24 by 24 by default,
  // and icons below each other line up whatever their shapes. `style` comes later and can change
  // this.
  const box = { fontFamily, fontSize: size, lineHeight: size, width: size, color: color ?? helpers(define, scheme) };
  const glyph = (
    <Text
      allowFontScaling={false}
      selectable={false}
      aria-hidden={isWrapped || !accessibilityLabel}
      accessibilityLabel={isWrapped ? undefined : accessibilityLabel}
      testID={isWrapped ? undefined : testID}
      style={[centred, box, style]}
    >
      {character}
    </Text>
  );
  // From here on the wrapper carries the label, and the glyph inside is hidden from screen
  // readers.
  if (!isWrapped) return glyph;
  // A container without a label is decoration and gets no focus from a screen reader.
  if (!onPress) {
    return (
      <View
        accessible={accessibilityLabel !== undefined}
        accessibilityLabel={accessibilityLabel}
        testID={testID}
        style={containerStyle}
      >
        {glyph}
      </View>
    );
  }
  // With the default size and reach, an icon without padding answers to presses within 44 by 44:
  // 24 and 10 on each side.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      testID={testID}
      disabled={disabled}
      hitSlop={hitSlop}
      style={[containerStyle, disabled && { opacity: 0.3 }]}
      onPress={onPress}
    >
      {glyph}
    </TouchableOpacity>
  );
}

const centred = { textAlign: 'center' } as const;
