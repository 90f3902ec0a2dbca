import { officePayment } from '../tickets/payments';
import { BOOKED, CANCELLED, PAID, type Ticket } from '../tickets/tickets';
import type { World } from '../world';
import type { SaleBy, Scene } from './scene';

/** Paid to one of the company's offices, or from the deposit of an agent. */
export function paidTo(world: World, officeId: number, userCharge: string): Partial<Ticket> {
  const office = world.offices.find(({ id }) => id === officeId);
  if (!office) throw new Error(`No office ${officeId}`);
  const paymentInfo = officePayment(office);
  return { status: PAID, paymentType: Number(paymentInfo.split(':')[0]), paymentSource: 1, paymentInfo, userCharge };
}

export const atOffice = ({ world }: Scene) => paidTo(world, 1102, 'seller.demo');

export const byDriver: Partial<Ticket> = { status: BOOKED, paymentType: 4, paymentInfo: '4:Tài xế thu:' };

export const online: Partial<Ticket> = {
  status: PAID,
  paymentType: 7,
  paymentSource: 1,
  paymentInfo: '7:ToLvAn:',
  tolvanPaymentInfo: '7:ToLvAn:',
};

type Booking = [seats: readonly number[], phone: string, name: string, details?: Partial<Ticket>];

/** Sells seats by their numbers from 0 on, a booking a row. */
export function sellBookings(scene: Scene, bookings: readonly Booking[], by?: SaleBy) {
  for (const [seats, phone, name, details] of bookings) {
    const ticket = { ...scene.booking(phone, name), totalTicket: seats.length, ...details };
    for (const seat of seats) scene.sell(seat, ticket, by);
  }
}

/** A family of three, two regulars of whom one has a usual place, and somebody who does not come. */
export function everyday(scene: Scene) {
  const usual = { pickupInfo: 'Cổng chính Bến xe Miền Đông mới||0|30010|', dropOffInfo: 'Chợ Đà Lạt||0||' };
  const cancelled = {
    status: CANCELLED,
    cancelType: '1',
    cancelInfo: 'Khách đổi ngày',
    canceledUser: 'seller.demo',
  };
  sellBookings(scene, [
    [[4, 5, 6], '0908777666', 'Đặng Thanh Trúc'],
    [[10], '0903123456', 'Nguyễn Thị Hồng Nhung', { ...atOffice(scene), ...usual }],
    [[14], '0903123999', 'Trần Văn Lộc'],
    [[12], '0933444555', 'Vũ Diễm Quỳnh', cancelled],
  ]);
}
