/*
 * Puts together the large form of a seat, which `KWBSeat` uses for type `in`. The ticket is turned
 * into a view once, and its ground gives the tones that the rows share. What arrives later, such
 * as the calling status or the customer's counts, is read by small observers further down, so the
 * card itself need not be drawn again for it.
 */
import { StyleSheet, View } from 'react-native';
import { colors, helpers, useScheme } from '@/ui/theme';
import { CallingStatus } from './CallingStatus';
import { Caller, Note, Origin, Passenger, Stretch } from './CardDetails';
import { CardMarks } from './CardMarks';
import { CustomerCounts } from './CustomerCounts';
import { PlaceLine } from './PlaceLine';
import { Quantity } from './Quantity';
import { codeSize, SeatCode } from './SeatCode';
import { tonesOn } from './tones';
import type { KWBSeatProps } from './types';
import { viewOf } from './views';

/** Everything about the ticket on the seat. On a disabled seat the passenger stays unknown. */
export function Card(props: KWBSeatProps) {
  const { seat, ticket, codeStyle, disabled, quantity = 0 } = props;
  const scheme = useScheme();
  // A free seat has no view, which leaves it the code, the quantity and the label.
  const view = ticket && viewOf(ticket, scheme);
  // Without a view the ground is that of the page content in the current scheme, so the tones are
  // defined for a free seat too.
  const ownGround = view?.colours.eSeatStyle.backgroundColor ?? helpers('content', scheme).backgroundColor;
  // A disabled seat is grey whatever its ticket.
  const tones = tonesOn(disabled ? colors.seatDisabledColor : ownGround);
  // Handed to the parts that hold a phone number: a touch that only came near the number counts as
  // a press on the card. On a locked card it is undefined, and such a touch does nothing.
  const pressCard = props.locked ? undefined : () => props.onPress?.(seat, ticket);
  // One switch for what a disabled seat holds back: calling status, place names, invoice and the
  // detail rows need this bundle. Marks, shuttle lines and customer counts hang on the ticket or
  // its view alone and stay.
  const details = ticket && view && !disabled ? { ticket, view, tones } : undefined;
  return (
    <>
      <View style={styles.row}>
        <View style={styles.head}>
          <SeatCode seat={seat} codeStyle={codeStyle} />
          {quantity > 0 && (
            <Quantity
              quantity={quantity}
              side={25}
              hitSlop={8}
              style={styles.quantity}
              textStyle={{ ...codeStyle, ...codeSize(seat) }}
              onPress={() => props.onView?.(seat, ticket)}
            />
          )}
          {details && (
            <CallingStatus ticket={details.ticket} onPress={() => props.onOpenCallingStatus?.(seat, ticket)} />
          )}
        </View>
        {ticket && (
          <PlaceLine
            ticket={ticket}
            end="pickUp"
            place={details?.view.pickUp}
            tones={tones}
            onPressBeside={pressCard}
          />
        )}
      </View>
      <View style={[styles.row, styles.second]}>
        <CardMarks seat={seat} marks={view?.marks} label={props.label} hasInvoice={Boolean(details)} />
        {ticket && (
          <PlaceLine
            ticket={ticket}
            end="dropOff"
            place={details?.view.dropOff}
            tones={tones}
            onPressBeside={pressCard}
          />
        )}
      </View>
      {details && <Stretch {...details} />}
      {details && ticket?.customerInfo && (
        <Passenger
          {...details}
          count={props.count}
          onCall={() => props.onCall?.(seat, ticket)}
          onPressBeside={pressCard}
        />
      )}
      {details && ticket?.callerInfo && <Caller {...details} />}
      {details && <Note {...details} />}
      {view && <CustomerCounts phone={view.phone} tones={tones} />}
      {details && <Origin {...details} />}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', width: '100%', alignItems: 'flex-start' },
  second: { marginTop: 5 },
  head: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  quantity: { marginLeft: 5 },
});
