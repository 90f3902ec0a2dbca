import { registerRootComponent } from 'expo';
import { runInAction } from 'mobx';
import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { AppSession } from '@/core/session';
import { TicketStore } from '@/data/stores';
import { defaultCallingStatuses } from '@/domain/company';
import type { TripTicket } from '@/domain/records';
import { AllPassengers } from '@/passengers/lists/AllPassengers';
import { StopPassengers } from '@/passengers/lists/StopPassengers';
import { stopLists } from '@/passengers/lists/stops';
import { BookingItem, BookingSkeleton } from '@/passengers/search/BookingItem';
import type { Booking } from '@/passengers/search/find';
import { OverlayHost } from '@/ui/overlay';
import { SearchPage } from '@/ui/search';
import { Phone, redrawn, timed } from './phone';
import { openTrip, reload } from './seats';
import { stillOf } from './still';

const numbers = (count: number) => Array.from({ length: count }, (_, index) => index);
const statuses = [0, 100, 200];

/** A full bus, whose passengers get on at three stops. */
openTrip();
runInAction(() => {
  AppSession.systemConfig = { ...AppSession.systemConfig, callingStatuses: defaultCallingStatuses };
});
const [sold] = TicketStore.tickets;
const tickets = numbers(45).map((index) => ({
  ...sold,
  id: `T${index}`,
  callingStatus: statuses[index % 3],
  note: 'Đón trễ 15 phút',
  seatInfo: `C${String(index + 1).padStart(2, '0')}|1|${Math.floor(index / 5) + 1}|${(index % 5) + 1}`,
  customerInfo: `1|1|${index}|Nguyễn Thị Bảo Châu|09012345${index}||||`,
  pickUpInfo: `Ngã tư số ${index % 3}||0||`,
  dropOffInfo: 'Bến xe Đà Lạt||0||',
})) as TripTicket[];
runInAction(() => Object.assign(TicketStore, { tickets, loaded: true }));

const bookings = numbers(200).map((index) => ({
  id: `T${index}`,
  ids: [`T${index}`],
  parts: [],
  price: 190_000,
  status: 1 + (index % 3),
  busOperatorStatus: 0,
  customerName: 'Nguyễn Thị Bảo Châu',
  customerPhone: `0901234${index}`,
  seatGroup: 'A01|1|1|1',
  code: `V${index}`,
  routeName: 'Sài Gòn - Đà Lạt',
  tripTime: '07:00',
  tripDate: '2099-01-01',
})) as unknown as Booking[];

const ignore = () => undefined;
const [pickUps] = stopLists;

const Found = () => (
  <SearchPage
    keyword="09012"
    placeholder=""
    tip=""
    track={ignore}
    read={() => Promise.resolve({ ok: true, status: 200, data: bookings })}
    renderItem={(booking) => <BookingItem booking={booking} onPress={ignore} />}
    keyOf={({ id }) => id}
    skeleton={<BookingSkeleton />}
  />
);

let still: ReactNode;
type Shown = 'none' | 'all' | 'still' | 'stops' | 'search';
let show: (next: Shown) => void = ignore;

function Page() {
  const [shown, setShown] = useState<Shown>('none');
  show = setShown;
  return (
    <Phone>
      <View testID="page" style={{ flex: 1 }}>
        {shown === 'all' && <AllPassengers />}
        {shown === 'still' && still}
        {shown === 'stops' && pickUps && <StopPassengers list={pickUps} />}
        {shown === 'search' && <Found />}
      </View>
      <OverlayHost />
    </Phone>
  );
}

const page = () => document.querySelector('[data-testid=page]');

/** React hears of a text only when it is written as a browser writes it. */
function type(text: string) {
  const field = document.querySelector('input');
  Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set?.call(field, text);
  field?.dispatchEvent(new Event('input', { bubbles: true }));
}

const bench = {
  show(next: Shown) {
    const time = timed(() => show(next));
    const drawn = page()?.firstElementChild;
    if (next === 'all' && drawn) still ??= stillOf(drawn, 0);
    return time;
  },
  rest: () => 0,
  /** The outcome that the last chip stands for, taken and left in turn. */
  chip: () => timed(() => document.querySelectorAll<HTMLElement>('[aria-selected]')[2]?.click()),
  stop: () => timed(() => document.querySelector<HTMLElement>('[aria-expanded]')?.click()),
  type: (text: string) => timed(() => type(text)),
  rowsOfReload: (isChanged: boolean) => redrawn('[data-testid^=passenger-]', () => reload(isChanged)),
};

export type PassengerBench = typeof bench;

Object.assign(window, { bench });
registerRootComponent(Page);
