import { act, renderHook, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { runInAction } from 'mobx';
import { DialogAlertHolder, Toast } from '@/core/dialogs';
import { RootNavigation } from '@/core/navigation';
import { abilitiesOf, appAbility } from '@/core/permissions';
import { KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import { vi } from '@/core/texts/vi';
import { SessionStore, TicketStore, TripStore } from '@/data/stores';
import { openCancelled, passengersOf } from '@/data/tickets';
import { pick } from '@/domain/seats/unitSelection';
import { templateInfo, ticket, trip } from '@/domain/seats/testing';
import { receiptWith } from '@/domain/onlineBookings/testing';
import { receiptActions } from '@/online/actions';
import TripCustomer from '@/passengers/TripCustomer';
import { useListActions } from '@/passengers/lists/useListActions';
import { openEditor } from '@/seatMap/actions/ticketForm';
import { addSeats, goOn, holdPicked } from '@/seatMap/actions/hold';
import { SeatMapStore } from '@/seatMap/store';
import { onTickets } from '@/seatMap/actions/ticketActions';
import { openTripMenuItem, tripMenu } from '@/seatMap/header/tripMenuItems';
import { cancelTickets } from '@/ticket/cancel/cancellation';
import { cancel, save } from '@/ticket/editor/saving';
import { openEditor as openForm } from '@/ticket/editor/openEditor';
import TripPromotion from '@/tripForms/promotion/TripPromotion';
import { StatusRow } from '@/tripUnit/manage/StatusRow';
import { holdTicked } from '@/tripUnit/seats';
import { UnitStore } from '@/tripUnit/store';
import { pressTicket } from '@/tripUnit/ticketActions';
import { renderLayers } from '@/ui/overlay/renderLayers';

const tab = { getDefaultParam: () => ({}) };
const [A1, A2] = ['A1|1|1|1', 'A2|1|1|2'];
const today = { ...trip, templateInfo, isCustomerTrip: true, infoStatus: 1 };
const booked = ticket('1', A1, 'AD', { code: 'X', bookingCode: 'X', customerInfo: '|||Lan|0901234567' });

/** Whatever a door leads to: a screen, something sent, a mode of the map. */
let reached: string[];
let told: string[];

const all = ['5003', '5004', '5006', '5007', '5021', '5024', '5035', '5041', '5045', '5048', '5051', '11079', '11200'];

/** Two rights take something away from whoever has them. */
const allBut = (right: string) => (all.includes(right) ? all.filter((code) => code !== right) : [...all, right]);

function signInWith(rights: readonly string[]) {
  const info = rights.map((code) => `1|${code}|1`).join('~');
  runInAction(() => void (AppSession.userInfo = { agentId: '7', companyId: '1', info }));
  appAbility.update(abilitiesOf(info));
}

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2024, 4, 1, 6) });
  Toast.setShowFunc((text) => told.push(text));
  jest.spyOn(RootNavigation, 'isAvailable').mockReturnValue(true);
  jest.spyOn(RootNavigation, 'canOpen').mockReturnValue(true);
  jest.spyOn(RootNavigation, 'openNamed').mockImplementation((name) => void reached.push(name));
  for (const name of ['setTicket', 'putTicket'] as const) {
    jest.spyOn(KWBOpx, name).mockImplementation(async () => {
      reached.push(name);
      return { ok: true, status: 200, data: {} };
    });
  }
  jest.spyOn(DialogAlertHolder, 'alert').mockImplementation((title) => void reached.push(String(title)));
  jest.spyOn(SessionStore, 'fetchSession').mockImplementation(async () => {
    SessionStore.assign({ trips: [today] });
    return 'loaded';
  });
  jest.spyOn(TicketStore, 'fetchFare').mockResolvedValue('loaded');
  jest.spyOn(TicketStore, 'fetchTicket').mockImplementation(async () => {
    TicketStore.assign({ loaded: true, tickets: [booked] });
    return 'loaded';
  });
  jest.spyOn(TripStore, 'fetchFare').mockResolvedValue('loaded');
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

/** A booking is selected, on the map and in the workspace. */
const selectBooking = () =>
  runInAction(() => {
    SessionStore.assign({ trip: today, date: today.date, refreshing: false, loaded: true });
    SessionStore.assign({ routes: [{ ...today, id: today.baseId }] });
    AppSession.jsConfig = { printTicketPayment: true };
    TripStore.assign({ target: today });
    TicketStore.assign({ loaded: true, tickets: [booked], mode: 'none', target: booked, references: [] });
    UnitStore.setSelection(pick([{ seatKey: A1, ticketId: '1' }]));
    SeatMapStore.setCodes([]);
  });

async function enter(open: () => unknown, rights: readonly string[]) {
  [reached, told] = [[], []];
  selectBooking();
  signInWith(rights);
  await open();
  await act(() => jest.advanceTimersByTimeAsync(500));
  return { told, reached: TicketStore.moving ? [...reached, 'moving'] : reached };
}

