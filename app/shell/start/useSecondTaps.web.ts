import { useEffect } from 'react';
import type { ViewProps } from 'react-native';
import { Presence } from '@/data/stores';
import { isMeantForFormer } from './secondTap';

/** In browsers a press is a click. A mouse counts its clicks, a finger does not; one of the keyboard has no place. */
function keepFromScreen(event: PointerEvent) {
  const { detail, pointerType, clientX, clientY } = event;
  const isSingle = pointerType === 'mouse' && detail === 1;
  if (detail === 0 || !isMeantForFormer(clientX, clientY, isSingle)) return;
  event.stopImmediatePropagation();
  event.preventDefault();
}

/** What somebody at the app does. */
const touches = ['pointerdown', 'keydown', 'wheel'] as const;

const none: ViewProps = {};

export function useSecondTaps(): ViewProps {
  useEffect(() => {
    touches.forEach((name) => document.addEventListener(name, Presence.touch, true));
    document.addEventListener('click', keepFromScreen, true);
    return () => {
      touches.forEach((name) => document.removeEventListener(name, Presence.touch, true));
      document.removeEventListener('click', keepFromScreen, true);
    };
  }, []);
  return none;
}
