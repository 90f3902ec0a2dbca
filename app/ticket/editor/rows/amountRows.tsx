import { memo } from 'react';
import { strings, type TextKey } from '@/core/texts';
import { MoneyField } from '@/ui/form';
import { track, useDesk, useView } from '../desk';
import type { ErrorField, TypedAmount } from '../drafts/reducer';
import type { EditorView } from '../drafts/view';
import { above, type Row } from './fields';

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
      <MoneyField
        {...shown}
        name={field ?? look.error ?? look.placeholder}
        label={strings(title)}
        placeholder={strings(look.placeholder)}
        next={look.next}
        style={above.amount}
        onFocus={() => look.event && track(look.event)}
        onChangeText={(text) => field && desk.dispatch({ type: 'amountTyped', field, text })}
      />
    );
  });
