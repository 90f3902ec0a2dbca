import { KWBImage, type KWBImageProps } from './KWBImage';
import { useImageHeight } from './useImageHeight';

interface KWBScaleImageProps extends Omit<KWBImageProps, 'style'> {
  width: number;
  /** Used when the picture does not tell its proportions. */
  height?: number;
}

/** A picture as wide as asked for and as high as its proportions want. */
export function KWBScaleImage({ source, width, height: fallback, containerStyle, ...rest }: KWBScaleImageProps) {
  const size = { width, height: useImageHeight(source, width, fallback) };
  return <KWBImage {...rest} source={source} style={size} containerStyle={[containerStyle, size]} />;
}
