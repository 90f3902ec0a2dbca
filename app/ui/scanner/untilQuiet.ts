/** How long no code may be in view before the next one counts, and before the same one does. */
export interface Pauses {
  another: number;
  same: number;
}

/** Something that was there a moment ago. */
function recently() {
  let timer: ReturnType<typeof setTimeout> | undefined;
  return {
    is: () => timer !== undefined,
    note(pause: number) {
      clearTimeout(timer);
      timer = setTimeout(() => (timer = undefined), pause);
    },
  };
}

/**
 * Lets the first code through. The next one counts again only after a pause, which every code in between restarts. A
 * camera that knows how long it saw none tells so: the time that reading takes is no pause. Else timers measure it, as
 * codes that waited while the app was busy come before their end. One that `act` answers with `false` comes again for as
 * long as it is in view.
 */
export function untilQuiet({ another, same }: Pauses, act: (text: string) => unknown) {
  const any = recently();
  const last = recently();
  let taken: string | undefined;
  let isWaiting = false;
  return (text: string, unseen?: number) => {
    const isHeld = any.is() || (text === taken && last.is());
    const isNew = isWaiting || (unseen === undefined ? !isHeld : unseen > another);
    if (isNew) taken = text;
    any.note(another);
    if (text === taken) last.note(same);
    if (isNew) isWaiting = act(text) === false;
  };
}
