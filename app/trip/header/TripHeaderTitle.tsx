import { observer } from 'mobx-react-lite';
import { DateUtil } from '@/core/dates';
import { SessionStore } from '@/data/stores';
import { HeaderLines } from './HeaderLines';

/** A screen's title above the trip that the screen acts on. */
export const TripHeaderTitle = observer(function TripHeaderTitle({ title }: { title: string }) {
  const { time = '', name = '', date = '' } = SessionStore.trip ?? {};
  return <HeaderLines first={title} second={[time, name, DateUtil.convertLocal(date)].join(' | ')} />;
});

/** The header of screens that work on the session trip. */
export const tripHeader = {
  headerTitle: ({ children }: { children: string }) => <TripHeaderTitle title={children} />,
};
