import { act, screen } from '@testing-library/react-native';
import { KWBGate, KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { events } from '@/data/events';
import { openScreen } from '@/ui/screen/openScreen';
import { selectTickets } from '../testing';
import TicketQRPayment from './TicketQRPayment';

const transfer = '7:ToLvAn:5:Online:1|virtual_account_qr|VIETINBANK|FT123|||200000|2024-05-01T08:30:00Z';
const order = { value: 200_000, merchant_order_id: 'E9' };
const payment = { bank_account_number: '113366', bank_code: 'vietinbank', bank_account_name: 'CONG TY' };
const setOrder = jest.spyOn(KWBGate, 'setOrder');
const code = () => screen.queryByRole('image', { name: strings('text_scan_qr_to_pay') });

beforeEach(() => {
  setOrder.mockReset().mockResolvedValue({ ok: true, status: 200, data: { data: { order, payment } } });
  AppSession.userInfo = { companyId: '101' };
});

/** What becomes of the tickets while the passenger pays: the live connection says that there is news. */
async function hear(...tickets: { id: string; [field: string]: unknown }[]) {
  const sent = tickets.map((ticket) => ({ status: 1, fare: 100_000, code: 'V10001', ...ticket }));
  jest.spyOn(KWBOpx, 'getTicket').mockResolvedValue({ ok: true, status: 200, data: { data: { tickets: sent } } });
  await act(async () => events.emit('SOCKET_CHANNEL_BOOKING_PUT'));
}

const asked = () => setOrder.mock.calls.map(([body]) => (body as { ticket_ids: string }).ticket_ids);
const see = (...texts: string[]) => texts.forEach((text) => expect(screen.getByText(text)).toBeTruthy());

test('the seller waits until every ticket is paid', async () => {
  selectTickets({ id: '1' }, { id: '2' }, { id: '3', status: 2 });
  await openScreen(TicketQRPayment);
  expect(setOrder.mock.calls[0]?.[0]).toMatchObject({
    company_id: 101,
    phone: '0901',
    ticket_ids: '1,2',
    value: 200_000,
  });
  expect(code()).toBeTruthy();
  await hear({ id: '1', status: 2, paymentInfo: transfer }, { id: '2', status: 2, paymentInfo: transfer });
  see('200.000 đ', 'E9', 'FT123');
  expect(asked()).toEqual(['1,2']);
});

test('what is paid, cancelled or cheaper by now is asked for no longer', async () => {
  selectTickets({ id: '1' }, { id: '2' }, { id: '3' });
  await openScreen(TicketQRPayment);
  let answer: (reply: Awaited<ReturnType<typeof KWBGate.setOrder>>) => void = () => undefined;
  setOrder.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  await hear({ id: '1', status: 2 }, { id: '2' }, { id: '3' });
  expect(code()).toBeNull();
  await act(async () => answer({ ok: true, status: 200, data: { data: { order: { ...order, value: 7 }, payment } } }));
  see('7 đ');
  expect(code()).toBeTruthy();

  await hear({ id: '1', status: 2 }, { id: '2', status: 3 }, { id: '3' });
  await hear({ id: '1', status: 2 }, { id: '3', discount: 20_000 });
  expect(asked()).toEqual(['1,2,3', '2,3', '3', '3']);
  // The last ticket may be paid in the moment in which a new order is refused: only the first one opens a dialog.
  expect(setOrder.mock.calls.map(([, flags]) => flags?.alertOnError ?? false)).toEqual([true, false, false, false]);
  expect(setOrder.mock.lastCall?.[0]).toMatchObject({ value: 80_000 });
  await hear({ id: '1', status: 2 }, { id: '3', discount: 100_000 });
  see('0 đ');
  expect([code(), asked().length]).toEqual([null, 4]);
  await hear({ id: '1', status: 2 }, { id: '3', status: 2 });
  see(strings('text_scan_qr_paid'));
});

test('one ticket paid at the counter and one cancelled are no payment', async () => {
  selectTickets({ id: '1' }, { id: '2' });
  await openScreen(TicketQRPayment);
  await hear({ id: '1', status: 2 });
  expect([code(), screen.queryByText(strings('text_scan_qr_paid'))]).toEqual([null, null]);
});

test('a transfer has arrived, though a ticket was cancelled in the same moment', async () => {
  selectTickets({ id: '1' }, { id: '2' });
  await openScreen(TicketQRPayment);
  await hear({ id: '1', status: 2, paymentInfo: transfer });
  see(strings('text_scan_qr_paid'), 'FT123');
});

test('nothing is ordered for tickets that are paid', async () => {
  selectTickets({ id: '1', status: 2 });
  await openScreen(TicketQRPayment);
  expect(setOrder).not.toHaveBeenCalled();
  expect(screen.getByText(strings('text_scan_qr_paid'))).toBeTruthy();
  expect(screen.getByText('0 đ')).toBeTruthy();
});

test('an unknown bank shows its account without a code', async () => {
  const elsewhere = { ...payment, bank_code: 'NGANHANGLA' };
  setOrder.mockResolvedValue({ ok: true, status: 200, data: { data: { order, payment: elsewhere } } });
  selectTickets({ id: '1' });
  await openScreen(TicketQRPayment);
  expect(screen.getByText('NGANHANGLA')).toBeTruthy();
  expect([code(), screen.queryByRole('progressbar')]).toEqual([null, null]);
});

test('a failed order says so', async () => {
  setOrder.mockResolvedValue({ ok: false, kind: 'refused', status: 400, code: '', message: 'Không tìm thấy vé' });
  selectTickets({ id: '1' });
  await openScreen(TicketQRPayment);
  expect(screen.getByText('Không tìm thấy vé')).toBeTruthy();
});
