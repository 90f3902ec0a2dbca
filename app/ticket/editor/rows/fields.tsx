import { memo, type ComponentProps, type ExoticComponent } from 'react';
import { StyleSheet } from 'react-native';
import { strings, type TextKey } from '@/core/texts';
import type { FormFieldConfig } from '@/domain/company';
import { KWBRadio, KWBText, type KWBTextInputProps } from '@/ui';
import { ChoiceField, TextField } from '@/ui/form';
import { appStyles, metrics } from '@/ui/theme';
import { track, useDesk, useTexts, useView } from '../desk';
import type { TicketTexts } from '../drafts/draft';
import type { ErrorField } from '../drafts/reducer';
import { isShown } from '../drafts/context';
import { isLocked, type EditorView } from '../drafts/view';
import { openPicker, type PickerName } from '../pickers';

/** A row of the form. It stands where the company shows it, and redraws when its own values change. */
export type Row = ExoticComponent;

type Config = FormFieldConfig | 'sNoteConfig';

/** The room above each kind of row; amounts stand close together, like the lines of a bill. */
export const above = StyleSheet.create({
  section: { marginTop: 30 },
  field: { marginTop: 15 },
  amount: { marginTop: 5 },
});

const half = StyleSheet.create({
  radio: { flex: 1 },
  title: metrics.widthScreen < 375 ? { fontSize: metrics.normalText } : {},
});

/** One of two answers that stand side by side in a row of the style `pair`. */
export const HalfRadio = (props: ComponentProps<typeof KWBRadio>) => (
  <KWBRadio {...props} containerStyle={half.radio} textStyle={half.title} />
);

export const pair = { ...appStyles.row, gap: 10 } as const;

/** Stands above its fields as long as one of them is shown. */
export const sectionLabel = (
  text: TextKey,
  fields: readonly Config[],
  isAllowed: (view: EditorView) => boolean = () => true,
): Row =>
  memo(function SectionLabel() {
    const { isVisible } = useView((view) => ({ isVisible: isAllowed(view) && isShown(view, ...fields) }));
    if (!isVisible) return null;
    return (
      <KWBText as="label" role="heading" style={above.section}>
        {strings(text)}
      </KWBText>
    );
  });

/** A text of the app, or one that the company words itself. */
type Wording = TextKey | ((view: EditorView) => string);

const worded = (text: Wording, view: EditorView) => (typeof text === 'string' ? strings(text) : text(view));

interface TextLook extends Pick<KWBTextInputProps, 'keyboardType' | 'autoCapitalize'> {
  title?: Wording;
  placeholder: Wording;
  isShown: (view: EditorView) => boolean;
  maxLength: number;
  /** The field that the keyboard leads to. */
  next?: string;
  event: string;
  error?: ErrorField;
  isRequired?: (view: EditorView) => boolean;
  isLong?: boolean;
}

interface TypedTextProps {
  field: keyof TicketTexts;
  look: TextLook;
  onFocus?: () => void;
  onBlur?: () => void;
  onTyped?: () => void;
}

/** A typed text, the same for all tickets. What the company settles about it stays while the form is open. */
export function TypedText({ field, look, onFocus, onBlur, onTyped }: TypedTextProps) {
  const desk = useDesk();
  const shown = useTexts((view) => ({
    value: view.first[field],
    isLocked: isLocked(view, field),
    error: look.error && view.errors[look.error],
  }));
  const settled = desk.view();
  if (!look.isShown(settled)) return null;
  return (
    <TextField
      {...shown}
      name={field}
      next={look.next}
      isLong={look.isLong}
      title={look.title && worded(look.title, settled)}
      placeholder={worded(look.placeholder, settled)}
      isRequired={look.isRequired?.(settled)}
      keyboardType={look.keyboardType}
      autoCapitalize={look.autoCapitalize}
      maxLength={look.maxLength}
      style={above.field}
      onFocus={() => {
        track(look.event);
        onFocus?.();
      }}
      onBlur={onBlur}
      onChangeText={(text) => {
        desk.dispatch({ type: 'typed', field, text });
        onTyped?.();
      }}
    />
  );
}

export const textRow = (field: keyof TicketTexts, look: TextLook): Row =>
  memo(function TextRow() {
    return <TypedText field={field} look={look} />;
  });

interface ChoiceLook {
  title: TextKey;
  placeholder: TextKey;
  isShown: (view: EditorView) => boolean;
  value?: (view: EditorView) => string | undefined;
  isLocked?: (view: EditorView) => boolean;
  isRequired?: boolean;
  error?: ErrorField;
}

export const choiceRow = (field: PickerName, look: ChoiceLook): Row =>
  memo(function ChoiceRow() {
    const desk = useDesk();
    const { isVisible, ...shown } = useView((view) => ({
      isVisible: look.isShown(view),
      value: look.value ? look.value(view) : view.first[field]?.name,
      isLocked: look.isLocked ? look.isLocked(view) : isLocked(view, field),
      error: look.error && view.errors[look.error],
    }));
    if (!isVisible) return null;
    return (
      <ChoiceField
        {...shown}
        name={field}
        title={strings(look.title)}
        placeholder={strings(look.placeholder)}
        isRequired={look.isRequired}
        style={above.field}
        onOpen={() => openPicker(desk, field)}
      />
    );
  });
