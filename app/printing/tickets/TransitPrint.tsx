import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import type { View } from 'react-native';
import { capture } from '@/platform/capture';
import { strings } from '@/core/texts';
import { KWBControl } from '@/data/control';
import { SessionStore } from '@/data/stores';
import { transitSlip, type TransitPrintSettings } from '@/domain/printouts';
import { tripHeaderOf } from '@/trip/header';
import { EmptyState, KWBContainer, KWBScrollView } from '@/ui';
import { renderHeaderBackImage, useScreen, type ScreenProps } from '@/ui/screen';
import { PrintFooter, usePrinting } from '../frame';
import { Printout } from '../paper/Printout';
import { SeatChoice } from '../paper/SeatChoice';
import { useSeats } from '../paper/useSeats';
import { valuesOf } from '../paper/values';

/** Prints slips that tell the shuttle's driver whom to pick up. */
export default observer(function TransitPrint({ navigation, route }: ScreenProps) {
  useScreen<'TransitPrint'>({
    navigation,
    route,
    setOptions: () => navigation.setOptions({ ...tripHeaderOf(SessionStore.trip), headerLeft: renderHeaderBackImage }),
  });
  const slip = useRef<View>(null);
  const { shown, choice } = useSeats();
  const { paper, paperChoice, printButton, chooser } = usePrinting({
    source: 'screen_transit_print',
    takePage: ({ width }) => capture(slip, { width }),
  });
  const settings = KWBControl.featureFor<TransitPrintSettings>('featureChangeTransitPrint') ?? {};
  return (
    <KWBContainer>
      <KWBScrollView autoFocus={false}>
        <SeatChoice {...choice} />
        {paper && paper.id > 0 && shown.seats.length > 0 && (
          <Printout ref={slip} rows={transitSlip(valuesOf(shown), settings)} />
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
