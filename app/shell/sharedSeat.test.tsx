import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import { AppSession } from '@/core/session';
import { SessionStore, TicketStore, TripStore } from '@/data/stores';
import { nothingPicked } from '@/domain/seats';
import { templateInfo, ticket, trip } from '@/domain/seats/testing';
import { useSeats } from '@/printing/paper/useSeats';
import { tap } from '@/seatMap/actions/presses';
import { SeatMapStore } from '@/seatMap/store';
import TicketCancel from '@/ticket/cancel/TicketCancel';
import { Footer } from '@/tripUnit/panel/Footer';
import { tapSeat } from '@/tripUnit/seats';
import { UnitStore } from '@/tripUnit/store';
import { renderLayers } from '@/ui/overlay/renderLayers';
import { openScreen } from '@/ui/screen/openScreen';

const [A1, A2] = ['A1|1|1|1', 'A2|1|1|2'];
const booking = { code: 'V5', customerInfo: '1|0|7|Thảo|0905000111|||||' };
const today = { ...trip, templateInfo };

/** She travels on from where her first ticket ends, and her son has a seat of his own. */
beforeEach(() => {
  AppSession.userInfo = { info: '1|5051|1' };
  SessionStore.assign({ isStageMode: true, isWholeTrip: true, trip: today, refreshing: false });
  TripStore.assign({ target: today });
  SeatMapStore.drop();
  UnitStore.setSelection(nothingPicked);
  TicketStore.assign({
    loaded: true,
    tickets: [ticket('1', A1, 'AB', booking), ticket('2', A1, 'BD', booking), ticket('3', A2, 'AD', booking)],
  });
});

const ids = (tickets: readonly { id: string }[]) => tickets.map(({ id }) => id).join();
const tapOnMap = () => tap({ seatKey: A1, seatType: 'normal' });
const tapInUnit = () => tapSeat(A1);
const untickSecond = () => {
  tapSeat(A1);
  renderLayers(<Footer />);
  act(() => UnitStore.setShown(UnitStore.selection));
  const [, ...others] = screen.getAllByRole('checkbox', { name: 'A1' });
  others.forEach((box) => fireEvent.press(box));
};

test.each<[string, () => void, () => unknown, unknown]>([
  ['one tap on the map picks', tapOnMap, () => ids(TicketStore.selected), '1,2,3'],
  ['one tap in the workspace picks', tapInUnit, () => ids(UnitStore.tickets), '1,2,3'],
  ['without one of them ticked it pays or cancels', untickSecond, () => ids(UnitStore.tickets), '1,3'],
  ['papers are printed for', tapOnMap, () => ids(renderHook(() => useSeats()).result.current.shown.seats), '1,2,3'],
  [
    'those on a seat that was asked for are printed first',
    tapOnMap,
    () => ids(renderHook(() => useSeats([A2, A1])).result.current.shown.seats),
    '3,1,2',
  ],
])('of two tickets on one seat, and a third one, %s', (_, press, made, expected) => {
  press();
  expect(made()).toEqual(expected);
});

test('the form for cancelling names the seat of each ticket', async () => {
  tapOnMap();
  await openScreen(TicketCancel, {}, 'TicketCancel');
  expect(screen.getByText('3 vé: A1, A1, A2')).toBeTruthy();
});
