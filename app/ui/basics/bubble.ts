import type { Size, Spot } from '../overlay';

const EDGE = 10;
const GAP = 4;
const POINTER_HALF = 6;

/**
 * Puts a bubble under its anchor, or above it where the window ends, and never across the window's edge: one that fits on
 * neither side covers its anchor.
 */
export function placeBubble(anchor: Spot, bubble: Size, screen: Size, pointerHeight: number) {
  const distance = GAP + pointerHeight;
  const middle = anchor.x + anchor.width / 2;
  const within = (place: number, room: number) => Math.max(EDGE, Math.min(place, room - EDGE));
  const left = within(middle - bubble.width / 2, screen.width - bubble.width);
  const below = anchor.y + anchor.height + distance;
  const above = anchor.y - distance;
  const isAbove = below + bubble.height + EDGE > screen.height && above - bubble.height >= EDGE;
  const top = isAbove ? above - bubble.height : within(below, screen.height - bubble.height);
  return { left, top, pointer: { left: middle - POINTER_HALF, top: (isAbove ? above : below) - POINTER_HALF } };
}
