/*
 * Supplies the pieces of a passenger row: contact line, seat tile, call mark and buttons. Each
 * touchable piece takes the passenger and gives the same one back to its handler, so a list can
 * share one set of handlers among its rows. `isMasked` on the passenger turns off calling, the
 * seat and the buttons, but not the call mark.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import type { Passenger } from '@/data/tickets';
import { SeatKeyUtil } from '@/domain/seats';
import { callingStatusOf } from '@/domain/tickets';
import { KWBSeat } from '@/trip/seat';
import { Bold, KWBIcon, KWBText, KWBTouchableOpacity } from '@/ui';
import { appStyles, colors, readableOn, useColors } from '@/ui/theme';
import type { PassengerAction } from './useListActions';

interface PartProps {
  passenger: Passenger;
  /**
   * Left out where a piece is only shown, as for cancelled tickets. `CallMark` and `Action` make
   * it mandatory through `Required`.
   */
  onPress?: PassengerAction;
}

/** Phone and name. A touch calls, where there is a number that the user may see. */
export function Contact({ passenger, onPress }: PartProps) {
  const { grey1 } = useColors();
  const { phone, name, isMasked } = passenger;
  const line = (
    <KWBText as="text" style={styles.shrink}>
      <Bold>{phone}</Bold>
      {` - ${name}`}
    </KWBText>
  );
  // Without a handler there is neither a button nor a call icon, just the text.
  if (!onPress) return line;
  // Both conditions are needed: a masked phone may still be a non-empty text, and a visible one
  // may be empty. The row then stays in place with a grey icon and takes no touch.
  const canCall = !isMasked && phone !== '';
  return (
    <KWBTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={`${phone} - ${name}`}
      aria-disabled={!canCall}
      disabled={!canCall}
      hitSlop={6}
      style={[appStyles.row, styles.contact]}
      onPress={() => onPress(passenger)}
    >
      <KWBIcon name="call" size={16} define="link" color={canCall ? undefined : grey1} />
      {line}
    </KWBTouchableOpacity>
  );
}

/** The seat in the colours of its ticket. */
export function SeatTile({ passenger, onPress }: PartProps) {
  const { ticket, isMasked } = passenger;
  // The length of the code sets the width: "A10" gets a tile of 50, while "A100" with its four
  // characters may grow from 50 up to 100.
  const seat = SeatKeyUtil.getSeat(ticket.seatInfo);
  return (
    <KWBSeat
      type="out"
      seat={seat}
      ticket={ticket}
      style={seat.code.length > 3 ? styles.wideSeat : styles.seat}
      disabled={isMasked}
      locked={!onPress}
      onPress={() => onPress?.(passenger)}
    />
  );
}

/**
 * Keyed by the group of a calling status, not by its id. A group that is not listed here, such as
 * 0, falls back to the dots in `CallMark`.
 */
const marks = new Map([
  [1, 'checkmark'],
  [-1, 'close'],
]);

/** How the last call ended. It can be noted for every passenger, also for one whose number is hidden. */
export const CallMark = observer(function CallMark({ passenger, onPress }: Required<PartProps>) {
  // No entry is a normal case: the mark then shows dots in black on white and is labelled with
  // `text_calling_status_zero`. An entry of group 1 shows a check mark in the colours of its own
  // style, and a colour missing there is filled in from the same defaults.
  const entry = callingStatusOf(passenger.ticket, AppSession.systemConfig.callingStatuses ?? []);
  const { backgroundColor = colors.white, textColor = colors.black } = entry?.style ?? {};
  return (
    <KWBIcon
      name={marks.get(entry?.status ?? 0) ?? 'ellipsis-horizontal'}
      size={18}
      color={readableOn(backgroundColor, textColor)}
      accessibilityLabel={entry?.name ?? strings('text_calling_status_zero')}
      testID="calling-status"
      hitSlop={5}
      containerStyle={[appStyles.round, styles.mark, { backgroundColor }]}
      onPress={() => onPress(passenger)}
    />
  );
});

interface ActionProps extends Required<PartProps> {
  title: string;
}

/** What can be done with a passenger whom the user may see. */
export const Action = ({ title, passenger, onPress }: ActionProps) => (
  <KWBTouchableOpacity
    accessibilityRole="button"
    aria-disabled={passenger.isMasked}
    disabled={passenger.isMasked}
    style={styles.action}
    onPress={() => onPress(passenger)}
  >
    <KWBText as={passenger.isMasked ? 'subtext' : 'label'}>{title}</KWBText>
  </KWBTouchableOpacity>
);

/**
 * Each `Action` has `flex: 1`, so the buttons share the width equally: two take a half each, three
 * a third.
 */
export const Actions = ({ children }: { children: React.ReactNode }) => (
  <View style={[appStyles.row, styles.actions]}>{children}</View>
);

/**
 * `minHeight` keeps a button 44 high even though its text is lower, which leaves enough room for a
 * finger.
 */
const styles = StyleSheet.create({
  // In a browser a name without blanks would keep its width.
  shrink: { flexShrink: 1 },
  contact: { gap: 8 },
  seat: { width: 50, height: 50 },
  wideSeat: { minWidth: 50, maxWidth: 100, height: 50 },
  mark: { borderWidth: 1, borderColor: '#D0D2D3' },
  actions: { justifyContent: 'space-around' },
  action: { flex: 1, alignItems: 'center', justifyContent: 'center', minHeight: 44 },
});
