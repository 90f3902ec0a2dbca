import { useEffect, useState } from 'react';
import { Image } from 'react-native';
import { ImageUtil, isDrawing } from '../pictures';

/** The height at which a picture keeps its proportions; the fallback when nobody can tell them. */
export function useImageHeight(source: string | undefined, width: number, fallback = 0): number {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const found = source ? ImageUtil.getImage(source) : undefined;
    if (!found) {
      setHeight(fallback);
      return undefined;
    }
    if (isDrawing(found)) {
      setHeight((found.height * width) / found.width);
      return undefined;
    }
    let isShown = true;
    Image.getSize(
      found.uri,
      (wide, high) => isShown && setHeight((high * width) / wide),
      () => isShown && setHeight(fallback),
    );
    return () => {
      isShown = false;
    };
  }, [source, width, fallback]);
  return height;
}
