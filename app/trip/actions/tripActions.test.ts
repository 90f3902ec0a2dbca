import { elapsed } from '@/core/dates';
import { DialogAlertHolder, Toast, type AlertButton } from '@/core/dialogs';
import { Right } from '@/core/rights';
import { KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import { vi } from '@/core/texts/vi';
import { TripStore } from '@/data/stores';
import type { TripRecord } from '@/domain/records';
import { tripActions } from './tripActions';

const trip = {
  id: '5',
  baseId: '12',
  date: '2024-05-01',
  time: '07:00',
  isVirtual: false,
  isCustomerTrip: true,
  closeStatus: 0,
  infoStatus: 1,
  vehicleInfo: '1~5|1|51B-123.45',
  teamInfo: '',
} as TripRecord;

let heard: string[];
let answer: () => void;

/** A screen that only notes what it is asked for. */
const act = tripActions({
  update: () => heard.push('update'),
  complete: () => heard.push('complete'),
  onWritten: () => heard.push('written'),
  track: (action, _, other) => heard.push(['track', action, other].filter(Boolean).join(' ')),
});

const putTrip = jest.spyOn(KWBOpx, 'putTrip');
const fetchTrip = jest.spyOn(TripStore, 'fetchTrip');
const settled = () => new Promise((resolve) => setTimeout(resolve, 20));

/** The day as the service has it by now. */
let bus: string;
jest.spyOn(KWBOpx, 'getRouteAndTrip').mockImplementation(async () => {
  const route = { id: trip.baseId, type: 1, status: 1 };
  const now = { id: trip.id, type: 2, base_id: trip.baseId, date: trip.date, time: trip.time, vehicle_info: bus };
  return { ok: true, status: 200, data: { data: [route, { ...now, is_customer_trip: 1, status_info: 1 }] } };
});

beforeEach(() => {
  heard = [];
  bus = trip.vehicleInfo;
  Toast.setShowFunc((text) => heard.push(text));
  DialogAlertHolder.setDialogAlert({
    alert(_, message, buttons: AlertButton[] = [], { html } = {}) {
      heard.push([message, html].filter(Boolean).join(' '));
      answer = () => buttons.at(-1)?.onPress?.();
    },
    hide: () => undefined,
  });
  putTrip.mockReset().mockImplementation(async (body) => {
    heard.push(JSON.stringify(body).replace(/.*"time":"07:00",/, '{'));
    return { ok: true, status: 200, data: {} };
  });
  fetchTrip.mockReset().mockResolvedValue('loaded');
  AppSession.userInfo = { info: `1|${Right.DEPART_TRIP}|1~1|${Right.CANCEL_TRIP}|1` };
  AppSession.companyInfo = {};
  TripStore.assign({ trips: [trip], readAt: elapsed() });
});

test('a trip departs once it has what the company asks for, and the question is answered', async () => {
  AppSession.companyInfo = { exportConditions: '0111' };
  act('export', trip);
  answer();
  AppSession.companyInfo = { exportConditions: '0100' };
  act('export', trip);
  answer();
  await settled();
  expect(heard).toEqual([
    ...[`${vi.error_empty_trip} tài xế, phụ xe`, 'track export update', 'complete'],
    // The trip is none of today's.
    ...['track export', `07:00 01/05/2024 ${vi.message_alert_export_trip}`, 'track export confirm'],
    ...['{"closed_status":1}', 'written'],
  ]);
});

test('a departure waits for what the company demands, unless the user has gone on to another screen', async () => {
  const press = () => {
    AppSession.appAwaitsCompany = true;
    AppSession.companyInfo = {};
    act('export', trip);
    act('export', trip);
  };
  const learn = () => {
    AppSession.companyInfo = { exportConditions: '0010' };
    AppSession.appAwaitsCompany = false;
    return settled();
  };
  press();
  await learn();
  press();
  AppSession.currentRouteName = 'Menu';
  await learn();
  AppSession.currentRouteName = '';
  const told = [vi.text_refreshing, vi.text_refreshing];
  expect(heard).toEqual([...told, `${vi.error_empty_trip} tài xế`, 'track export update', ...told]);
});

test('a bus that a colleague took off while the question was open does not leave', async () => {
  AppSession.companyInfo = { exportConditions: '0100' };
  act('export', trip);
  bus = '';
  fetchTrip.mockImplementation(async () => {
    TripStore.setTrips([{ ...trip, vehicleInfo: '' }]);
    return 'loaded';
  });
  answer();
  await settled();
  expect(putTrip).not.toHaveBeenCalled();
  expect(heard.slice(-2)).toEqual([`${vi.error_empty_trip} biển số`, 'track export update']);
});

test('what a colleague has ruled out while the question was open is not sent, and the trip is read again', async () => {
  act('export', trip);
  TripStore.setTrips([{ ...trip, infoStatus: 3 }]);
  answer();
  act('cancel', trip);
  await settled();
  expect([putTrip.mock.calls.length, fetchTrip.mock.calls.length]).toEqual([0, 2]);
});

test('the right is asked for at the press, and of two quick ones the first counts', async () => {
  act('import', trip);
  act('cancel', trip);
  act('cancel', trip);
  await settled();
  expect(heard).toEqual([vi.toast_not_permission, 'track cancel', 'track cancel', '{"status_info":3}', 'written']);
});
