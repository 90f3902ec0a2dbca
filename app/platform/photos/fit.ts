interface Size {
  width: number;
  height: number;
}

const LARGEST: Size = { width: 720, height: 1280 };

/** The size at which a picture goes out: as it is, or smaller with the same proportions. */
export function fitted({ width, height }: Size): Size {
  const scale = Math.min(1, LARGEST.width / width, LARGEST.height / height);
  return { width: Math.round(width * scale), height: Math.round(height * scale) };
}

/** How much of a JPEG's quality stays. */
export const QUALITY = 0.8;
