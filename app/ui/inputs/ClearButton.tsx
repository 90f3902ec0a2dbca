import type { RefObject } from 'react';
import { Platform, type TextInput } from 'react-native';
import { strings } from '@/core/texts';
import { KWBIcon } from '../basics';
import { useColors } from '../theme';

interface ClearButtonProps {
  field: RefObject<TextInput | null>;
  value: string;
  clearable?: boolean;
  editable?: boolean;
  width?: number;
  onChangeText?: (text: string) => void;
}

/** Empties a field that holds something. A locked field keeps what it holds. */
export function ClearButton({
  field,
  value,
  clearable = true,
  editable = true,
  width = 35,
  onChangeText,
}: ClearButtonProps) {
  const { hide } = useColors();
  const clear = () => {
    onChangeText?.('');
    // A browser gives the focus to the button, and with it away to nothing.
    if (Platform.OS === 'web') field.current?.focus();
  };
  if (!clearable || !editable || value === '') return null;
  return (
    <KWBIcon
      name="close-circle"
      size={20}
      color={hide}
      accessibilityLabel={strings('button_delete')}
      containerStyle={{ width, height: 40, alignItems: 'center', justifyContent: 'center' }}
      // Who taps the end of the text wants to write there.
      hitSlop={0}
      onPress={clear}
    />
  );
}
