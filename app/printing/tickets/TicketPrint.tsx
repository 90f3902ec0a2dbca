/*
 * Prints receipts for the chosen seats of a trip through the shared seat and paper layout. The
 * seat choice decides what is drawn, the drawn receipt is captured as the page, and a finished
 * print comes back to this screen. Where tickets may print only once, it then records the seats
 * that are done and moves to one that is not, or ends the printing when none is left.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import type { View } from 'react-native';
import { capture } from '@/platform/capture';
import { AppSession } from '@/core/session';
import { KWBControl } from '@/data/control';
import { SessionStore } from '@/data/stores';
import { receiptRows, type TicketPrintSettings } from '@/domain/printouts';
import { tripHeaderOf } from '@/trip/header';
import type { SheetHandle } from '@/ui';
import { renderHeaderBackImage, useScreen, type ScreenProps } from '@/ui/screen';
import { endPrinting } from '../endPrinting';
import { usePrinting } from '../frame';
import { useSeats } from '../paper/useSeats';
import { valuesOf } from '../paper/values';
import { SeatPapers } from './SeatPapers';

/** Prints receipts for the selected tickets, one for each or one for all. */
export default observer(function TicketPrint({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'TicketPrint'>({
    navigation,
    route,
    setOptions: () => navigation.setOptions({ ...tripHeaderOf(SessionStore.trip), headerLeft: renderHeaderBackImage }),
  });
  const receipt = useRef<View>(null);
  const choosing = useSeats(defaultParam.codes);
  const { shown, choice } = choosing;
  // Filled only where tickets print once; elsewhere it stays empty and no seat counts as done. It
  // lasts as long as the screen is mounted.
  const [printed, setPrinted] = useState<readonly string[]>([]);
  const { seats, seat, isGrouped } = shown;

  /** Where tickets print only once, the others would be locked unprinted if the screen closed after the first. */
  function goOn(sheet: SheetHandle) {
    if (!defaultParam.isOnlyOne) return;
    // A grouped receipt covers all seats at once, a single one adds its own seat. With seats A, B
    // and C, A printed before and B just now, done is A and B, and next is 2. The search starts at
    // the front, so a seat that was skipped is found as well.
    const done = isGrouped ? seats.map(({ id }) => id) : [...printed, seat?.id ?? ''];
    const next = seats.findIndex(({ id }) => !done.includes(id));
    if (next < 0) {
      endPrinting(sheet);
      return;
    }
    // Needed before the next print, whose own list is built on this one.
    setPrinted(done);
    sheet.hide(() => choice.onSeat(next));
  }

  const printing = usePrinting({
    source: 'screen_ticket_print',
    takePage: ({ width }) => capture(receipt, { width }),
    onPrinted: goOn,
  });
  const settings = KWBControl.featureFor<TicketPrintSettings>('featureChangeTicketPrint') ?? {};
  return (
    <SeatPapers
      seats={choosing}
      printing={printing}
      isDone={({ id }) => printed.includes(id)}
      paperRef={receipt}
      rowsOn={(paper) => receiptRows(valuesOf(shown), settings, AppSession.userInfo.companyId, paper)}
    />
  );
});
