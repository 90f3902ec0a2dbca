import { observable, runInAction } from 'mobx';
import { useEffect } from 'react';
import { AppSession } from '@/core/session';

let changes = 0;

/** Something else stands under the finger from now on: another step, or what lay below. */
export const nextSurface = () => void (changes += 1);

/** Names what takes the touches: a screen, or what lies over it. */
export const surfaceNow = () => `${AppSession.currentRouteName} ${changes}`;

const covers = observable.box(0);

/** Whether something lies over the screen. */
export const isCovered = () => covers.get() > 0;

const cover = (more: number) => runInAction(() => covers.set(covers.get() + more));

/** For whatever covers the screen while it is shown; each of its steps is a surface of its own. */
export function useSurface(isShown: boolean, step?: unknown) {
  useEffect(() => {
    if (!isShown) return undefined;
    nextSurface();
    return nextSurface;
  }, [isShown, step]);
  useEffect(() => {
    if (!isShown) return undefined;
    cover(1);
    return () => cover(-1);
  }, [isShown]);
}
