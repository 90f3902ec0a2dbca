/*
 * Puts a single text field into a sheet that its owner controls through `ref`. Each edit goes
 * straight to `onPicked`, and the owner passes the text back as `value`, so no draft is kept here.
 * The header's button and the return key both finish through `done`.
 */
import { useImperativeHandle, type Ref } from 'react';
import { View } from 'react-native';
import { KWBText } from '../basics';
import { DoneButton, Sheet, useSheet, type SheetHandle, type SheetOptions } from '../sheets';
import { appStyles } from '../theme';
import { KWBTextInput, KWBWrappedInput } from './KWBTextInput';

interface KWBInputPickerProps {
  ref?: Ref<SheetHandle>;
  title?: string;
  options?: SheetOptions;
  /** Stands above the field. */
  hint?: string;
  /** The text may be longer than a line. */
  isLong?: boolean;
  value?: string;
  onPicked?: (text: string) => void;
  onDone?: () => void;
}

const HEIGHT = 266;

/** A sheet with one field. */
export function KWBInputPicker(props: KWBInputPickerProps) {
  const { ref, title = '', options, hint, isLong, value = '', onPicked, onDone } = props;
  // Both inputs are fixed components, so the field stays mounted while the user types; only a
  // change of `isLong` replaces it.
  const Input = isLong ? KWBWrappedInput : KWBTextInput;
  const sheet = useSheet();
  useImperativeHandle(ref, () => sheet, [sheet]);
  // Hands `onDone` to the sheet instead of calling it here. It gets no text, as `onPicked` has
  // already reported every edit.
  const done = () => sheet.hide(onDone);
  return (
    <Sheet sheet={sheet} title={title} options={options} height={HEIGHT} headerRight={<DoneButton onPress={done} />}>
      <View style={{ padding: 15 }}>
        {hint !== undefined && (
          <KWBText as="subtext" numberOfLines={4} style={{ marginBottom: 10 }}>
            {hint}
          </KWBText>
        )}
        <Input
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
