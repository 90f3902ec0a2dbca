import { act, screen } from '@testing-library/react-native';
import { KWBGate } from '@/core/services';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { events } from '@/data/events';
import { TicketStore } from '@/data/stores';
import { openScreen } from '@/ui/screen/openScreen';
import { selectTickets } from '../testing';
import TicketQRPayment from './TicketQRPayment';

const transfer = '7:ToLvAn:5:Online:1|virtual_account_qr|VIETINBANK|FT123|||200000|2024-05-01T08:30:00Z';
const order = { value: 200_000, merchant_order_id: 'E9' };
const payment = { bank_account_number: '113366', bank_code: 'vietinbank', bank_account_name: 'CONG TY' };
const setOrder = jest.spyOn(KWBGate, 'setOrder');
const code = () => screen.queryByRole('image', { name: strings('text_scan_qr_to_pay') });

beforeEach(() => {
  jest.spyOn(TicketStore, 'fetchTicket').mockResolvedValue('loaded');
  setOrder.mockReset().mockResolvedValue({ ok: true, status: 200, data: { data: { order, payment } } });
  AppSession.userInfo = { companyId: '101' };
});

test('the seller waits until every ticket is paid, on one order', async () => {
  selectTickets({ id: '1' }, { id: '2' }, { id: '3', status: 2 });
  await openScreen(TicketQRPayment);
  expect(setOrder.mock.calls[0]?.[0]).toMatchObject({
    company_id: 101,
    phone: '0901',
    ticket_ids: '1,2',
    value: 200_000,
  });
  expect(code()).toBeTruthy();

  selectTickets({ id: '1', status: 2, paymentInfo: transfer }, { id: '2' });
  expect(screen.getByText('113366')).toBeTruthy();
  selectTickets({ id: '1', status: 2, paymentInfo: transfer }, { id: '2', status: 5 });
  for (const shown of ['200.000 đ', 'E9', 'FT123']) expect(screen.getByText(shown)).toBeTruthy();

  act(() => events.emit('SOCKET_CHANNEL_BOOKING_PUT'));
  expect(TicketStore.fetchTicket).toHaveBeenCalledTimes(1);
  expect(setOrder).toHaveBeenCalledTimes(1);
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
