/**
 * Lets the first code through. The next one counts again only after a pause, which every code in between restarts. A
 * camera that knows how long it saw none tells so: the time that reading takes is no pause. Else a timer measures it, as
 * codes that waited while the app was busy come before its end. One that `act` answers with `false` comes again for as
 * long as it is in view.
 */
export function untilQuiet(pause: number, act: (text: string) => unknown) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isWaiting = false;
  return (text: string, unseen?: number) => {
    const isNew = isWaiting || (unseen === undefined ? !timer : unseen > pause);
    clearTimeout(timer);
    timer = setTimeout(() => (timer = undefined), pause);
    if (isNew) isWaiting = act(text) === false;
  };
}
