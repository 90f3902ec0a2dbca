import { useEffect, useState } from 'react';
import { Image } from 'react-native';
import { ImageUtil, isDrawing, type PictureSource } from '../pictures';

/** The height at which a picture keeps its proportions; the fallback when nobody can tell them. */
export function useImageHeight(source: string | PictureSource | undefined, width: number, fallback = 0): number {
  const found = typeof source === 'string' ? ImageUtil.getImage(source) : source;
  const drawing = found && isDrawing(found) ? found : undefined;
  const uri = found && !isDrawing(found) ? found.uri : undefined;
  // A height of nought until it is known; the proportions are asked for once for each address.
  const [measured, setMeasured] = useState<{ uri: string; ratio?: number }>();

  useEffect(() => {
    if (!uri) return undefined;
    let isShown = true;
    const note = (ratio?: number) => {
      if (isShown) setMeasured({ uri, ratio });
    };
    Image.getSize(
      uri,
      (wide, high) => note(wide > 0 ? high / wide : undefined),
      () => note(),
    );
    return () => {
      isShown = false;
    };
  }, [uri]);

  if (drawing) return (drawing.height * width) / drawing.width;
  if (!uri) return fallback;
  if (measured?.uri !== uri) return 0;
  return measured.ratio === undefined ? fallback : measured.ratio * width;
}
