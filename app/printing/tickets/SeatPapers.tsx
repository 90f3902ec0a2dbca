import { observer } from 'mobx-react-lite';
import type { Ref } from 'react';
import type { View } from 'react-native';
import { strings } from '@/core/texts';
import type { PrintedSeat, Row } from '@/domain/printouts';
import { EmptyState, KWBContainer, KWBScrollView } from '@/ui';
import type { Paper } from '@/ui/printer';
import { PrintFooter, type usePrinting } from '../frame';
import { Printout } from '../paper/Printout';
import { SeatChoice } from '../paper/SeatChoice';
import type { useSeats } from '../paper/useSeats';

interface SeatPapersProps {
  seats: ReturnType<typeof useSeats>;
  printing: ReturnType<typeof usePrinting>;
  /** Whose paper came out already, where it may do so only once. */
  isDone?: (seat: PrintedSeat) => boolean;
  /** The paper as it is drawn, for the printer. */
  paperRef: Ref<View>;
  rowsOn: (paper: Paper) => readonly Row[];
}

/** Prints a paper for each selected ticket, or one for all: above it the choice of seats, below it that of the paper. */
export const SeatPapers = observer(function SeatPapers({ seats, printing, isDone, paperRef, rowsOn }: SeatPapersProps) {
  const { paper, paperChoice, printButton, chooser } = printing;
  const hasSeats = seats.shown.seats.length > 0;
  return (
    <KWBContainer>
      <KWBScrollView autoFocus={false}>
        <SeatChoice {...seats.choice} isDone={isDone} />
        {hasSeats &&
          (paper?.id ? (
            <Printout ref={paperRef} rows={rowsOn(paper)} />
          ) : (
            <EmptyState text={strings('error_empty_printer')} />
          ))}
      </KWBScrollView>
      <PrintFooter>
        {paperChoice}
        {hasSeats && printButton}
      </PrintFooter>
      {chooser}
    </KWBContainer>
  );
});
