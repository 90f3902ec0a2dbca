/*
 * Builds online bookings and their tickets for tests. Both builders lay the given fields over
 * complete defaults one level deep, so a nested value such as the pick-up place is replaced whole,
 * and nothing is derived anew.
 */
import type { OnlineReceipt, ReceiptTicket } from '@/domain/records';

export const receiptTicket = (id: string, code: string, fare = 250_000, rest: Partial<ReceiptTicket> = {}) => ({
  ...{ id, seat: `${code}|1|1|1`, fare, surcharge: 0, discount: 0 },
  ...rest,
});

/**
 * These fields agree with one another: two seat codes, two ticket ids, two tickets of 250,000 and
 * a price of 500,000. A test that replaces the tickets has to pass matching codes, count and price
 * itself.
 */
const blank: OnlineReceipt = {
  id: '1',
  code: 'HL1',
  ticketCode: 'V1',
  status: 1,
  isConfirmed: false,
  routeId: '12',
  routeName: 'Sài Gòn - Đà Lạt',
  tripCode: 'T1',
  date: '2024-03-05',
  time: '20:30',
  fromId: '1',
  toId: '4',
  pickUp: { time: '20:15', name: 'Bến xe Miền Đông', transfer: '' },
  dropOff: { time: '04:00', name: 'Bến xe Đà Lạt', transfer: '' },
  phone: '0903123456',
  name: 'Lê An',
  email: '',
  isUncalled: false,
  note: '',
  hasOpenSeats: false,
  seatCodes: ['A1', 'A2'],
  seatCount: 2,
  ticketIds: ['11', '12'],
  tickets: [receiptTicket('11', 'A1'), receiptTicket('12', 'A2')],
  cancelled: [],
  price: 500_000,
  operatorPaymentInfo: '',
  paymentInfo: '',
  isCharged: false,
  isDeposit: false,
  collectingAmount: 0,
  collectingInfo: '',
  surcharge: 0,
  surchargeUser: '',
  ticketSource: 200,
  createdAt: 0,
  expiredTime: '',
  operatorNote: '',
  partnerCode: '',
  updatedBy: '',
  updatedAt: '',
};

/** An online booking for tests: two seats that wait, unless its fields say otherwise. */
export const receiptWith = (fields: Partial<OnlineReceipt>): OnlineReceipt => ({ ...blank, ...fields });
