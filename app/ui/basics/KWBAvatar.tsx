/*
 * Draws a square or round frame of a given side and fills it with a picture, an icon or a short
 * text. Everything inside is sized from that side, and the frame becomes touchable only when a
 * press handler is given.
 */
import { StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors, fonts, readableOn, useColors } from '../theme';
import { KWBIcon, type KWBIconProps } from './KWBIcon';
import { KWBImage } from './KWBImage';
import { KWBText } from './KWBText';

interface KWBAvatarProps {
  size?: number | 'medium';
  rounded?: boolean;
  /**
   * Drawn as it is given: shortening a name to its initials is up to the caller.
   */
  title?: string;
  icon?: Pick<KWBIconProps, 'type' | 'name' | 'color' | 'size'>;
  source?: { uri: string };
  activeOpacity?: number;
  overlayContainerStyle?: StyleProp<ViewStyle>;
  onPress?: () => void;
  accessibilityLabel?: string;
  testID?: string;
}

const MEDIUM = 50;

/** A person's picture, else an icon, else the first letters of the name. */
export function KWBAvatar(props: KWBAvatarProps) {
  const { size = 'medium', rounded, title, icon, source, activeOpacity, overlayContainerStyle, onPress } = props;
  const { accessibilityLabel, testID } = props;
  const { hide } = useColors();
  const side = size === 'medium' ? MEDIUM : size;
  // Half the side as radius makes a circle: 25 for the medium 50.
  const frame = { width: side, height: side, borderRadius: rounded ? side / 2 : 0, backgroundColor: hide };
  const shared = { accessibilityLabel, testID, style: [styles.frame, frame, overlayContainerStyle] };
  // The text color has to contrast with the ground really seen, so a background from the overlay
  // style goes before the default one.
  const ground = String(StyleSheet.flatten(overlayContainerStyle)?.backgroundColor ?? hide);
  // The mere presence of a source decides, not whether its picture loads. At a side of 50 an icon
  // measures 25, unless it brings its own size, and the text 20.
  const content = source ? (
    <KWBImage source={source} resizeMode="cover" style={{ width: side, height: side }} />
  ) : icon ? (
    <KWBIcon color={colors.white} size={side / 2} {...icon} />
  ) : (
    <KWBText
      allowFontScaling={false}
      numberOfLines={1}
      style={[styles.title, { fontSize: side / 2.5, color: readableOn(ground, colors.white) }]}
    >
      {title}
    </KWBText>
  );
  // Without a handler it stays a plain view, which screen readers take as one element only if it
  // has a label.
  if (!onPress) {
    return (
      <View {...shared} accessible={accessibilityLabel !== undefined}>
        {content}
      </View>
    );
  }
  return (
    <TouchableOpacity {...shared} accessibilityRole="button" activeOpacity={activeOpacity} onPress={onPress}>
      {content}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  title: { fontFamily: fonts.regular },
});
