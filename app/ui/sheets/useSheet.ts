import { useCallback, useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';

export interface SheetOptions {
  /** Left out, a tap on the backdrop and the back key close the sheet. */
  cancelable?: boolean;
  /** Runs when the sheet has finished hiding, whatever closed it. */
  onDismiss?: () => void;
}

export interface SheetState {
  isVisible: boolean;
  show(): void;
  /** The callback runs once the sheet is drawn hidden; on a hidden sheet nothing happens. */
  hide(callback?: () => void): void;
}

/** Opening and closing of one sheet. `delay` holds the callback back, where what follows needs the sheet gone. */
export function useSheet(delay = 0): SheetState {
  const [isVisible, setVisible] = useState(false);
  const after = useRef<(() => void) | undefined>(undefined);

  useEffect(() => {
    const callback = after.current;
    if (isVisible || !callback) return;
    after.current = undefined;
    if (delay > 0) setTimeout(callback, delay);
    else callback();
  }, [isVisible, delay]);

  const show = useCallback(() => {
    Keyboard.dismiss();
    setVisible(true);
  }, []);
  const hide = useCallback((callback?: () => void) => {
    setVisible((was) => {
      if (was) after.current = callback;
      return false;
    });
  }, []);
  return { isVisible, show, hide };
}
