import type { World } from '../world';
import { waitingBookings } from '../tickets/online';
import { noticeOfTicket } from './noticeContents';
import { isLive, isPaid, type Ticket } from '../tickets/tickets';
import { departureOf, isSame } from '../trips/trips';

export interface PushSample {
  title: string;
  body: string;
  type: string;
  /** What the notice is about; the client finds it as a text in its data. */
  about: object;
  /** Further fields of the data, as a popup has them. */
  more?: Record<string, string>;
}

/** The place among the bookings that wait: a list has to scroll to it. */
const FIFTH = 4;

/** A ready push of each kind, made from the tickets that today's special trip has. */
export function pushSamples(world: World): Record<string, PushSample> {
  const { today } = world.cases;
  const tickets = world.tickets.filter((ticket) => today && isSame(departureOf(ticket), today) && ticket.code !== '');
  const about = (fits: (ticket: Ticket) => boolean) => {
    const ticket = tickets.find(fits);
    return ticket ? { content: noticeOfTicket(world, ticket) } : {};
  };
  const paid = about(isPaid);
  const booked = about((ticket) => isLive(ticket) && !isPaid(ticket));
  const cancelled = about((ticket) => !isLive(ticket));
  const online = waitingBookings(world)[FIFTH];
  return {
    pay_at_operator: {
      type: 'pay_at_operator',
      title: 'Đặt chỗ mới',
      body: 'Khách vừa đặt chỗ, thanh toán tại nhà xe',
      about: booked,
    },
    payment_successful: {
      type: 'payment_successful',
      title: 'Đã thanh toán',
      body: 'Khách vừa thanh toán vé',
      about: paid,
    },
    online_booking: {
      type: 'payment_successful',
      title: 'Đã thanh toán',
      body: 'Khách vừa thanh toán vé đặt online',
      about: online ? { content: noticeOfTicket(world, online) } : {},
    },
    virtual_account_matching: {
      type: 'virtual_account_matching',
      title: 'Nhận chuyển khoản',
      body: 'Khách chuyển đủ tiền vé',
      about: paid,
    },
    virtual_account_lacking: {
      type: 'virtual_account_lacking',
      title: 'Chuyển thiếu',
      body: 'Khách chuyển thiếu tiền vé',
      about: booked,
    },
    virtual_account_excessing: {
      type: 'virtual_account_excessing',
      title: 'Chuyển dư',
      body: 'Khách chuyển dư tiền vé',
      about: paid,
    },
    auto_cancelled_ticket: {
      type: 'auto_cancelled_ticket',
      title: 'Vé quá hạn',
      body: 'Vé bị hủy do quá hạn thanh toán',
      about: cancelled,
    },
    cancelled_ticket: { type: 'cancelled_ticket', title: 'Vé đã hủy', body: 'Khách vừa hủy vé', about: cancelled },
    login_request: {
      type: 'login_request',
      title: 'Yêu cầu đăng nhập',
      body: 'Có thiết bị mới xin đăng nhập',
      about: {},
    },
    new_feature: {
      type: 'new_feature',
      title: 'Tính năng mới',
      body: 'Thanh toán bằng mã QR',
      about: { link: '/pages/banners/2', content: { title: 'Thanh toán bằng mã QR' } },
    },
    operator_problems_score: {
      type: 'operator_problems_score',
      title: 'Điểm sự cố',
      body: 'Đã có điểm sự cố của kỳ này',
      about: { from: `${world.clock.day().slice(0, 8)}01` },
    },
    boarding: {
      type: 'others',
      title: 'Xe sắp khởi hành',
      body: 'Quét vé của khách lên xe',
      about: {},
      more: { categoryId: '100', buttons: '[{"text":"Quét vé","refId":"Boarding"}]' },
    },
    popup: {
      type: 'others',
      title: 'Bảo trì hệ thống',
      body: 'Hệ thống bảo trì từ 01:00 đến 02:00',
      about: {},
      more: { categoryId: '100', buttons: '[{"text":"Tìm vé","refId":"app_config_search"}]' },
    },
  };
}
