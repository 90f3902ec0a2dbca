import { observer } from 'mobx-react-lite';
import { DateUtil } from '@/core/dates';
import { SessionStore } from '@/data/stores';
import type { TripRecord } from '@/domain/records';
import { HeaderLines } from './HeaderLines';

interface TripHeaderTitleProps {
  title: string;
  /** The session trip, unless told otherwise. */
  trip?: TripRecord;
}

/** A screen's title above the trip that the screen acts on. */
export const TripHeaderTitle = observer(function TripHeaderTitle({
  title,
  trip = SessionStore.trip,
}: TripHeaderTitleProps) {
  const { time = '', name = '', date = '' } = trip ?? {};
  return <HeaderLines first={title} second={`${time} | ${name}`} end={`\u00a0| ${DateUtil.convertLocal(date)}`} />;
});

/** The header of a screen that keeps to its trip, whatever the session goes on to. */
export const tripHeaderOf = (trip?: TripRecord) => ({
  headerTitle: ({ children }: { children: string }) => <TripHeaderTitle title={children} trip={trip} />,
});

/** The header of screens that work on the session trip. */
export const tripHeader = tripHeaderOf();
