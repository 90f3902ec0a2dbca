import { act, fireEvent, screen } from '@testing-library/react-native';
import { DropdownAlertHolder } from '@/core/dialogs';
import type { Failure } from '@/core/http';
import { KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { ReasonHandler } from '@/data/database';
import { events } from '@/data/events';
import { SessionStore, TicketStore } from '@/data/stores';
import type { ReasonRecord, TripRecord } from '@/domain/records';
import { openScreen } from '@/ui/screen/openScreen';
import { closeDialogs, selectTickets, ticketWith } from '../testing';
import { AMOUNT, feeOf, isAboveFare, PERCENTAGE, typeFee } from './fee';
import TicketCancel from './TicketCancel';

test.each([
  ['an amount at the fare', 50_000, AMOUNT, 50_000, 50_000, false],
  ['an amount above the fare', 50_000, AMOUNT, 50_001, 50_001, true],
  ['a share that arithmetic likes to blur', 50_000, PERCENTAGE, 55, 27_500, false],
  ['a share of a free ticket', 0, PERCENTAGE, 5, 0, false],
])('%s', (_name, fare, unit, value, expected, isAbove) => {
  expect([feeOf({ fare }, { unit, value }), isAboveFare([{ fare }], { unit, value })]).toEqual([expected, isAbove]);
});

test('an amount is typed in thousands, a percentage as it is', () => {
  expect(typeFee('5', { unit: AMOUNT, value: 0 }).value).toBe(5_000);
  expect(typeFee('5', { unit: PERCENTAGE, value: 0 }).value).toBe(5);
});

const reasons = [
  { id: '1', type: 1, name: 'Khách báo hủy' },
  { id: '2', type: 2, name: 'Khách không đến' },
] as ReasonRecord[];

const stale: Failure = { ok: false, kind: 'refused', status: 409, code: '', message: 'Vé đã thay đổi' };
const putTicket = jest.spyOn(KWBOpx, 'putTicket');
const press = () =>
  act(async () => {
    fireEvent.press(screen.getByRole('button', { name: strings('button_cancel_ticket') }));
    await jest.advanceTimersByTimeAsync(400);
  });
const rights = (...codes: string[]) => codes.map((code) => `1|${code}|1`).join('~');

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2024, 4, 1, 7, 5) });
  jest.spyOn(ReasonHandler, 'getReason').mockReturnValue(reasons);
  jest.spyOn(ReasonHandler, 'getReasonByExcludeType').mockReturnValue(reasons);
  jest.spyOn(TicketStore, 'fetchTicket').mockResolvedValue('loaded');
  closeDialogs();
  putTicket.mockReset().mockResolvedValue({ ok: true, status: 200, data: {} });
  AppSession.userUsername = 'lan';
  AppSession.userInfo = { agentId: '7', info: rights('5006', '11095') };
  selectTickets({ id: '1', fare: 200_000 }, { id: '2', fare: 300_000, seatInfo: 'A02|1|1|2', rowVersion: '4' });
});

test('each ticket is cancelled with its own share, in the version that the seller saw', async () => {
  const answers = await openScreen(TicketCancel);
  selectTickets({ id: '1', fare: 200_000, rowVersion: '2' });
  fireEvent.press(screen.getByRole('button', { name: strings('text_select_unit') }));
  fireEvent.press(await screen.findByText('%'));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  fireEvent.changeText(screen.getByLabelText(strings('input_fee_cancel')), '10');
  fireEvent.changeText(screen.getByLabelText(strings('input_note')), 'Khách bận');
  await press();
  const common = {
    cancel_type: '2',
    cancel_info: 'Khách bận',
    canceled_agent_id: '7',
    canceled_user: 'lan',
    canceled_date: '07:05 01-05-2024',
    status: 3,
    trip_alias: 0,
  };
  expect(putTicket.mock.calls.map(([body]) => body)).toEqual([
    {
      tickets: [
        { id: '1', row_version: '1', cancel_fee: 20_000, ...common },
        { id: '2', row_version: '4', cancel_fee: 30_000, ...common },
      ],
    },
  ]);
  expect(answers()).toEqual([true]);
});

test('a form that was opened before the reasons were there has the usual one once they are', async () => {
  jest.spyOn(ReasonHandler, 'getReason').mockReturnValue([]);
  await openScreen(TicketCancel);
  await press();
  expect(putTicket).not.toHaveBeenCalled();
  jest.spyOn(ReasonHandler, 'getReason').mockReturnValue(reasons);
  act(() => events.emit('SYNC_REASON'));
  await press();
  expect(putTicket.mock.calls[0]?.[0]).toMatchObject({ tickets: [{ cancel_type: '2' }, { cancel_type: '2' }] });
});

test('a refused write leaves the form as it is, and the next press cancels the tickets of now', async () => {
  SessionStore.assign({ trip: { baseId: '12', date: '2024-05-01', time: '07:00', closeStatus: 0 } as TripRecord });
  putTicket.mockResolvedValueOnce(stale);
  const answers = await openScreen(TicketCancel);
  fireEvent.changeText(screen.getByLabelText(strings('input_note')), 'Khách bận');
  const warn = jest.spyOn(DropdownAlertHolder, 'alertWithType').mockImplementation(() => undefined);
  AppSession.userInfo = { agentId: '7', info: rights('5006', '11080') };
  // A colleague has cancelled the first one, moved the other and taken its money.
  act(() =>
    TicketStore.assign({ tickets: [ticketWith({ id: '2', seatInfo: 'A09|1|1|2', rowVersion: '5', status: 2 })] }),
  );
  await press();
  expect(screen.getByDisplayValue('Khách bận')).toBeTruthy();
  expect(screen.getByText('1 vé: A09')).toBeTruthy();
  expect(warn).toHaveBeenCalledTimes(1);
  expect(answers()).toEqual([]);
  await press();
  expect(putTicket.mock.calls[1]?.[0]).toMatchObject({ tickets: [{ id: '2', row_version: '5' }] });
  expect(answers()).toEqual([true]);
});

test('a held seat that a colleague has sold meanwhile is not cancelled by the next press', async () => {
  SessionStore.assign({ trip: { baseId: '12', date: '2024-05-01', time: '07:00', closeStatus: 0 } as TripRecord });
  selectTickets({ id: '1', code: '' });
  putTicket.mockResolvedValueOnce(stale);
  await openScreen(TicketCancel);
  act(() => TicketStore.assign({ tickets: [ticketWith({ id: '1', code: 'V1', rowVersion: '2' })] }));
  await press();
  expect(screen.queryByRole('button', { name: strings('button_cancel_ticket') })).toBeNull();
});

test.each([
  ['a fee above one of the fares', '11095', '205000', 'error_valid_fee_cancel'],
  ['a fee without the right to take one', '', '5000', undefined],
] as const)('%s sends nothing', async (_name, right, fee, error) => {
  AppSession.userInfo = { info: rights('5006', right) };
  await openScreen(TicketCancel);
  fireEvent.changeText(screen.getByLabelText(strings('input_fee_cancel')), fee);
  await press();
  expect(putTicket).not.toHaveBeenCalled();
  expect(screen.queryByText(strings('error_valid_fee_cancel')) !== null).toBe(error !== undefined);
});
