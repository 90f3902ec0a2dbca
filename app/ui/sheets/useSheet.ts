import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { Keyboard } from 'react-native';

export interface SheetOptions {
  /** False: a tap on the backdrop and the back key leave the sheet open. */
  cancelable?: boolean;
  /** Runs when the sheet has finished hiding, whatever closed it. */
  onDismiss?: () => void;
}

export interface SheetHandle {
  show(): void;
  /** The callback runs once the sheet is drawn hidden; on a hidden sheet nothing happens. */
  hide(callback?: () => void): void;
}

export interface SheetState extends SheetHandle {
  isVisible: boolean;
}

interface SheetManner {
  /** Holds the callback back, where what follows needs the sheet gone. */
  delay?: number;
  keepsKeyboard?: boolean;
}

/** Opening and closing of one sheet. */
export function useSheet({ delay = 0, keepsKeyboard = false }: SheetManner = {}): SheetState {
  const [isVisible, setVisible] = useState(false);
  const isOpen = useRef(false);
  const after = useRef<(() => void) | undefined>(undefined);

  useEffect(() => {
    const callback = after.current;
    if (isVisible || !callback) return;
    after.current = undefined;
    if (delay > 0) setTimeout(callback, delay);
    else callback();
  }, [isVisible, delay]);

  const show = useCallback(() => {
    if (!keepsKeyboard) Keyboard.dismiss();
    isOpen.current = true;
    setVisible(true);
  }, [keepsKeyboard]);
  const hide = useCallback((callback?: () => void) => {
    if (!isOpen.current) return;
    isOpen.current = false;
    after.current = callback;
    setVisible(false);
  }, []);
  return useMemo(() => ({ isVisible, show, hide }), [isVisible, show, hide]);
}
