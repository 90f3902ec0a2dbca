import { useEffect, useState } from 'react';
import { Keyboard, Platform } from 'react-native';

const [shown, hidden] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** Where the keyboard begins, from the top of the window; nothing while it is closed, and in a browser. */
export function useKeyboardTop(): number | undefined {
  const [top, setTop] = useState<number>();
  useEffect(() => {
    const opened = Keyboard.addListener(shown, ({ endCoordinates }) => setTop(endCoordinates.screenY));
    const closed = Keyboard.addListener(hidden, () => setTop(undefined));
    return () => {
      opened.remove();
      closed.remove();
    };
  }, []);
  return top;
}
