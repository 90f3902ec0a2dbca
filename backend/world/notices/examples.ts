import type { World } from '../world';
import type { Clock } from '../clock';

/** The half month before the present one. */
function lastPeriod(clock: Clock) {
  const today = clock.day();
  const month = today.slice(0, 8);
  if (today.slice(8) > '15') return { from: `${month}01`, to: `${month}15` };
  const to = clock.day(-Number(today.slice(8)));
  return { from: `${to.slice(0, 8)}16`, to };
}

/** Contents of the notices that are not about tickets, by type. */
export const exampleContents = ({ clock }: Pick<World, 'clock'>) => ({
  new_feature: {
    title: 'Thanh toán bằng mã QR',
    content: 'Khách quét mã, vé tự cập nhật.',
    link: '/pages/banners/2',
  },
  login_request: { username: 'seller.demo', product: 'Ứng dụng Điều hành Nhà xe' },
  vehicle_maintenance: { plate: '51B-678.90', date: clock.day(5) },
  vehicle_register: { plate: '51B-123.45', date: clock.day(12) },
  customer_review: {
    phone: '0903123456',
    name: 'Nguyễn Thị Hồng Nhung',
    rating: 5,
    trip_time: '07:00',
    trip_name: 'Sài Gòn - Đà Lạt',
    trip_date: clock.day(-1),
  },
  operator_problems_score: {
    ...lastPeriod(clock),
    score: 24.15,
    content: 'Tổng điểm sự cố vượt ngưỡng\nNhà xe bị tạm dừng tham gia chương trình ưu đãi',
  },
});
