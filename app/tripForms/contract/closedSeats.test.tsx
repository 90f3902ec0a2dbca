/*
 * Runs a real contract form against two booked seats, with the trip reading and the terms writer
 * mocked, so that the one request observed is the passengers' ticket change. The session user's
 * setting is switched while the form follows the tickets, which closes the other seller's seat
 * under an open form.
 */
import { runInAction } from 'mobx';
import { KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import { SessionStore, TicketStore } from '@/data/stores';
import { templateInfo, ticket, trip } from '@/domain/seats/testing';
import { openContract } from './openContract';
import { nameField, phoneField } from './passengers';

jest.mock('./readAgain', () => ({ readAgain: async () => true }));
jest.mock('./writeTerms', () => ({
  termsWriter: () => ({ countHistory: async () => 0, takeCollected: () => undefined, write: async () => 'saved' }),
}));

const [A1, A2] = ['A1|1|1|1', 'A2|1|1|2'];
const passenger = { customerInfo: '|||Lan|0901234567' };
const charter = { ...trip, templateInfo, date: '2099-05-01', isContract: true, infoStatus: 1, contractRevenue: 0 };
const on = { tripDate: charter.date, ...passenger };

function seeOwnTicketsOnly(isOn: boolean) {
  // Replaced inside an action, so that the autorun started by `follow` runs again on the new
  // setting.
  runInAction(() => void (AppSession.userInfo = { agentId: '7', info: `1|5051|1~${Number(isOn)}|11065|1` }));
}

test('a seat of another seller is starred in a charter and left out of what is sent, also once it has closed', async () => {
  AppSession.userUsername = 'lan';
  const sent = jest.spyOn(KWBOpx, 'putTicket').mockResolvedValue({ ok: true, status: 200, data: {} });
  jest.spyOn(TicketStore, 'reload').mockResolvedValue('loaded');
  seeOwnTicketsOnly(false);
  runInAction(() => {
    SessionStore.assign({ trip: charter });
    TicketStore.assign({
      loaded: true,
      tickets: [ticket('1', A1, 'AD', on), ticket('2', A2, 'AD', { ...on, pickUpUser: 'minh' })],
    });
  });
  const contract = openContract(charter);
  const stop = contract.follow();
  const read = (seat: string) => [contract.form.values[phoneField(seat)], contract.form.values[nameField(seat)]];
  expect(read(A2)).toEqual(['0901234567', 'Lan']);
  seeOwnTicketsOnly(true);
  expect([read(A1), read(A2)]).toEqual([
    ['0901234567', 'Lan'],
    ['**********', '***'],
  ]);
  // Both rows are typed in, but A2 is closed by now and `changedSeats` skips it.
  contract.form.change({ [nameField(A1)]: 'Mai', [nameField(A2)]: 'Mai' });
  expect(await contract.write(() => undefined)).toBe('saved');
  // The array must match in length too: one request with one ticket, so A2 cannot slip in.
  expect(sent.mock.calls.map(([body]) => body)).toMatchObject([{ tickets: [{ id: '1', customer: { name: 'Mai' } }] }]);
  stop();
});
