/*
 * Builds users and tickets for tests from a few overrides: a user starts with no rights but every
 * ability, a ticket with shared defaults that the given fields replace.
 */
import type { TicketRecord } from '@/domain/records';
import type { TicketAbility, TicketUser } from './access';

/** A user for tests: every ability but the ones named, and only the rights named. */
export const userWith = (rights: readonly string[], without: readonly TicketAbility[] = []): TicketUser => ({
  userName: 'lan',
  info: { agentId: '7', agentType: 1, agentCode: 'VP1' },
  isGranted: (code) => rights.includes(code),
  can: (ability) => !without.includes(ability),
});

const blank = {
  status: 1,
  code: '',
  bookingCode: '',
  rowVersion: '4',
  routeId: '12',
  tripDate: '2024-05-01',
  tripTime: '07:00',
  fromArea: '1~1|1|A|A',
  toArea: '1~4|1|D|D',
  seatInfo: 'A1|1|1|1',
  customerInfo: '',
  paymentInfo: '',
  tolvanPaymentInfo: '',
  pickUpUser: 'lan',
  agentId: '7',
  couponCode: '',
  couponValue: 0,
  cancelFee: 0,
  fare: 100_000,
  depositAmount: 0,
  boardingStatus: 0,
  printStatus: 1,
  numOfPrint: 0,
};

/**
 * The cast hides that `blank` lacks fields such as `discount` and `eatingFare`: unless passed they
 * are undefined, and sums with them give NaN.
 */
export const ticketWith = (fields: Partial<TicketRecord>): TicketRecord =>
  ({ ...blank, ...fields }) as TicketRecord;
