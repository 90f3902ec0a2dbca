import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import type { View } from 'react-native';
import { capture } from '@/platform/capture';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { KWBControl } from '@/data/control';
import { SessionStore } from '@/data/stores';
import { receiptRows, type TicketPrintSettings } from '@/domain/printouts';
import { tripHeaderOf } from '@/trip/header';
import { EmptyState, KWBContainer, KWBScrollView, type SheetHandle } from '@/ui';
import { renderHeaderBackImage, useScreen, type ScreenProps } from '@/ui/screen';
import { endPrinting } from '../endPrinting';
import { PrintFooter, usePrinting } from '../frame';
import { Printout } from '../paper/Printout';
import { SeatChoice } from '../paper/SeatChoice';
import { useSeats } from '../paper/useSeats';
import { valuesOf } from '../paper/values';

/** Prints receipts for the selected tickets, one for each seat or one for all. */
export default observer(function TicketPrint({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'TicketPrint'>({
    navigation,
    route,
    setOptions: () => navigation.setOptions({ ...tripHeaderOf(SessionStore.trip), headerLeft: renderHeaderBackImage }),
  });
  const receipt = useRef<View>(null);
  const { shown, choice } = useSeats(defaultParam.codes);
  const [printed, setPrinted] = useState<readonly string[]>([]);
  const { seats, seat = '', isGrouped } = shown;

  /** Where tickets print only once, the others would be locked unprinted if the screen closed after the first. */
  function goOn(sheet: SheetHandle) {
    if (!defaultParam.isOnlyOne) return;
    const done = isGrouped ? seats : [...printed, seat];
    const next = seats.findIndex((one) => !done.includes(one));
    if (next < 0) {
      endPrinting(sheet);
      return;
    }
    setPrinted(done);
    sheet.hide(() => choice.onSeat(next));
  }

  const { paper, paperChoice, printButton, chooser } = usePrinting({
    source: 'screen_ticket_print',
    takePage: ({ width }) => capture(receipt, { width }),
    onPrinted: goOn,
  });
  const settings = KWBControl.featureFor<TicketPrintSettings>('featureChangeTicketPrint') ?? {};
  return (
    <KWBContainer>
      <KWBScrollView autoFocus={false}>
        <SeatChoice {...choice} isDone={(one) => printed.includes(one)} />
        {paper && paper.id > 0 && shown.seats.length > 0 && (
          <Printout ref={receipt} rows={receiptRows(valuesOf(shown), settings, AppSession.userInfo.companyId, paper)} />
        )}
        {shown.seats.length > 0 && !paper?.id && <EmptyState text={strings('error_empty_printer')} />}
      </KWBScrollView>
      <PrintFooter>
        {paperChoice}
        {shown.seats.length > 0 && printButton}
      </PrintFooter>
      {chooser}
    </KWBContainer>
  );
});
