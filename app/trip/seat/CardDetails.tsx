/*
 * Holds the text rows of the large seat card: journey and fare, passenger, caller, note and
 * origin. Each row is drawn purely from the ticket, its prepared view and the tones that `Card`
 * hands over; no store is read here, so nothing in these rows changes until the card is drawn
 * again. `Card` decides which rows appear at all, while the rows themselves leave out parts whose
 * text is empty.
 */
import { StyleSheet, View } from 'react-native';
import { copyText } from '@/core/system';
import { strings } from '@/core/texts';
import type { TripTicket } from '@/domain/records';
import type { TicketView } from '@/domain/tickets';
import { Dotted, KWBIcon, KWBText } from '@/ui';
import { appStyles, colors, fonts, metrics } from '@/ui/theme';
import { NumberButton } from './NumberButton';
import type { Tones } from './tones';

interface DetailProps {
  ticket: TripTicket;
  view: TicketView;
  tones: Tones;
}

/** Where and when the passenger travels, for how much, under which code. */
export function Stretch({ ticket, view, tones }: DetailProps) {
  // The left column takes the width that the code leaves over, so a long journey text is cut off
  // at one line while the ticket code keeps its room. A journey reads like `A (08:00) - B
  // (12:00)`.
  const { fromCode, fromTime, toCode, toTime, code } = ticket;
  return (
    <View style={styles.row}>
      <View style={styles.wide}>
        <KWBText allowFontScaling={false} numberOfLines={1} style={[styles.small, { color: tones.caption }]}>
          {`${fromCode} (${fromTime}) - ${toCode} (${toTime})`}
        </KWBText>
        <KWBText allowFontScaling={false} style={[appStyles.text, styles.bold, { color: tones.text }]}>
          {`${view.fare} đ`}
        </KWBText>
      </View>
      <KWBText allowFontScaling={false} numberOfLines={1} style={[appStyles.text, styles.bold, { color: tones.text }]}>
        {code}
      </KWBText>
    </View>
  );
}

interface PassengerProps extends DetailProps {
  /**
   * Shown with a `G` behind it: 3 becomes `3G`, and a missing count becomes `0G`.
   */
  count?: number;
  onCall: () => void;
  /** The finger meant the card. */
  onPressBeside?: () => void;
}

/**
 * An empty phone leaves out the button, so there is nothing to call. A touch on the number goes to
 * `onCall`, one that only came near it to `onPressBeside`; `NumberButton` tells them apart.
 * `SIDEWAYS` may be declared further down because it is read only when the component renders,
 * after the module has loaded.
 */
export function Passenger({ view, tones, count = 0, onCall, onPressBeside }: PassengerProps) {
  return (
    <Dotted color={tones.text} style={styles.passenger}>
      <KWBText
        allowFontScaling={false}
        numberOfLines={2}
        style={[appStyles.text, styles.bold, styles.shrink, { color: tones.text }]}
      >
        {view.name}
      </KWBText>
      <KWBText
        allowFontScaling={false}
        style={[appStyles.text, styles.bold, { color: tones.count }]}
      >{`${count}G`}</KWBText>
      {view.phone !== '' && (
        <NumberButton
          accessibilityRole="button"
          accessibilityLabel={view.phone}
          hitSlop={SIDEWAYS}
          style={appStyles.row}
          onPress={onCall}
          onPressBeside={onPressBeside}
        >
          <KWBIcon type="material" name="phone" size={20} color={tones.phone} style={styles.phoneIcon} />
          <KWBText allowFontScaling={false} style={[appStyles.text, styles.bold, { color: tones.phone }]}>
            {view.phone}
          </KWBText>
        </NumberButton>
      )}
    </Dotted>
  );
}

/** Above and below the number lies the card. */
const SIDEWAYS = { left: 8, right: 8 };

/**
 * The caption stands even when the caller's phone is empty; only icon and number are left out
 * then. Unlike the passenger's number, this one is plain text and cannot be pressed.
 */
export function Caller({ view, tones }: DetailProps) {
  return (
    <View style={appStyles.row}>
      <KWBText allowFontScaling={false} style={[appStyles.subtext, { color: tones.caption }]}>
        {`${strings('text_caller')}: `}
      </KWBText>
      {view.callerPhone !== '' && (
        <>
          <KWBIcon type="material" name="phone" size={20} color={tones.caption} style={styles.phoneIcon} />
          <KWBText allowFontScaling={false} style={[appStyles.text, { color: tones.text }]}>
            {view.callerPhone}
          </KWBText>
        </>
      )}
    </View>
  );
}

export function Note({ ticket, view, tones }: DetailProps) {
  // The leading space parts the remark from the note before it: note `A` becomes `A (…)`. The
  // empty string in the other case keeps the sum below a plain text.
  const payer = view.isPaidAtOperator ? ` (${strings('text_pay_at_operator')})` : '';
  // Returning null when there is neither note nor remark saves the row's height; either one alone
  // is enough to show it.
  if (!ticket.note && !payer) return null;
  return (
    <KWBText allowFontScaling={false} numberOfLines={1} style={[styles.small, styles.full, { color: tones.text }]}>
      {ticket.note + payer}
    </KWBText>
  );
}

/** Who sold the ticket and took the money, and where it came from. */
export function Origin({ ticket, view, tones }: DetailProps) {
  const { pickUpUser, userCharge } = ticket;
  // The label is nested inside the text, so label and name run on as one line and are cut off
  // together, though they differ in colour.
  const part = (label: string, user: string) => (
    <KWBText allowFontScaling={false} numberOfLines={1} style={[styles.small, styles.shrink, { color: tones.text }]}>
      <KWBText style={{ color: tones.caption }}>{label}: </KWBText>
      {user}
    </KWBText>
  );
  // The names take the free width, which pushes the source and the copy button to the right edge.
  // The button copies the passenger's phone from the view, and nothing waits for the copying to
  // finish.
  return (
    <View style={[styles.row, styles.bottom]}>
      <Dotted color={tones.caption} style={styles.wide}>
        {pickUpUser !== '' && part('B', pickUpUser)}
        {pickUpUser !== '' && part('P', userCharge)}
      </Dotted>
      {view.source !== '' && (
        <KWBText allowFontScaling={false} style={[appStyles.subtext, styles.source]}>
          {view.source}
        </KWBText>
      )}
      <KWBIcon
        type="material-community"
        name="content-copy"
        size={20}
        color={tones.text}
        containerStyle={styles.copy}
        accessibilityLabel={strings('action_copy')}
        onPress={() => void copyText(view.phone)}
      />
    </View>
  );
}

/**
 * `bottom` has to come after `row` in the style list: its automatic top margin replaces the fixed
 * 5 and pushes the origin row to the foot of a card that is taller than its content. The padding
 * of 5 keeps the distance when no height is left over.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', width: '100%', alignItems: 'flex-start', marginTop: 5 },
  bottom: { alignItems: 'flex-end', marginTop: 'auto', paddingTop: 5 },
  passenger: { width: '100%', marginTop: 5 },
  shrink: { flexShrink: 1 },
  wide: { flex: 1, marginRight: 5 },
  full: { width: '100%' },
  bold: { fontFamily: fonts.bold },
  small: { fontSize: metrics.normalText, fontFamily: fonts.regular },
  phoneIcon: { marginRight: 5 },
  source: {
    paddingVertical: 2,
    paddingHorizontal: 4,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: '#0061C5',
    color: colors.white,
  },
  copy: { marginLeft: 10 },
});
