import type { TripRecord } from '@/domain/records';
import { changedDocument, documentKinds, lineNameValues, newDocument, noBuyer, type DocumentContent } from '.';

const content = (kind: DocumentContent['kind'], itemType?: string): DocumentContent => ({
  kind,
  buyer: { ...noBuyer, buyerName: 'Công ty Mai' },
  passenger: { name: 'Lan', phone: '0903' },
  formNumber: '5/001',
  sellerTaxCode: '0312',
  trip: { baseId: '12', date: '2026-03-10', time: '07:00' },
  companyId: '101',
  templates: [{ code: 'ticket_requested', item_unit: 'Vé', item_type: itemType }],
});

const line = (ticketId: string, amount: number) => ({ ticketId, amount, taxRate: 8 });

test('an e-ticket names the passenger and its price without tax; a change sends that price as a text', () => {
  const made = newDocument(content(documentKinds.eTicket), [line('5', 100_000)]);
  expect(made).toMatchObject({ buyerName: 'Lan', sum: 92_593, total: 100_000, vat: 7_407, signatureId: null });
  expect(made.items).toEqual([
    { amount: 100_000, price: 92_593, quantity: 1, taxRate: 8, ticketId: '5', name: 'Vé', unit: 'Chiếc' },
  ]);
  const changed = changedDocument(content(documentKinds.eTicket), '7', [{ ...line('5', 100_000), id: 1, status: 2 }]);
  expect(changed).toMatchObject({ sum: 92_593, items: [{ id: 1, price: '92593', status: 2, compId: '101' }] });
});

test.each([
  ['by price', 'stage', ['1', '2', '3'], [2, 1, 2]],
  ['by ticket', 'all', ['7', '8', '9'], [1, 2, 3]],
  ['by ticket, in the order of their numbers', 'all', ['99999999999', '5', '8589934592'], [3, 1, 2]],
  ['all together', undefined, ['1', '2', '3'], [1, 1, 1]],
])('the lines of a bill are grouped %s', (_name, itemType, ids, numbers) => {
  const lines = [120_000, 90_000, 120_000].map((amount, index) => line(ids[index] ?? '', amount));
  const bill = newDocument(content(documentKinds.bill, itemType), lines);
  expect(bill).toMatchObject({ buyerName: 'Công ty Mai', templateCode: 'ticket_requested', invoiceType: 2 });
  expect(bill.items.map((item) => 'orderNumber' in item && item.orderNumber)).toEqual(numbers);
});

test('the name of a line knows the stage, the passenger and everything that was paid', () => {
  const rows = [
    {
      Id: 5,
      Fare: 100_000,
      Surcharge: 1_000,
      TransferSurcharge: 2_000,
      ArriveTransferSurcharge: 3_000,
      CouponValue: 10_000,
      FromArea: '1~1|1|A|Sài Gòn',
      ToArea: '1~4|1|D|Đà Lạt',
      ExpiredTime: '2026-03-10T07:30:00',
    },
    { Id: 6 },
  ];
  const trip = { fromArea: '', toArea: '', vehicleInfo: '', license: '51B', fromId: '1', toId: '4' } as TripRecord;
  expect(lineNameValues(rows[0] ?? {}, { rows, trip, areas: [] })).toMatchObject({
    _stageName: 'Sài Gòn - Đà Lạt',
    _totalFare: 101_000,
    _totalFareFormated: '101.000',
    _vehicleNumber: '51B',
    _expiredTime: '07:30 10/03/2026',
    _paymentIds: '5,6',
  });
});
