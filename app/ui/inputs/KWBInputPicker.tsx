import { useImperativeHandle, type Ref } from 'react';
import { View } from 'react-native';
import { DoneButton, Sheet, useSheet, type SheetHandle, type SheetOptions } from '../sheets';
import { appStyles } from '../theme';
import { KWBTextInput } from './KWBTextInput';

interface KWBInputPickerProps {
  ref?: Ref<SheetHandle>;
  title?: string;
  options?: SheetOptions;
  value?: string;
  onPicked?: (text: string) => void;
  onDone?: () => void;
}

const HEIGHT = 266;

/** A sheet with one field. */
export function KWBInputPicker({ ref, title = '', options, value = '', onPicked, onDone }: KWBInputPickerProps) {
  const sheet = useSheet();
  useImperativeHandle(ref, () => sheet, [sheet]);
  const done = () => sheet.hide(onDone);
  return (
    <Sheet sheet={sheet} title={title} options={options} height={HEIGHT} headerRight={<DoneButton onPress={done} />}>
      <View style={{ padding: 15 }}>
        <KWBTextInput
          value={value}
          returnKeyType="done"
          autoCapitalize="none"
          containerStyle={[appStyles.case, { paddingHorizontal: 15 }]}
          onChangeText={onPicked}
          onSubmitEditing={done}
        />
      </View>
    </Sheet>
  );
}
