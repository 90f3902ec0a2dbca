import { StyleSheet, View } from 'react-native';
import { BoardingStatus } from '@/domain/records';
import { isEnableBoarded } from '@/domain/tickets';
import { KWBIcon, KWBImage } from '@/ui';
import { Quantity } from './Quantity';
import { codeSize, SeatCode } from './SeatCode';
import type { KWBSeatProps } from './types';

const CONFIRMED = '#4B0082';

type MarksProps = Pick<KWBSeatProps, 'ticket' | 'ico' | 'label' | 'quantity'>;

const hasMarks = ({ ticket, ico, label }: MarksProps) =>
  Boolean(label || (ico && ticket && (ticket.isConfirmed || isEnableBoarded(ticket.boardingStatus))));

function Marks({ ticket, ico, label, quantity }: MarksProps) {
  const isShown = ico && ticket;
  return (
    <View pointerEvents="none" style={[styles.marks, quantity ? styles.besideQuantity : styles.top]}>
      {isShown && ticket.boardingStatus === BoardingStatus.ABOARD && (
        <KWBImage source="ic_incar" style={styles.picture} />
      )}
      {isShown && ticket.boardingStatus === BoardingStatus.GOT_OFF && (
        <KWBImage source="ic_outcar" style={styles.picture} />
      )}
      {isShown && ticket.isConfirmed && <KWBIcon name="checkmark-circle" size={18} color={CONFIRMED} />}
      {label}
    </View>
  );
}

/** The rest of the seat has a press of its own. */
const towardsTheEdge = { top: 2, left: 2, right: 10, bottom: 10 };

/** Lies beside the seat's own button: browsers turn a touch to the innermost button near it. */
export const TileQuantity = ({ seat, ticket, codeStyle, selected, quantity = 0, onView }: KWBSeatProps) => (
  <Quantity
    quantity={quantity}
    side={20}
    hitSlop={towardsTheEdge}
    style={selected ? styles.quantityOfSelected : styles.quantity}
    textStyle={{ ...codeStyle, ...codeSize(seat) }}
    onPress={() => onView?.(seat, ticket)}
  />
);

/** What a seat shows where there is room for its name and a few marks. */
export function Tile(props: KWBSeatProps) {
  const { seat, ticket, codeStyle, ico, label, quantity } = props;
  const isMarked = hasMarks(props);
  const place = quantity ? styles.higher : isMarked && styles.lower;
  return (
    <>
      <SeatCode seat={seat} codeStyle={place ? { ...codeStyle, ...place } : codeStyle} />
      {isMarked && <Marks ticket={ticket} ico={ico} label={label} quantity={quantity} />}
      {!ico && ticket?.isConfirmed && (
        <View pointerEvents="none" style={styles.corner}>
          <KWBIcon name="checkmark-circle" size={15} color={CONFIRMED} />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  // Marks and number would cover the name on a small tile.
  lower: { marginTop: 14 },
  higher: { marginBottom: 16 },
  marks: { position: 'absolute', flexDirection: 'row', alignItems: 'center', gap: 2 },
  top: { top: 5, right: 5 },
  besideQuantity: { bottom: 3, right: 24 },
  picture: { width: 15, height: 15 },
  quantity: { position: 'absolute', right: 2, bottom: 2 },
  // It keeps its place within the wider border.
  quantityOfSelected: { position: 'absolute', right: -1, bottom: -1 },
  corner: { position: 'absolute', top: -5, right: -5 },
});
