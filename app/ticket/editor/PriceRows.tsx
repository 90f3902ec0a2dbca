import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { SeatKeyUtil } from '@/domain/seats';
import { KWBText } from '@/ui';
import { appStyles } from '@/ui/theme';
import { AmountInput } from './amountRows';
import { useDesk, useView } from './desk';
import { idOf } from './draft';
import { above, type Row } from './rows';
import { isShown } from './view';

const Price = memo(function Price({ id }: { id: string }) {
  const desk = useDesk();
  const { seat, amount, isLocked } = useView((view) => {
    const draft = view.drafts.find((each) => idOf(each) === id);
    return { seat: draft?.ticket.seatInfo ?? '', amount: draft?.price ?? 0, isLocked: view.isPriceLocked };
  });
  return (
    <AmountInput
      name={`price ${id}`}
      label={SeatKeyUtil.getCode(seat)}
      placeholder={strings('placeholder_ticket_price')}
      amount={amount}
      isLocked={isLocked}
      event="focus_input_price"
      onTyped={(text) => desk.dispatch({ type: 'priceTyped', id, text })}
    />
  );
});

/** Each ticket has a price of its own. */
export const PriceRows: Row = memo(function PriceRows() {
  const desk = useDesk();
  const { isVisible, ids, error } = useView((view) => ({
    isVisible: isShown(view, 'priceConfig'),
    ids: view.drafts.map(idOf).join(),
    error: view.errors.price,
  }));
  if (!isVisible) return null;
  return (
    <View ref={desk.rowOf('price')} style={styles.prices}>
      {ids.split(',').map((id) => (
        <Price key={id} id={id} />
      ))}
      {Boolean(error) && (
        <KWBText define="error" role="alert" style={appStyles.error}>
          {error}
        </KWBText>
      )}
    </View>
  );
});

const styles = StyleSheet.create({ prices: { ...above.amount, gap: above.amount.marginTop } });
