/*
 * Draws the inside of a ticket as a column of rows: seat and pick-up, marks and drop-off, stretch
 * with price and code, customer, caller, notes, and a bottom line for who booked and the source.
 * Texts come partly from the raw ticket and partly from the prepared view, while the company's
 * display config decides for most elements whether they appear. Most texts go through one
 * single-line text component, and two helpers shorten long names and shrink long stretches before
 * they reach it. Presses beside a number are handed back to the owner through a callback.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KWBHandler } from '@/core/system';
import { UIConfigStore } from '@/data/stores';
import type { TripTicket } from '@/domain/records';
import type { Seat } from '@/domain/seats';
import { displayedMarks, isDisplayed, type TicketElement, type TicketView } from '@/domain/tickets';
import { CardMarks } from '@/trip/seat/CardMarks';
import { CustomerCounts } from '@/trip/seat/CustomerCounts';
import { NumberButton } from '@/trip/seat/NumberButton';
import { PlaceLine } from '@/trip/seat/PlaceLine';
import { SeatCode } from '@/trip/seat/SeatCode';
import type { Tones } from '@/trip/seat/tones';
import { KWBIcon, KWBText } from '@/ui';
import { fonts, metrics } from '@/ui/theme';

interface TicketFaceProps {
  seat: Seat;
  ticket: TripTicket;
  /**
   * Holds the texts already prepared for display, such as fare, phone and places. They are
   * compared as strings below, so a free ticket has to arrive as exactly '0' for its price to be
   * left out.
   */
  view: TicketView;
  tones: Tones;
  /** How large its seat is named */
  codeSize?: number;
  /** Tickets of the same booking */
  count: number;
  /** Also says that a ticket costs nothing. */
  showsFree?: boolean;
  /** The finger came near a number, but meant the seat. */
  onPressBeside?: () => void;
}

interface LineProps {
  color: string;
  /**
   * Applied after the base text style and the color, so what is given here wins over both.
   */
  style?: object;
  children: ReactNode;
}

/**
 * One line without font scaling keeps each row at a predictable height, however long the text or
 * large the system font; what does not fit is cut off with an ellipsis.
 */
const Line = ({ color, style, children }: LineProps) => (
  <KWBText allowFontScaling={false} numberOfLines={1} style={[styles.text, { color }, style]}>
    {children}
  </KWBText>
);

/**
 * The limit is two above the kept end, which makes room for the two dots. A name of 37 characters
 * stays whole, while one of 38 becomes '..' and its last 35, again 37 in all.
 */
const LONGEST_NAME = 37;
const NAME_END = 35;

/** Of a long name its end tells people apart. */
const shortName = (name: string) => (name.length > LONGEST_NAME ? `..${name.slice(-NAME_END)}` : name);

/** Long stretches are written smaller, so that the price beside them stays whole. */
function stageSize(stage: string, { length }: string) {
  // Each pair is a length limit and the text size used below it. The order matters, since the
  // first match is taken: limits must rise while sizes fall.
  const sizes = [
    [11, metrics.smallText],
    [17, metrics.tinyText],
    [21, metrics.atomText],
  ] as const;
  // The serial's length is taken off each limit, and the comparison is strict. A stage of 7
  // characters with a serial of 3 gives 7 < 8 and the first size; with a serial of 4 it gives 7 <
  // 7, which fails, so 7 < 13 picks the second. A stage of 18 with a serial of 3 fails even 18 <
  // 18 and gets the smallest.
  return sizes.find(([most]) => stage.length < most - length)?.[1] ?? metrics.electronText;
}

