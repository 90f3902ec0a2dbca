/**
 * Tells how far a finger has pulled the scroller in this frame down from its top, and where it let go. A finger that
 * goes up or sideways first is left to the browser, which scrolls the list or turns the page.
 */
export function followPull(frame: unknown, pull: (travel: number) => void, release: (travel: number) => void) {
  if (!(frame instanceof HTMLElement)) return undefined;
  let start: Touch | undefined;
  let travel = 0;

  function touch({ touches }: TouchEvent) {
    const isAtTop = Number((frame as HTMLElement).firstElementChild?.scrollTop) <= 0;
    start = isAtTop && touches.length === 1 ? touches[0] : undefined;
  }
  function move(event: TouchEvent) {
    const finger = event.touches[0];
    if (!start || !finger) return;
    const down = finger.clientY - start.clientY;
    const isPull = travel > 0 || down > Math.abs(finger.clientX - start.clientX);
    if (!isPull) {
      start = undefined;
      return;
    }
    event.preventDefault();
    travel = Math.max(down, 1);
    pull(travel);
  }
  function end({ type }: TouchEvent) {
    if (travel > 0) release(type === 'touchend' ? travel : 0);
    start = undefined;
    travel = 0;
  }

  const listeners = { touchstart: touch, touchmove: move, touchend: end, touchcancel: end };
  const names = Object.keys(listeners) as (keyof typeof listeners)[];
  // Only a listener that is not passive can keep the browser from scrolling.
  names.forEach((name) => frame.addEventListener(name, listeners[name], { passive: name !== 'touchmove' }));
  return () => names.forEach((name) => frame.removeEventListener(name, listeners[name]));
}
