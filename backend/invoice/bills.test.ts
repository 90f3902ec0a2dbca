import { startBackend } from '../server';
import { client, tokenOf } from '../testing/client';

test('a bill is made, changed, issued once and can no longer be voided', async () => {
  const backend = await startBackend({ now: '2026-03-10 09:00' });
  try {
    const call = client(backend.url);
    const token = await tokenOf(call, 'manager.demo');
    const ticketId = backend.world.tickets.find(({ tripId }) => tripId === 112)?.id;
    const write = (body: object) => call('POST', '/invoice/v2/invoice', [body], token);
    const made = await write({ sellerTaxCode: '0312345678', items: [{ ticketId, amount: 180_000 }] });
    const id = made.at('data.0.id');
    await write({ id, note: 'Gửi bản giấy', items: [{ ticketId, amount: 190_000 }] });
    const found = await call('GET', '/invoice/v2/invoice/search', { filter: { ticketId: [ticketId] } }, token);
    expect(found.at('data.0')).toMatchObject({ id, note: 'Gửi bản giấy', items: [{ amount: 190_000 }] });
    const issue = () => call('POST', '/invoice/v2/invoice/publish', { filter: { invoice_id: [id] } }, token);
    expect([(await issue()).status, (await issue()).status]).toEqual([200, 400]);
    expect((await write({ id, status: 'invalid', items: [] })).status).toBe(400);
  } finally {
    await backend.close();
  }
});
