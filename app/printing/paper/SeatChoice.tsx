import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import type { PrintedSeat } from '@/domain/printouts';
import { SeatKeyUtil } from '@/domain/seats';
import { EmptyState, KWBCheckBox, KWBChip, KWBRollView, KWBText } from '@/ui';
import { LOCKED } from '@/ui/theme';

interface SeatChoiceProps {
  seats: readonly PrintedSeat[];
  /** Seats whose tickets were cancelled or moved away since the screen was opened. */
  gone: readonly string[];
  index: number;
  onSeat: (index: number) => void;
  isGrouped: boolean;
  onGroup: (isGrouped: boolean) => void;
  /** Whose paper came out already, where it may do so only once. */
  isDone?: (seat: PrintedSeat) => boolean;
}

/** Which seat's paper is shown, or one for all of them. */
export function SeatChoice({ seats, gone, index, onSeat, isGrouped, onGroup, isDone = () => false }: SeatChoiceProps) {
  const left = gone.length > 0 && (
    <KWBText as="error" role="alert" style={styles.gone}>
      {`${strings('toast_gone_ticket')}: ${gone.map(SeatKeyUtil.getCode).join(', ')}`}
    </KWBText>
  );
  if (seats.length === 0) return left || <EmptyState text={strings('error_empty_select_seat')} />;
  const title = `${strings('text_grouping')} ${seats.length} ${strings('text_ticket').toLowerCase()}`;
  return (
    <View style={styles.choice}>
      {left}
      {seats.length > 1 && (
        <View style={styles.grouping}>
          <KWBCheckBox
            title={title}
            checked={isGrouped}
            disabled={seats.some(isDone)}
            onPress={() => onGroup(!isGrouped)}
          />
        </View>
      )}
      <KWBRollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.seats}>
        {seats.map((seat, place) => (
          <KWBChip
            key={seat.id}
            title={SeatKeyUtil.getCode(seat.seatInfo)}
            selected={place === index}
            disabled={isDone(seat)}
            style={isDone(seat) && styles.done}
            onPress={() => onSeat(place)}
          />
        ))}
      </KWBRollView>
    </View>
  );
}

const styles = StyleSheet.create({
  choice: { paddingTop: 15, gap: 10 },
  gone: { paddingHorizontal: 15 },
  grouping: { paddingHorizontal: 15 },
  seats: { paddingHorizontal: 15, gap: 10 },
  done: { opacity: LOCKED },
});
