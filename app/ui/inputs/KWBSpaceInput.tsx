import { memo, useEffect, useRef, useState } from 'react';
import type { TextInputProps } from 'react-native';
import { useStable } from '../useStable';
import { KWBTextInput, type KWBTextInputProps } from './KWBTextInput';

const NO_BREAK = '\u00a0';
const SETTLE = 100;

/** The room of a digit: an amount stays whole beside a long label, and takes no more from it. */
const DIGIT = 11;

/** For amounts: written from the right, their groups of digits never torn apart, the caret at their end. */
export const KWBSpaceInput = memo(function KWBSpaceInput(props: KWBTextInputProps) {
  const { value = '', inputStyle, onChangeText, onFocus } = props;
  const [selection, setSelection] = useState<TextInputProps['selection']>();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const later = (run: () => void) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(run, SETTLE);
  };
  // The text may have changed since the focus came, so its end is looked up when the caret goes there.
  const goToEnd = useStable(() => {
    setSelection({ start: value.length, end: value.length });
    later(() => setSelection(undefined));
  });
  return (
    <KWBTextInput
      {...props}
      value={value.replaceAll(' ', NO_BREAK)}
      selection={selection}
      inputStyle={[{ textAlign: 'right', minWidth: value.length * DIGIT }, inputStyle]}
      onChangeText={(text) => onChangeText?.(text.replaceAll(NO_BREAK, ' '))}
      onFocus={(event) => {
        onFocus?.(event);
        later(goToEnd);
      }}
    />
  );
});
