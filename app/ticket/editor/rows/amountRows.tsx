import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings, type TextKey } from '@/core/texts';
import { shownAmount } from '@/domain/payments';
import { KWBSpaceInput, KWBText } from '@/ui';
import { appStyles } from '@/ui/theme';
import { track, useDesk, useView } from '../desk';
import type { ErrorField, TypedAmount } from '../drafts/reducer';
import type { EditorView } from '../drafts/view';
import { above, type Row } from './fields';

/** The longest amount is 99.999.999. */
const LONGEST = 10;

interface AmountInputProps {
  name: string;
  label: string;
  placeholder: string;
  amount: number;
  unit?: string;
  isLocked: boolean;
  error?: string;
  next?: string;
  event?: string;
  onTyped?: (text: string) => void;
}

/** Name on the left, amount and unit on the right. */
export function AmountInput(props: AmountInputProps) {
  const { name, label, placeholder, amount, unit = 'đ', isLocked, error, next, event, onTyped } = props;
  const desk = useDesk();
  const isClearable = !isLocked && amount !== 0;
  return (
    <KWBSpaceInput
      ref={desk.inputOf(name)}
      label={label}
      aria-label={label}
      placeholder={placeholder}
      value={shownAmount(amount)}
      error={error}
      disabled={isLocked}
      editable={!isLocked}
      clearable={isClearable}
      keyboardType="number-pad"
      maxLength={LONGEST}
      returnKeyType={next ? 'next' : undefined}
      submitBehavior={next ? 'submit' : undefined}
      action={next}
      onAction={desk.focus}
      onFocus={() => event && track(event)}
      onChangeText={onTyped}
      renderPredicate={
        <KWBText define="text" style={[appStyles.text, styles.unit, !isClearable && styles.room]}>
          {unit}
        </KWBText>
      }
    />
  );
}

interface AmountLook {
  /** What typing changes. Without it the amount only follows from others. */
  field?: TypedAmount;
  title: TextKey | ((view: EditorView) => TextKey);
  placeholder: TextKey;
  isShown: (view: EditorView) => boolean;
  amount: (view: EditorView) => number;
  isLocked?: (view: EditorView) => boolean;
  /** The amount is one for each ticket, not one for all. */
  isEach?: (view: EditorView) => boolean;
  next?: TypedAmount;
  event?: string;
  error?: ErrorField;
}

const unitOf = ({ drafts }: EditorView, isEach: boolean) =>
  isEach && drafts.length > 1 ? `(x${drafts.length}) đ` : 'đ';

/** An amount that is the same for all tickets, or their sum. */
export const amountRow = ({ field, ...look }: AmountLook): Row =>
  memo(function AmountRow() {
    const desk = useDesk();
    const { isVisible, title, ...shown } = useView((view) => {
      const isLocked = field === undefined || Boolean(look.isLocked?.(view));
      return {
        isVisible: look.isShown(view),
        title: typeof look.title === 'string' ? look.title : look.title(view),
        amount: look.amount(view),
        isLocked,
        unit: unitOf(view, look.isEach ? look.isEach(view) : !isLocked),
        error: look.error && view.errors[look.error],
      };
    });
    if (!isVisible) return null;
    return (
      <View ref={look.error && desk.rowOf(look.error)} style={above.amount}>
        <AmountInput
          {...shown}
          name={field ?? look.placeholder}
          label={strings(title)}
          placeholder={strings(look.placeholder)}
          next={look.next}
          event={look.event}
          onTyped={(text) => field && desk.dispatch({ type: 'amountTyped', field, text })}
        />
      </View>
    );
  });

const styles = StyleSheet.create({
  unit: { marginLeft: 5 },
  // As wide as the clear button, so that all amounts end on one line.
  room: { marginRight: 35 },
});
