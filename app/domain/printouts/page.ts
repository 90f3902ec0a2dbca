interface PaperSize {
  width: number;
  height?: number;
  w?: number;
  h?: number;
}

/** A captured picture on its paper: as wide as the paper prints, and as high as its proportions ask for. */
export function pageOn({ w, h, width, height }: PaperSize, uri: string, [wide, high]: readonly [number, number]) {
  return { w, h, width, height: height ?? Math.round((high * width) / wide), uri };
}
