/*
 * Shows a chosen value in the shared frame and turns the whole box into one button. It holds no
 * picker itself: a press closes the keyboard and then calls `onOpen`, and the owner passes the new
 * choice back as `value`.
 */
import { memo } from 'react';
import { Keyboard } from 'react-native';
import { KWBText } from '../basics';
import { appStyles, LOCKED, useColors } from '../theme';
import { Field, type FieldProps } from './Field';

export interface KWBItemInputProps extends FieldProps {
  value?: string;
  placeholder?: string;
  disabled?: boolean;
  onOpen?: () => void;
  testID?: string;
}

/** Looks like a field and opens a picker. */
export const KWBItemInput = memo(function KWBItemInput(props: KWBItemInputProps) {
  const { value = '', placeholder, disabled, onOpen, testID, ...field } = props;
  const { grey0, grey3 } = useColors();
  // One label speaks for the whole button: title "A" with value "B" gives "A: B", and an empty
  // part drops out together with the colon.
  const press = {
    accessibilityRole: 'button',
    accessibilityLabel: [field.title, value || placeholder].filter(Boolean).join(': '),
    testID,
    disabled,
    onPress() {
      Keyboard.dismiss();
      onOpen?.();
    },
  } as const;
  return (
    <Field {...field} value={value} press={press} boxStyle={[appStyles.lonely, disabled && { opacity: LOCKED }]}>
      <KWBText
        numberOfLines={value ? undefined : 1}
        style={[appStyles.text, { flex: 1, paddingVertical: 8, marginRight: 5, color: value ? grey0 : grey3 }]}
      >
        {value || placeholder}
      </KWBText>
    </Field>
  );
});
