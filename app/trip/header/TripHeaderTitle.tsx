import { observer } from 'mobx-react-lite';
import { DateUtil } from '@/core/dates';
import { SessionStore } from '@/data/stores';
import { tripNow } from '@/data/trips';
import type { TripRecord } from '@/domain/records';
import { useFrame } from '@/ui/overlay';
import { HeaderLines } from './HeaderLines';
import { lettersInTwo, routeWithin, WAY_BACK } from './room';

interface TripHeaderTitleProps {
  title: string;
  /** The session trip, unless told otherwise. */
  trip?: TripRecord;
  separator?: string;
}

/** A screen's title above the trip that the screen acts on. */
export const TripHeaderTitle = observer(function TripHeaderTitle({
  title,
  trip = SessionStore.trip,
  separator = ' | ',
}: TripHeaderTitleProps) {
  const { width } = useFrame();
  const { time = '', name = '', date = '' } = (trip && tripNow(trip)) ?? {};
  const lineWith = (route: string) => [time, route, DateUtil.convertLocal(date)].join(separator);
  const room = lettersInTwo(width - WAY_BACK) - lineWith('').length;
  return <HeaderLines first={title} second={lineWith(routeWithin(room, name))} />;
});

/** The header of a screen that keeps to its trip, whatever the session goes on to. */
export const tripHeaderOf = (trip?: TripRecord, separator?: string) => ({
  headerTitle: ({ children }: { children: string }) => (
    <TripHeaderTitle title={children} trip={trip} separator={separator} />
  ),
});

/** The header of screens that work on the session trip. */
export const tripHeader = tripHeaderOf();
