/*
 * Opens the edit form for the trip held in `SessionStore`, or shows an empty state if there is
 * none. The trip is captured once, while the departures are read through a function and so are
 * current when the user saves.
 */
import { useState } from 'react';
import { DateUtil } from '@/core/dates';
import { strings } from '@/core/texts';
import { SessionStore } from '@/data/stores';
import { InfoStatus, type TripRecord } from '@/domain/records';
import { EmptyState } from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { EditTrip } from './EditTrip';
import { looks } from './looks';
import { TripHeading } from './TripHeading';

/** "07:00 (TC) (HĐ) • Sài Gòn - Đà Lạt • 01/05/2024": extra trips and charters are marked. */
const headingOf = ({ time, infoStatus, isEnhanced, isContract, name, date }: TripRecord) => {
  // Either sign of an extra trip is enough, and both together still add the mark once.
  const extra = infoStatus === InfoStatus.ENHANCED || isEnhanced ? ' (TC)' : '';
  return <TripHeading parts={[time + extra + (isContract ? ' (HĐ)' : ''), name, DateUtil.convertLocal(date)]} />;
};

/** Changes the trip that seats are sold on. */
export default function TripDetail({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'TripDetail'>({ navigation, route });
  // The initializer runs on the first render only, so the form keeps its trip even if the store
  // turns to another one.
  const [trip] = useState(() => SessionStore.trip);
  if (!trip) return <EmptyState text={strings('text_no_departure')} />;
  return (
    <EditTrip
      look={looks.TripDetail}
      param={defaultParam}
      asked={trip}
      departures={() => SessionStore.trips}
      heading={headingOf}
      navigation={navigation}
    />
  );
}
