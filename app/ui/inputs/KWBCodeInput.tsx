/*
 * Spreads one code over a row of boxes. The owner holds the code: an edit in a box goes through
 * `enterCode`, the result is reported, and the boxes show it once it comes back as `value`. The
 * focus is moved from here, by way of the inputs kept in `boxes`.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { Platform, Pressable, TextInput, View, type StyleProp, type ViewStyle } from 'react-native';
import { KWBText, MAX_TEXT_SCALE } from '../basics';
import { appStyles, helpers, useScheme } from '../theme';
import { enterCode } from './codeEntry';

interface KWBCodeInputProps {
  count: number;
  value?: string;
  autoFocus?: boolean;
  errorMessage?: string;
  onChangeCode?: (code: string) => void;
  onFillCode?: (code: string) => void;
  style?: StyleProp<ViewStyle>;
}

const SETTLE = 300;

/** One box for each character of a code. */
export function KWBCodeInput(props: KWBCodeInputProps) {
  const { count, value = '', autoFocus, errorMessage, onChangeCode, onFillCode, style } = props;
  const scheme = useScheme();
  const boxes = useRef<(TextInput | null)[]>([]);
  // The boxes take no touches themselves, so a press on one lands here. Of six boxes, "12" focuses
  // the third, and a full code the last, as there is no seventh.
  const focusFirstEmpty = () => boxes.current[Math.min(value.length, count - 1)]?.focus();
  const focusAtStart = useEffectEvent(() => {
    if (autoFocus) focusFirstEmpty();
  });
  // Runs once after mounting, so a later change of `autoFocus` or `value` does not pull the focus.
  useEffect(() => focusAtStart(), []);

  function change(box: number, typed: string) {
    const entry = enterCode(value, count, box, typed);
    onChangeCode?.(entry.code);
    if (entry.isComplete) {
      boxes.current.forEach((input) => input?.blur());
      // The code comes from the entry, since `value` in this closure is still the one before the
      // edit.
      if (onFillCode) setTimeout(() => onFillCode(entry.code), SETTLE);
    } else if (entry.focus !== undefined) {
      boxes.current[entry.focus]?.focus();
    }
  }

  return (
    <View style={style}>
      <Pressable style={[appStyles.row, { justifyContent: 'space-between' }]} onPress={focusFirstEmpty}>
        {Array.from({ length: count }, (_, box) => (
          <TextInput
            key={box}
            ref={(input) => {
              boxes.current[box] = input;
            }}
            maxFontSizeMultiplier={MAX_TEXT_SCALE}
            pointerEvents="none"
            keyboardType="number-pad"
            textContentType={Platform.OS === 'ios' ? 'oneTimeCode' : 'none'}
            value={value[box] ?? ''}
            style={[appStyles.code, helpers('code', scheme)]}
            onChangeText={(text) => change(box, text)}
            onKeyPress={({ nativeEvent }) => {
              // Backspace in an empty box changes no text, so it is caught here; it steps back and
              // deletes nothing. A filled box is emptied through `change`.
              if (nativeEvent.key === 'Backspace' && box > 0 && !value[box]) boxes.current[box - 1]?.focus();
            }}
          />
        ))}
      </Pressable>
      {Boolean(errorMessage) && (
        <KWBText as="error" style={{ margin: 5 }}>
          {errorMessage}
        </KWBText>
      )}
    </View>
  );
}
