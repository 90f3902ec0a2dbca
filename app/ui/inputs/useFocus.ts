import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import type { TextInput, TextInputProps } from 'react-native';

export interface InputHandle {
  focus(): void;
  blur(): void;
  isFocused(): boolean;
}

/** The handle of a field, whether it has the focus, and what its text input needs for both. */
export function useFocus(ref: Ref<InputHandle> | undefined, { onFocus, onBlur }: TextInputProps) {
  const field = useRef<TextInput>(null);
  const [hasFocus, setHasFocus] = useState(false);
  const isFocused = useRef(false);
  useImperativeHandle(
    ref,
    () => ({
      // Taken away first, so that the keyboard comes back to a field that kept the focus without it.
      focus() {
        field.current?.blur();
        field.current?.focus();
      },
      blur: () => field.current?.blur(),
      isFocused: () => isFocused.current,
    }),
    [],
  );
  const mark = (focused: boolean) => {
    isFocused.current = focused;
    setHasFocus(focused);
  };
  const own: Pick<TextInputProps, 'onFocus' | 'onBlur'> = {
    onFocus(event) {
      mark(true);
      onFocus?.(event);
    },
    onBlur(event) {
      mark(false);
      onBlur?.(event);
    },
  };
  return { field, hasFocus, own };
}
