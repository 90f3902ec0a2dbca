import {
  Image,
  StyleSheet,
  TouchableOpacity,
  View,
  type ImageProps,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { ImageUtil, isDrawing, Picture, type PictureSource } from '../pictures';
import { helpers, useScheme } from '../theme';

export interface KWBImageProps {
  /** A picture of the app by its name, a web address, or a source that was looked up already. */
  source: string | PictureSource | undefined;
  resizeMode?: ImageProps['resizeMode'];
  tintColor?: string;
  style?: StyleProp<ImageStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  onPress?: () => void;
  accessibilityLabel?: string;
}

const SIDE = 24;
const numberOr = (value: unknown, fallback: number) => (typeof value === 'number' ? value : fallback);

export function KWBImage(props: KWBImageProps) {
  const { source, resizeMode = 'contain', tintColor, style, containerStyle, onPress, accessibilityLabel } = props;
  const scheme = useScheme();
  const found = typeof source === 'object' ? source : ImageUtil.getImage(source);
  const size = StyleSheet.flatten(style) ?? {};
  const image = isDrawing(found) ? (
    <Picture
      source={found}
      width={numberOr(size.width, numberOr(size.height, SIDE))}
      height={numberOr(size.height, numberOr(size.width, SIDE))}
      tint={tintColor}
    />
  ) : (
    <Image
      source={found}
      resizeMode={resizeMode}
      tintColor={tintColor}
      style={[{ backgroundColor: helpers('skeleton', scheme) }, style]}
      accessibilityLabel={accessibilityLabel}
    />
  );
  if (!onPress) return containerStyle ? <View style={containerStyle}>{image}</View> : image;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      style={containerStyle}
      onPress={onPress}
    >
      {image}
    </TouchableOpacity>
  );
}
