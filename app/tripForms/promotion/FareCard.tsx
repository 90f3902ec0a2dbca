import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormatUtil } from '@/core/numbers';
import { strings } from '@/core/texts';
import type { SeatFare } from '@/domain/fares';
import { Bold, KWBText, KWBView } from '@/ui';
import { appStyles } from '@/ui/theme';
import { FoldButton } from '../FoldButton';
import { stretchName } from '../discount/FarePreview';
import { PriceLine } from './PriceLine';

const money = (amount: number) => `${FormatUtil.formatNumberShortCurrency(amount)} đ`;

const Prices = ({ prices }: Pick<SeatFare, 'prices'>) =>
  prices.map(({ code, group, fare, original = fare }) => (
    <PriceLine key={code} title={prices.length === 1 ? strings('text_all_seat') : group} before={original} now={fare} />
  ));

/** The lowest and the highest price of a stretch, where they differ. */
export function priceSpan({ prices }: Pick<SeatFare, 'prices'>): string {
  const fares = prices.map(({ fare }) => fare);
  const [lowest, highest] = [Math.min(...fares), Math.max(...fares)];
  return lowest === highest ? money(highest) : `${strings('text_from')} ${money(lowest)} → ${money(highest)}`;
}

const Stretch = observer(function Stretch({ fare }: { fare: SeatFare }) {
  const [isOpen, setOpen] = useState(false);
  const isSingle = fare.prices.length === 1;
  return (
    <View style={styles.stretch}>
      <View style={styles.heading}>
        <KWBText as="heading" style={[appStyles.highlight, styles.name]}>
          {stretchName(fare)}
        </KWBText>
        {!isSingle && <FoldButton isOpen={isOpen} onTurn={setOpen} />}
      </View>
      {isSingle || isOpen ? <Prices prices={fare.prices} /> : <KWBText as="text">{priceSpan(fare)}</KWBText>}
    </View>
  );
});

/** What a passenger pays now, by stretch and kind of seat. */
export const FareCard = ({ fares }: { fares: readonly SeatFare[] }) => (
  <KWBView define="sheet" style={styles.card}>
    <KWBText as="label">{strings('text_title_trip_fare')}</KWBText>
    <KWBText as="subtext">{strings('text_subtitle_trip_fare')}</KWBText>
    {fares.length < 2 && (
      <View style={styles.heading}>
        <Bold as="heading">{strings('text_seat')}</Bold>
        <Bold as="heading">{strings('text_price')}</Bold>
      </View>
    )}
    {fares.length === 0 && <KWBText as="text">{strings('text_empty_trip')}</KWBText>}
    {fares.length === 1 && <Prices prices={fares[0]?.prices ?? []} />}
    {fares.length > 1 &&
      fares.map((fare, index) => (
        <View key={`${fare.from.id} ${fare.to.id}`}>
          {index > 0 && <KWBView define="separator" style={appStyles.separator} />}
          <Stretch fare={fare} />
        </View>
      ))}
  </KWBView>
);

const styles = StyleSheet.create({
  card: { gap: 5 },
  stretch: { paddingVertical: 10, gap: 5 },
  heading: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', gap: 10 },
  name: { flexShrink: 1 },
});
