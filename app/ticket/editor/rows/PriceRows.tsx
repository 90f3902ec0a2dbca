import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { SeatKeyUtil } from '@/domain/seats';
import { KWBText } from '@/ui';
import { MoneyField } from '@/ui/form';
import { track, useDesk, useView } from '../desk';
import { isShown } from '../drafts/context';
import { above, type Row } from './fields';

const Price = memo(function Price({ index }: { index: number }) {
  const desk = useDesk();
  const { id, seat, amount, isLocked } = useView(({ drafts, isPriceLocked }) => ({
    id: drafts[index]?.ticket.id ?? '',
    seat: drafts[index]?.ticket.seatInfo ?? '',
    amount: drafts[index]?.price ?? 0,
    isLocked: isPriceLocked,
  }));
  return (
    <MoneyField
      name={`price ${id}`}
      label={SeatKeyUtil.getCode(seat)}
      placeholder={strings('placeholder_ticket_price')}
      amount={amount}
      isLocked={isLocked}
      onFocus={() => track('focus_input_price')}
      onChangeText={(text) => desk.dispatch({ type: 'priceTyped', id, text })}
    />
  );
});

/** Each ticket has a price of its own. */
export const PriceRows: Row = memo(function PriceRows() {
  const desk = useDesk();
  const { isVisible, count, error } = useView((view) => ({
    isVisible: isShown(view, 'priceConfig'),
    count: view.drafts.length,
    error: view.errors.price,
  }));
  if (!isVisible) return null;
  return (
    <View ref={desk.frame.rowOf('price')} style={styles.prices}>
      {Array.from({ length: count }, (_, index) => (
        <Price key={index} index={index} />
      ))}
      {Boolean(error) && (
        <KWBText as="error" role="alert">
          {error}
        </KWBText>
      )}
    </View>
  );
});

const styles = StyleSheet.create({ prices: { ...above.amount, gap: above.amount.marginTop } });
