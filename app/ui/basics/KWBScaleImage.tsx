import { KWBImage, type KWBImageProps } from './KWBImage';
import { useImageHeight } from './useImageHeight';

interface KWBScaleImageProps extends Omit<KWBImageProps, 'source' | 'style'> {
  source: string | undefined;
  width: number;
  /** Used when the picture does not tell its proportions. */
  height?: number;
}

/** A picture as wide as asked for and as high as its proportions want. */
export function KWBScaleImage({ source, width, height: fallback, containerStyle, ...rest }: KWBScaleImageProps) {
  const height = useImageHeight(source, width, fallback);
  const size = { width, height };
  return <KWBImage {...rest} source={source} style={size} containerStyle={[containerStyle, size]} />;
}