/** All that the company wants to see of a ticket, on its seat as on its card. */
export const TicketFace = observer(function TicketFace(props: TicketFaceProps) {
  const { seat, ticket, view, tones, codeSize, count, showsFree = false, onPressBeside } = props;
  // Read while drawing, inside the observer, so that a change to an observable config redraws the
  // face. Moving this read out of the component would lose that.
  const { dataConfig } = UIConfigStore;
  const shows = (element: TicketElement) => isDisplayed(dataConfig, element);
  const { fromCode, toCode, code, note, extras, serial } = ticket;
  // With both codes empty this is still ' - ', which is why the row below tests the codes
  // themselves and not this text.
  const stage = `${fromCode} - ${toCode}`;
  const { name, phone, callerPhone, bookedBy } = view;
  // A single ticket gets no group mark. The mark sits in the customer row, so it also needs that
  // row to be drawn, which takes a name or a displayed phone.
  const isGroup = shows('SeatCount') && count > 1;
  const hasPhone = shows('SeatCount') && shows('Phone') && phone !== '';
  // A fragment, so the rows become direct children of whatever holds the face, and that parent
  // sets their height and padding. Both place lines are drawn even when their place is switched
  // off; they then get undefined as place but still receive the ticket and which end they stand
  // for.
  return (
    <>
      <View style={styles.row}>
        {shows('SeatCode') && <SeatCode seat={seat} size={codeSize} />}
        <PlaceLine
          ticket={ticket}
          end="pickUp"
          place={shows('PickUp') ? view.pickUp : undefined}
          tones={tones}
          onPressBeside={onPressBeside}
        />
      </View>
      <View style={styles.row}>
        <CardMarks seat={seat} marks={displayedMarks(view.marks, dataConfig)} hasInvoice />
        <PlaceLine
          ticket={ticket}
          end="dropOff"
          place={shows('DropOff') ? view.dropOff : undefined}
          tones={tones}
          onPressBeside={onPressBeside}
        />
      </View>
      <View style={styles.wrap}>
        {shows('StageCode') && (fromCode !== '' || toCode !== '') && (
          <Line color={tones.caption} style={[styles.shrink, { fontSize: stageSize(stage, serial) }]}>
            {`${stage} ·`}
          </Line>
        )}
        {shows('Price') && (showsFree || view.fare !== '0') && (
          <Line color={tones.text} style={styles.bold}>{`${view.fare} đ`}</Line>
        )}
        {shows('TicketCode') && (
          <Line color={tones.text} style={styles.ticketCode}>
            {code}
          </Line>
        )}
      </View>
      {shows('Customer') && (name !== '' || hasPhone) && (
        <View style={styles.wrap}>
          <Line color={tones.text} style={styles.name}>
            {shortName(name)}
          </Line>
          {isGroup && <Line color={tones.count} style={styles.bold}>{`${count}G`}</Line>}
          {hasPhone && (
            <NumberButton
              accessibilityRole="button"
              accessibilityLabel={phone}
              style={styles.phone}
              onPress={() => void KWBHandler.dial(phone)}
              onPressBeside={onPressBeside}
            >
              <KWBIcon type="material" name="phone" size={15} color={tones.phone} />
              <Line color={tones.phone} style={styles.bold}>
                {phone}
              </Line>
            </NumberButton>
          )}
        </View>
      )}
      {shows('CallerPhone') && callerPhone !== '' && <Line color={tones.text}>{`N.đặt: ${callerPhone}`}</Line>}
      {shows('TicketNote') && note !== '' && (
        <Line color={tones.text} style={styles.note}>
          {note}
        </Line>
      )}
      {shows('TicketSNote') && extras !== '' && (
        <Line color={tones.text} style={styles.note}>
          {extras}
        </Line>
      )}
      {shows('CustomerBookingHistory') && <CustomerCounts phone={phone} tones={tones} />}
      <View style={[styles.row, styles.bottom]}>
        <Line color={tones.text} style={styles.shrink}>
          {bookedBy !== '' && `B: ${bookedBy}`}
        </Line>
        {view.source !== '' && (
          <Line color={tones.source} style={[styles.source, { backgroundColor: tones.sourceGround }]}>
            {view.source}
          </Line>
        )}
      </View>
    </>
  );
});

/**
 * The automatic margins do the placing: the one on the ticket code pushes it to the right end of
 * its row, and the one on the bottom row pushes that row down when the parent has height to spare.
 * Stretch and booker may shrink, while the source takes at most half the width.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', width: '100%', gap: 4 },
  wrap: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', width: '100%', columnGap: 6 },
  bottom: { alignItems: 'center', justifyContent: 'space-between', marginTop: 'auto' },
  text: { fontFamily: fonts.regular, fontSize: metrics.normalText },
  bold: { fontFamily: fonts.bold },
  name: { maxWidth: '100%', fontFamily: fonts.bold },
  note: { fontStyle: 'italic' },
  shrink: { flexShrink: 1 },
  ticketCode: { marginLeft: 'auto', fontSize: metrics.smallText },
  phone: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  source: { maxWidth: '50%', paddingHorizontal: 4, borderRadius: 4, overflow: 'hidden' },
});
