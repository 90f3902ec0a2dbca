import { useCallback, useRef, useState } from 'react';
import { DateUtil } from '@/core/dates';
import { ask } from '@/core/navigation';
import { KWBCache } from '@/core/runtime';
import { onCompanyCleared } from '@/core/session';
import { strings } from '@/core/texts';
import { trackerOf } from '@/core/tracking';
import { busDates, SessionStore } from '@/data/stores';
import { KWBUtil, openCancelled } from '@/data/tickets';
import { openSessionTrip, showOnMap, stopsOf, tellUnreachable } from '@/data/trips';
import { TicketStatus } from '@/domain/records';
import { isSameTrip } from '@/domain/trips';
import { Bold, KWBIcon, KWBText } from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { SearchPage } from '@/ui/search';
import { appStyles } from '@/ui/theme';
import { BookingItem, BookingSkeleton } from './BookingItem';
import { findBookings, type Booking } from './find';
import { searchPeriod } from './period';

const track = trackerOf('screen_search');

// It may be a customer's phone number.
onCompanyCleared(() => {
  KWBCache.keyword = '';
});

/** Goes to a booking: on the seat map of its trip, or among the cancelled tickets. What fails to load has said so itself. */
async function open(booking: Booking) {
  track('click_item');
  const { routeId, tripDate: date, tripTime: time, ids, status } = booking;
  const wanted = { routeId, date, time, stopsOn: stopsOf(booking) };
  const opened = await openSessionTrip(wanted, { showLoading: true, alertOnError: true });
  if (!opened.trip) {
    // Since the search a colleague may have taken the trip to another time, and the booking with it.
    if (opened.reason === 'no_trip' && status !== TicketStatus.CANCELLED) await KWBUtil.toDiagram(booking.code);
    else tellUnreachable(opened);
    return;
  }
  if (status === TicketStatus.CANCELLED) await openCancelled(() => !isSameTrip(SessionStore.trip, opened.trip));
  else showOnMap({ tickets: ids });
}

const renderItem = (booking: Booking) => <BookingItem booking={booking} onPress={(pressed) => void open(pressed)} />;
const keyOf = ({ id }: Booking) => id;

/** Finds the company's bookings by phone number, code or name. */
export default function Search({ navigation, route }: ScreenProps) {
  /** What the page begins with: another screen may bring a keyword while this one lies open below. */
  const [brought, setBrought] = useState({ keyword: KWBCache.keyword, turn: 0 });
  const typed = useRef(KWBCache.keyword);
  const begin = useCallback((keyword: string) => {
    typed.current = keyword;
    KWBCache.keyword = keyword;
    setBrought(({ turn }) => ({ keyword, turn: turn + 1 }));
  }, []);
  const { defaultParam } = useScreen<'Search'>({
    navigation,
    route,
    onFocus: () => KWBCache.keyword !== typed.current && begin(KWBCache.keyword),
  });
  const period = searchPeriod(defaultParam, busDates());

  async function scan() {
    track('click_button_scan');
    const answer = await ask('ScanQRCode');
    if (answer) begin(answer.value);
  }

  return (
    <SearchPage
      key={brought.turn}
      keyword={brought.keyword}
      placeholder={strings('input_search_phone_code_name')}
      tip={strings('text_tip_search')}
      track={track}
      read={(keyword) => findBookings(keyword, period)}
      onKeyword={(keyword) => {
        typed.current = keyword;
        KWBCache.keyword = keyword;
      }}
      renderPredicate={
        <KWBIcon
          name="qr-code-outline"
          size={20}
          accessibilityLabel={strings('action_scan_ticket')}
          containerStyle={[appStyles.action, { width: 32 }]}
          onPress={() => void scan()}
        />
      }
      renderHead={(count) => (
        <KWBText as="subtext" style={{ padding: 15, paddingBottom: 5 }}>
          <Bold>{count}</Bold>
          {` ${strings('text_result_search').toLowerCase()} ${DateUtil.convertLocal(period.from)}`}
        </KWBText>
      )}
      renderItem={renderItem}
      keyOf={keyOf}
      skeleton={<BookingSkeleton />}
    />
  );
}
