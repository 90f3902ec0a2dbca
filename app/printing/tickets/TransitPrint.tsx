/*
 * Prints transit slips for the chosen seats of the session's trip. The seat choice supplies the
 * values, the slip is drawn from them, and the drawn view is captured as the page at the width the
 * printer asks for. Nothing happens here after a print, so the same slip can be printed again.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import type { View } from 'react-native';
import { capture } from '@/platform/capture';
import { KWBControl } from '@/data/control';
import { SessionStore } from '@/data/stores';
import { transitSlip, type TransitPrintSettings } from '@/domain/printouts';
import { tripHeaderOf } from '@/trip/header';
import { renderHeaderBackImage, useScreen, type ScreenProps } from '@/ui/screen';
import { usePrinting } from '../frame';
import { useSeats } from '../paper/useSeats';
import { valuesOf } from '../paper/values';
import { SeatPapers } from './SeatPapers';

/** Prints slips that tell the shuttle's driver whom to pick up. */
export default observer(function TransitPrint({ navigation, route }: ScreenProps) {
  useScreen<'TransitPrint'>({
    navigation,
    route,
    setOptions: () => navigation.setOptions({ ...tripHeaderOf(SessionStore.trip), headerLeft: renderHeaderBackImage }),
  });
  const slip = useRef<View>(null);
  // No codes are handed over, so this screen preselects none by itself.
  const seats = useSeats();
  const printing = usePrinting({
    source: 'screen_transit_print',
    takePage: ({ width }) => capture(slip, { width }),
  });
  // Without the feature the slip is made with empty settings. Its rows do not depend on the paper,
  // unlike those of a receipt.
  const settings = KWBControl.featureFor<TransitPrintSettings>('featureChangeTransitPrint') ?? {};
  return (
    <SeatPapers
      seats={seats}
      printing={printing}
      paperRef={slip}
      rowsOn={() => transitSlip(valuesOf(seats.shown), settings)}
    />
  );
});
