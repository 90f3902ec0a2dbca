import { startBackend, type Backend } from '../server';
import { client, tokenOf } from '../testing/client';

let backend: Backend;
beforeAll(async () => void (backend = await startBackend({ now: '2026-03-10 09:00' })));
afterAll(() => backend.close());

test('a score of about 24 % went before the present one of about 12 %', async () => {
  const call = client(backend.url);
  const token = await tokenOf(call, 'manager.demo');
  const share = async (from: string, to: string) => {
    const ask = async (id: string, filter: string) => {
      const where = { company_id: 101, [filter]: [`${from}T00:00:00+07:00`, `${to}T23:59:59+07:00`] };
      return (await call('GET', `/report/report/${id}/query`, { where }, token)).at('records') as Record<
        string,
        number
      >[];
    };
    const [[bookings], incidents] = await Promise.all([ask('9278', 'filter_18940'), ask('8617', 'filter_14545')]);
    const counted = incidents.filter((one) => /^1651[2-7]$/.test(String(one['JiraIssue.incident_id_1'])));
    expect(counted.length).toBeLessThan(incidents.length);
    const points = counted
      .filter((one) => one['JiraIssue.incident_path_1'])
      .reduce((sum, one) => sum + Math.min(Number(one['JiraIssue.level']), 4), 0);
    return points / Number(bookings?.['Ticket.total_booking']);
  };
  expect(await share('2026-03-01', '2026-03-15')).toBeCloseTo(0.12, 2);
  expect(await share('2026-02-16', '2026-02-28')).toBeCloseTo(0.24, 2);
});
