import { act, fireEvent, screen } from '@testing-library/react-native';
import type { Reply } from '@/core/http';
import { KWBOpx } from '@/core/services';
import { strings } from '@/core/texts';
import { ReasonHandler } from '@/data/database';
import type { ReasonRecord, TicketHistoryEntry } from '@/domain/records';
import { changesIn } from '@/ui/history';
import { openScreen } from '@/ui/screen/openScreen';
import { selectTickets, ticketWith } from '../testing';
import { ticketRows } from './rows';
import { subjectsOf } from './subjects';
import TicketHistory from './TicketHistory';

const reasons = [{ type: 2, name: 'Khách không đến' }] as ReasonRecord[];
const entry = (info: object) => ({ info }) as TicketHistoryEntry;
const changes = (info: object, older?: object) =>
  changesIn(ticketRows(reasons), entry(info), older && entry(older))
    .slice(1)
    .map(({ value }) => value);

const customer = '1|1|0|Lan|0901|||';

test.each([
  ['a new fare', { Fare: 150_000 }, { Fare: 100_000 }, ['150.000 đ']],
  ['an unchanged fare', { Fare: 150_000 }, { Fare: 150_000 }, []],
  ['a fare that fell to nothing', { Fare: 0 }, { Fare: 150_000 }, []],
  ['the first entry', { CustomerInfo: customer, Note: 'x' }, undefined, ['0901', 'Lan', 'x']],
  [
    'another customer record, the phone as it was',
    { CustomerPhone: '0901', CustomerInfo: customer },
    { CustomerPhone: '0901', CustomerInfo: '' },
    ['0901', 'Lan'],
  ],
  ['a stretch', { FromArea: '1<5|1|A|Bến A', ToArea: '1<6|1|B|Bến B' }, {}, ['Bến A -> Bến B']],
  ['a place that the shuttle serves', { PickupInfo: '|12 Nơ Trang Long|0||' }, {}, ['12 Nơ Trang Long']],
  ['a reason that came as text', { CancelType: '2' }, {}, ['Khách không đến']],
  ['how the sale came about', { CreatedType: '2' }, {}, ['Phát sinh']],
])('%s', (_name, info, older, shown) => {
  expect(changes(info, older)).toEqual(shown);
});

test('a cancelled ticket whose seat was sold again is found by its id', () => {
  const [live, gone] = [ticketWith({ id: '1' }), ticketWith({ id: '2', status: 3 })];
  const known = { selected: [live], cancelled: [gone] };
  const idsFor = (asked: object) => subjectsOf(asked, known).map(({ ticketId }) => ticketId);
  expect(idsFor({ ids: ['2'] })).toEqual(['2', '1']);
  expect(idsFor({ codes: ['A01|1|1|1'] })).toEqual(['1']);
  expect(idsFor({ codes: ['B09|1|9|9'] })).toEqual([undefined, '1']);
});

test('a chip shows its own ticket only, whatever comes late, and tells of a failure', async () => {
  const answers = new Map<string, (reply: Reply<{ data: { history: string } }>) => void>();
  jest.spyOn(ReasonHandler, 'getReason').mockReturnValue(reasons);
  jest
    .spyOn(KWBOpx, 'getTicketHistory')
    .mockImplementation(({ id }) => new Promise((resolve) => answers.set(String(id), resolve)));
  const historyOf = (user: string) => `1##1##1##${user}##2024-05-01T08:30:00####{"SeatCode":"A01|1|1|1"}`;
  const answer = (id: string, history: string) =>
    act(async () => answers.get(id)?.({ ok: true, status: 200, data: { data: { history } } }));

  selectTickets({ id: '1' }, { id: '2', seatInfo: 'A02|1|1|2' }, { id: '3', seatInfo: 'A03|1|1|3' });
  await openScreen(TicketHistory);
  await answer('1', historyOf('lan'));
  expect(screen.getByText('08:30:00 | 01/05/2024 | lan')).toBeTruthy();

  fireEvent.press(screen.getByRole('button', { name: 'A02' }));
  expect(screen.queryByText(/lan/)).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'A03' }));
  await answer('2', historyOf('minh'));
  expect(screen.queryByText(/minh/)).toBeNull();
  await act(async () => answers.get('3')?.({ ok: false, kind: 'server', status: 500, code: '', message: '' }));
  expect(screen.getByText(strings('message_alert_request'))).toBeTruthy();
});
