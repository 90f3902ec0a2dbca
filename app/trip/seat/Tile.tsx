import { StyleSheet, View } from 'react-native';
import { KWBIcon, KWBImage } from '@/ui';
import { Quantity } from './Quantity';
import { codeSize, SeatCode } from './SeatCode';
import type { KWBSeatProps } from './types';

const CONFIRMED = '#4B0082';

type MarksProps = Pick<KWBSeatProps, 'ticket' | 'ico' | 'label'>;

const hasMarks = ({ ticket, ico, label }: MarksProps) =>
  Boolean(label || (ico && ticket && (ticket.isConfirmed || ticket.boardingStatus === 1 || ticket.boardingStatus === 2)));

function Marks({ ticket, ico, label }: MarksProps) {
  const isShown = ico && ticket;
  return (
    <View pointerEvents="none" style={styles.marks}>
      {isShown && ticket.boardingStatus === 1 && <KWBImage source="ic_incar" style={styles.picture} />}
      {isShown && ticket.boardingStatus === 2 && <KWBImage source="ic_outcar" style={styles.picture} />}
      {isShown && ticket.isConfirmed && <KWBIcon name="checkmark-circle" size={18} color={CONFIRMED} />}
      {label}
    </View>
  );
}

/** What a seat shows where there is room for its name and a few marks. */
export function Tile(props: KWBSeatProps) {
  const { seat, ticket, codeStyle, ico, label, quantity = 0 } = props;
  const isMarked = hasMarks(props);
  return (
    <>
      <SeatCode seat={seat} codeStyle={isMarked ? { ...codeStyle, ...styles.lower } : codeStyle} />
      {quantity > 0 && (
        <Quantity
          quantity={quantity}
          side={20}
          style={styles.quantity}
          textStyle={{ ...codeStyle, ...codeSize(seat) }}
          onPress={() => props.onView?.(seat, ticket)}
        />
      )}
      {isMarked && <Marks ticket={ticket} ico={ico} label={label} />}
      {!ico && ticket?.isConfirmed && (
        <View pointerEvents="none" style={styles.corner}>
          <KWBIcon name="checkmark-circle" size={15} color={CONFIRMED} />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  // The marks would cover the name on a small tile.
  lower: { marginTop: 14 },
  marks: { position: 'absolute', top: 5, right: 5, flexDirection: 'row', alignItems: 'center', gap: 2 },
  picture: { width: 15, height: 15 },
  quantity: { position: 'absolute', right: 2, bottom: 2 },
  corner: { position: 'absolute', top: -5, right: -5 },
});
