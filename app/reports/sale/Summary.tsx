/*
 * Shows five figures about the seats of a day in three rows, laid out from a constant list. The
 * component reads nothing itself but gets the load from the page. While that load is reading, each
 * figure is a spinner; after a failure it is the unknown sign, even if older data are still held.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { UNKNOWN } from '@/core/numbers';
import type { SeatSales } from '@/domain/reports';
import { percentOf } from '@/domain/trips';
import { KWBShadow, KWBText, KWBView } from '@/ui';
import type { Loaded } from '@/ui/load';
import { appStyles, fonts, metrics, useColors } from '@/ui/theme';
import type { Answered } from './readSeats';

/**
 * Each inner list is one row. The line above the last row hangs on its index of 2, so a row put in
 * before it needs a change there too.
 */
const rows: readonly (readonly { name: keyof SeatSales; title: string }[])[] = [
  [
    { name: 'total', title: 'Tổng ghế mở bán' },
    { name: 'sold', title: 'Đã bán' },
  ],
  [{ name: 'free', title: 'Ghế trống' }],
  [
    { name: 'booked', title: 'Đặt chỗ' },
    { name: 'paid', title: 'Thanh toán' },
  ],
];

/**
 * Only the sold seats carry a share: 7 of 9 gives "7 (78%)". A share of 0 is left out, so that
 * nothing sold reads as a plain "0".
 */
function figureOf(seats: SeatSales, name: keyof SeatSales): string {
  const share = name === 'sold' ? percentOf(seats.sold, seats.total) : 0;
  return share > 0 ? `${seats.sold} (${share}%)` : String(seats[name]);
}

/** The seats of the whole day. */
export function Summary({ loaded }: { loaded: Loaded<Answered<SeatSales>> }) {
  const { background, link } = useColors();
  // Without the second part, old figures would stay on screen during a reload as if they were
  // current.
  const isReading = loaded.state === 'loading' || loaded.isReloading;
  const seats = loaded.failure ? undefined : loaded.data?.data;
  return (
    <KWBShadow style={[styles.card, { backgroundColor: background }]}>
      {rows.map((boxes, index) => (
        <KWBView key={index} define="divider" style={[styles.row, index === 2 && styles.parts]}>
          {boxes.map(({ name, title }) => (
            <View key={name} style={styles.box}>
              <KWBText as="subtext">{title}</KWBText>
              {isReading ? (
                <ActivityIndicator color={link} style={styles.wait} />
              ) : (
                <KWBText as="text" style={styles.figure}>
                  {seats ? figureOf(seats, name) : UNKNOWN}
                </KWBText>
              )}
            </View>
          ))}
        </KWBView>
      ))}
    </KWBShadow>
  );
}

/**
 * Serves as line height of a figure and as height of its spinner, so the card does not jump when
 * the numbers arrive.
 */
const FIGURE = 34;

const styles = StyleSheet.create({
  card: { padding: 15, gap: 12 },
  row: { flexDirection: 'row', gap: 10 },
  parts: { borderTopWidth: 1, paddingTop: 12 },
  box: { flex: 1 },
  figure: { fontFamily: fonts.bold, fontSize: metrics.xxxLargeText, lineHeight: FIGURE },
  wait: { ...appStyles.row, height: FIGURE },
});
