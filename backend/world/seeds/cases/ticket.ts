import { isOfKind } from '../../company/fleet';
import { atOffice, online, paidTo, sellBookings } from '../bookings';
import { cancelledTickets } from '../colours';
import { onDay, type Cases, type Scene } from '../scene';

function cancellations({ sell, booking }: Scene) {
  cancelledTickets.forEach((ticket, seat) => sell(seat, ticket));
  // The first of them sat where somebody else sits now.
  sell(0, booking('0976111222', 'Ngô Minh Quân'));
}

function money(scene: Scene) {
  const byAgent = { ...paidTo(scene.world, 1202, ''), originalAmount: 290_000, collectingAmount: -20_000 };
  sellBookings(scene, [
    [[0, 1], '0967333444', 'Bùi Phương Uyên', { couponCode: 'DALAT50', couponValue: 50_000 }],
    [[2], '0967333555', 'Hồ Công Minh', { cancelFee: 30_000 }],
    [[3], '0967333666', 'Lý Hoàng Yến', byAgent],
    [[4], '0967333777', 'Dương Tấn Phát', online],
  ]);
}

/** The template of the small buses. */
const VAN = 46;

/** Passengers of the shuttle, some with a car already; documents of both kinds; somebody without a seat. */
function services(scene: Scene) {
  const { world, sell, booking } = scene;
  const van = world.vehicles.findLast((bus) => bus.line === 0 && isOfKind(bus, VAN));
  const crews = [
    { vehicleId: van?.id ?? 0, driverId: van?.driverIds[0] ?? 0 },
    { vehicleId: 0, driverId: 0 },
  ];
  crews.forEach((crew, seat) => {
    const place = {
      pickupInfo: '|12 Nơ Trang Long|0||',
      pickupPointArea: 9101,
      dropOffTransferInfo: 'Khách sạn Ngọc Lan',
    };
    const ticket = sell(seat, { ...booking(`096844455${seat}`, 'Đoàn Khánh Linh'), ...place });
    world.transfers.push({ id: world.nextId(), ticketId: ticket.id, isPickup: true, ...crew });
  });
  [false, true].forEach((isIssued, index) => {
    const ticket = sell(4 + index, { ...booking(`096844466${index}`, 'Huỳnh Đức Thịnh'), ...atOffice(scene) });
    const item = {
      id: 1,
      ticketId: ticket.id,
      name: 'Vé',
      unit: 'Chiếc',
      quantity: 1,
      taxRate: 8,
      price: 296_296,
      amount: 320_000,
    };
    const details = { form: '5/001', signatureId: 12, sellerTaxCode: '0312345678', buyerName: 'Huỳnh Đức Thịnh' };
    world.documents.push({
      id: world.nextId(),
      companyId: 101,
      kind: 'eTicket',
      status: 'valid',
      isIssued,
      items: [item],
      details,
    });
  });
  sell('|0|0|0', { ...booking('0968444777', 'Võ Như Ý'), note: 'Chưa xếp ghế' });
}

export const ticketCases: Cases = {
  cancelledTickets: { routeId: 12, when: onDay(1, 5), play: cancellations },
  money: { routeId: 12, when: onDay(1, 6), play: money },
  services: { routeId: 12, when: onDay(1, 7), play: services },
};