type Door = [name: string, right: string, refusal: keyof typeof vi, open: () => unknown];

const fromList = (go: 'edit') => {
  const { result } = renderHook(() => useListActions('screen_eir_all'));
  const [passenger] = passengersOf([booked], SessionStore.trip);
  if (passenger) act(() => result.current.on[go](passenger));
};
const pickFree = () => {
  TicketStore.reset();
  SeatMapStore.setCodes([A2]);
  UnitStore.setSelection(pick([{ seatKey: A2 }]));
};
const online = receiptActions({ openShare: () => undefined, edit: () => undefined });
const { baseId: routeId, date, time } = today;
const receipt = receiptWith({ routeId, date, time, ticketIds: ['1'] });
const terms = { fee: { unit: 'đ', value: 0 }, reason: undefined, note: '' } as never;
const form = (mode: 'pay' | 'detail') =>
  openForm({ mode })?.editor as NonNullable<ReturnType<typeof openForm>>['editor'];

const doors: Door[] = [
  ['see: the menu of the map', '5004', 'error_view_idled_ticket', () => openTripMenuItem(tripMenu[1] as never)],
  ['see: the arrow of the map', '5004', 'error_view_idled_ticket', openEditor],
  ['see: the workspace', '5004', 'error_view_idled_ticket', () => pressTicket('update')],
  ['see: a notice or a search', '5004', 'error_view_idled_ticket', () => openCancelled(() => false)],
  ['see: a row of the lists', '5004', 'error_view_idled_ticket', () => fromList('edit')],
  ['see: an online booking', '5004', 'error_view_idled_ticket', () => online.update(receipt)],
  ["see: somebody else's online booking", '11065', 'toast_not_permission', () => online.update(receipt)],
  ['hold: picked seats', '5003', 'error_idled_ticket', () => (pickFree(), holdPicked())],
  ['hold: the arrow over picked seats', '5003', 'error_idled_ticket', () => (pickFree(), goOn())],
  ['hold: one more seat', '5003', 'error_idled_ticket', () => addSeats([A2])],
  ['hold: the workspace', '5003', 'error_idled_ticket', () => (pickFree(), holdTicked())],
  ['pay: the map', '5024', 'toast_not_permission', () => onTickets.act('pay')],
  ['pay: by transfer', '5024', 'toast_not_permission', () => onTickets.act('payQR')],
  ['pay: before printing', '5024', 'toast_not_permission', () => onTickets.act('printPaid')],
  ['pay: the workspace', '5024', 'toast_not_permission', () => pressTicket('pay')],
  ['pay: the form', '5024', 'toast_not_permission', () => save(form('pay'))],
  ['cancel: the map', '5006', 'error_cancel_idled_booked_ticket', () => onTickets.act('cancel')],
  ['cancel: the workspace', '5006', 'error_cancel_idled_booked_ticket', () => pressTicket('cancel')],
  ['cancel: the form for it', '5006', 'error_cancel_idled_booked_ticket', () => cancelTickets([booked], today, terms)],
  ['cancel: the editor', '5006', 'error_cancel_idled_booked_ticket', () => cancel(form('detail'))],
  ['move: the map', '5007', 'error_move_idled_ticket', () => onTickets.act('move')],
  ["move: somebody else's online booking", '11065', 'toast_not_permission', () => online.trip(receipt)],
  ['move: the workspace', '5007', 'error_move_idled_ticket', () => pressTicket('move')],
];

test.each(doors)('%s', async (_name, right, refusal, open) => {
  expect(await enter(open, allBut(right))).toEqual({ told: [vi[refusal]], reached: [] });
  const entered = await enter(open, all);
  expect(entered.told).not.toContain(vi[refusal]);
  expect(entered.reached).not.toEqual([]);
});

const far = { ...today, date: '2099-05-01' };

test.each<[name: string, right: string, element: ReactElement, drawn: string, instead: string]>([
  ['see: the tab of the workspace', '5004', <TripCustomer />, 'Lan', vi.error_view_idled_ticket],
  ['discount: the next step of a trip', '11200', <StatusRow trip={far} />, vi.button_quick_campaign, 'ON'],
  [
    'discount: the tab of prices',
    '11200',
    <TripPromotion {...tab} />,
    vi.button_new_campaign,
    vi.text_campaign_available,
  ],
])('%s, while it is open', async (_name, right, element, drawn, instead) => {
  selectBooking();
  runInAction(() => {
    TripStore.assign({ target: far, fares: [{}] as never, seatFares: [{ campaigns: [], prices: [] }] as never });
    UnitStore.setIsOnSale(true);
  });
  signInWith(all);
  renderLayers(element);
  expect(await screen.findByText(drawn, { exact: false })).toBeTruthy();
  act(() => signInWith(allBut(right)));
  expect(screen.queryByText(drawn, { exact: false })).toBeNull();
  expect(screen.getByText(instead)).toBeTruthy();
});
