/*
 * Writes a seat's code in the colour of its price group. The colour is looked up while rendering
 * inside an observer, so it changes by itself once the fares are there. `codeSize` is exported
 * because the quantity badge scales its number by the same code.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, type TextStyle } from 'react-native';
import { SeatKeyUtil, type Seat } from '@/domain/seats';
import { KWBText } from '@/ui';
import { colors, fonts, metrics } from '@/ui/theme';
import { codeColour } from './papers';

interface SeatCodeProps {
  seat: Seat;
  codeStyle?: TextStyle;
  /** Whatever its length */
  size?: number;
}

/** Long codes are written smaller. */
export function codeSize({ code }: Seat): TextStyle | undefined {
  // The longest limit is tested first: 13 characters get the smallest step, 7 the next, 4 the
  // third, and up to 3 keep the size of the style.
  if (code.length > 12) return { fontSize: metrics.atomText };
  if (code.length > 6) return { fontSize: metrics.tinyText };
  return code.length > 3 ? { fontSize: metrics.smallText } : undefined;
}

/** The seat's name in the colour of its price group, which is known after the tickets. */
export const SeatCode = observer(function SeatCode({ seat, codeStyle, size }: SeatCodeProps) {
  // Later styles win: a given `size` replaces the one derived from the length, and the group's
  // colour overrides any colour in `codeStyle`.
  return (
    <KWBText
      allowFontScaling={false}
      style={[
        styles.code,
        codeStyle,
        size === undefined ? codeSize(seat) : { fontSize: size },
        { color: codeColour(SeatKeyUtil.getPattern(seat)) },
      ]}
    >
      {seat.code}
    </KWBText>
  );
});

const styles = StyleSheet.create({
  code: {
    paddingVertical: 2,
    paddingHorizontal: 4,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: colors.white,
    fontFamily: fonts.bold,
    fontSize: metrics.mediumText,
    textAlign: 'center',
  },
});
