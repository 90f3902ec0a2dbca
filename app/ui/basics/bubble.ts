import type { Size, Spot } from '../overlay';

const EDGE = 10;
const GAP = 4;
const POINTER_HALF = 6;

/** Puts a bubble under its anchor, or above it where the window ends, and never across the window's edge. */
export function placeBubble(anchor: Spot, bubble: Size, screen: Size, pointerHeight: number) {
  const distance = GAP + pointerHeight;
  const middle = anchor.x + anchor.width / 2;
  const last = Math.max(EDGE, screen.width - EDGE - bubble.width);
  const left = Math.min(Math.max(middle - bubble.width / 2, EDGE), last);
  const below = anchor.y + anchor.height + distance;
  const above = screen.height - anchor.y + distance;
  const isBelow = below + bubble.height + EDGE <= screen.height || anchor.y < screen.height / 2;
  const side = isBelow ? { top: below } : { bottom: above };
  const pointerSide = isBelow ? { top: below - POINTER_HALF } : { bottom: above - POINTER_HALF };
  return { left, ...side, pointer: { left: middle - POINTER_HALF, ...pointerSide } };
}
