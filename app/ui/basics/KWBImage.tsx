/*
 * Shows a picture given by name, address or ready source. The source is looked up first; drawings
 * then go to `Picture`, which is given its size in numbers, and everything else to the platform's
 * `Image`. A wrapper is added only for a press, a container style, a label or a test ID.
 */
import { useState } from 'react';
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
  testID?: string;
}

const SIDE = 24;
/**
 * The first number wins, so a side without one borrows from the other: a width of '50%' and a
 * height of 30 give 30 by 30. If neither is a number, both are 24.
 */
const numberIn = (...values: unknown[]) => values.find((value) => typeof value === 'number') ?? SIDE;

/** Its place is grey until the picture is there. */
function Loaded(props: Pick<ImageProps, 'source' | 'resizeMode' | 'tintColor' | 'style'>) {
  // Only a finished load clears this, so the placeholder stays when loading fails.
  const [isLoading, setLoading] = useState(true);
  const { placeholder } = helpers('elements', useScheme()).image;
  return <Image {...props} style={[isLoading && placeholder, props.style]} onLoad={() => setLoading(false)} />;
}

export function KWBImage(props: KWBImageProps) {
  const { source, resizeMode = 'contain', tintColor, style, containerStyle, onPress } = props;
  const { accessibilityLabel, testID } = props;
  const found = typeof source === 'object' ? source : ImageUtil.getImage(source);
  // A drawing gets the style without these image-only entries, of which the tint alone is used
  // further. `Image` still gets the whole style.
  const {
    tintColor: styleTint,
    resizeMode: _fit,
    objectFit: _sameFit,
    overlayColor: _corner,
    ...box
  } = StyleSheet.flatten(style) ?? {};
  // The prop wins over the style. A colour object of the platform is not passed on as the tint,
  // since only strings are taken.
  const tint = tintColor ?? (typeof styleTint === 'string' ? styleTint : undefined);
  const image = isDrawing(found) ? (
    <Picture
      source={found}
      width={numberIn(box.width, box.height)}
      height={numberIn(box.height, box.width)}
      tint={tint}
      style={box}
    />
  ) : (
    <Loaded source={found} resizeMode={resizeMode} tintColor={tint} style={style} />
  );

  // An unlabelled picture gets no role and is not announced as an image.
  const role = accessibilityLabel === undefined ? undefined : 'image';
  const shared = { accessibilityLabel, testID, style: containerStyle };
  if (onPress) {
    return (
      <TouchableOpacity {...shared} accessibilityRole="button" onPress={onPress}>
        {image}
      </TouchableOpacity>
    );
  }
  // Without a wrapper the picture itself is the child that the parent lays out.
  if (containerStyle === undefined && role === undefined && testID === undefined) return image;
  return (
    <View {...shared} accessible={role !== undefined} accessibilityRole={role}>
      {image}
    </View>
  );
}
