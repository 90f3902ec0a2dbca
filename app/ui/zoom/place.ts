/** How far a canvas can be zoomed out and in; fingers may go beyond, and it comes back. */
export interface ZoomRange {
  least: number;
  most: number;
}

const between = (value: number, least: number, most: number) => {
  'worklet';
  return Math.min(Math.max(value, least), most);
};

export const settledScale = (scale: number, { least, most }: ZoomRange) => {
  'worklet';
  return between(scale, least, most);
};

/**
 * How far the canvas stands from where it begins, along one axis. What was panned before is kept in units of the canvas,
 * so that a later zoom takes it along.
 */
export const shiftOf = (scale: number, offset: number, pan: number) => {
  'worklet';
  return scale * offset + pan;
};

/** What a pan that ends leaves behind: the picture does not jump. */
export const panned = (scale: number, offset: number, pan: number) => {
  'worklet';
  return offset + pan / scale;
};

/** The offset at which a zoom leaves the spot under `focus` where it is. */
export const zoomed = (offset: number, from: number, to: number, focus: number) => {
  'worklet';
  return offset + focus * (1 / to - 1 / from);
};

/** What of the canvas does not fit into the view. */
const hidden = (scale: number, canvas: number, view: number) => {
  'worklet';
  return Math.max(canvas - view / scale, 0);
};

/** Sideways the canvas begins in the middle of the view, and never leaves an edge of it free that it could cover. */
export const settledAcross = (offset: number, scale: number, canvas: number, view: number) => {
  'worklet';
  const room = hidden(scale, canvas, view) / 2;
  return between(offset, -room, room);
};

/** Downwards it begins at the upper edge. */
export const settledDown = (offset: number, scale: number, canvas: number, view: number) => {
  'worklet';
  return between(offset, -hidden(scale, canvas, view), 0);
};
