import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { Platform } from 'react-native';
import { Toast } from '@/core/dialogs';
import { isGranted } from '@/core/permissions';
import { Right } from '@/core/rights';
import { strings } from '@/core/texts';
import { ReadText } from '@/ui';
import { TextRow, useFormFrame, type Form } from '@/ui/form';
import type { Draft } from './draft';
import { EditButton } from './EditButton';
import { track } from './track';

const fields = {
  description: { title: 'input_description', focus: 'focus_input_description', isLong: false },
  note: { title: 'input_note', focus: 'focus_note_input', isLong: true },
} as const;

/** A press on the check follows the blur: together they are one write. */
const SETTLE = 600;
/** Android takes the cursor only once the field has become writable. */
const WRITABLE = Platform.OS === 'android' ? 500 : 0;

interface TypedRowProps {
  form: Form<Draft>;
  field: keyof typeof fields;
  save: () => void;
}

/** A text that can be read, and typed after a press on its pencil. */
export const TypedRow = observer(function TypedRow({ form, field, save }: TypedRowProps) {
  const { focus, scroll } = useFormFrame();
  const [isEditing, setEditing] = useState(false);
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(settling.current), []);
  useEffect(() => {
    if (!isEditing) return undefined;
    const timer = setTimeout(() => focus(field), WRITABLE);
    return () => clearTimeout(timer);
  }, [isEditing, field, focus]);

  const { title, focus: event, isLong } = fields[field];
  function end() {
    clearTimeout(settling.current);
    setEditing(false);
    save();
  }
  function toggle() {
    if (field === 'description' && !isGranted(Right.DESCRIBE_TRIP)) {
      Toast.show(strings('error_assign_description'));
      return;
    }
    track(`click_edit_${field}`, !isEditing);
    if (isEditing) end();
    else setEditing(true);
  }
  return (
    <TextRow
      form={form}
      field={field}
      isLong={isLong && isEditing}
      title={strings(title)}
      placeholder={strings('text_none')}
      editable={isEditing}
      clearable={isEditing}
      renderInput={isEditing ? undefined : <ReadText text={form.values[field] || strings('text_none')} />}
      renderAction={<EditButton title={strings(title)} isEditing={isEditing} onPress={toggle} />}
      onFocus={() => {
        // A press on "clear" takes the cursor away for a moment only.
        clearTimeout(settling.current);
        track(event);
        if (isLong) scroll.current?.scrollToEnd();
      }}
      onBlur={() => {
        if (isEditing && form.changed.has(field)) settling.current = setTimeout(end, SETTLE);
      }}
    />
  );
});
