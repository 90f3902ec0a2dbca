import { StyleSheet, View } from 'react-native';
import { FormatUtil } from '@/core/numbers';
import { KWBText } from '@/ui';

const money = (amount: number) => `${FormatUtil.formatNumberShortCurrency(amount)} đ`;

interface PriceLineProps {
  title: string;
  before: number;
  now: number;
}

/** The price of some seats; one that has changed stands behind the old one, which is struck through. */
export const PriceLine = ({ title, before, now }: PriceLineProps) => (
  <View style={styles.line}>
    <KWBText as="text" style={styles.title}>
      {title}
    </KWBText>
    <KWBText as="text">
      {now !== before && (
        <>
          <KWBText as="subtext" style={styles.old}>
            {money(before)}
          </KWBText>
          {' → '}
        </>
      )}
      {money(now)}
    </KWBText>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 10, paddingVertical: 8 },
  title: { flexShrink: 1 },
  old: { textDecorationLine: 'line-through' },
});
