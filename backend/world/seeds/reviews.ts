import { chance, type Chance } from '../chance';
import { addDays } from '../clock';
import { HOANG_LAN, MIEN_DOI } from '../company/companies';
import { personName } from '../people/names';
import { holderNamed } from '../people/users';
import { criteria, type Reply, type Review } from '../reviews/reviews';
import type { World } from '../world';

const COUNT = 40;

const comments: Record<number, readonly [string, ...string[]]> = {
  5: [
    'Xe sạch, tài xế chạy êm, đến nơi sớm hơn 10 phút.',
    'Nhân viên gọi điện xác nhận chỗ đón rất nhẹ nhàng. Sẽ đi lại!',
    '',
    'Ghế nằm êm, có chăn và nước. Cả nhà tôi đều hài lòng, đặc biệt là hai bé ngủ một mạch tới nơi. Cảm ơn bác tài đã dừng nghỉ đúng giờ như đã hẹn.',
  ],
  4: ['Xe đi đúng giờ, chỉ hơi lạnh.', 'Ổn so với giá vé, wifi lúc có lúc không.', ''],
  3: ['Xe trễ 20 phút nhưng có báo trước.', 'Chỗ để hành lý chật.'],
  2: ['Đón trễ gần một tiếng, gọi tổng đài nhiều lần mới nghe máy.', 'Xe bắt thêm khách dọc đường.'],
  1: ['Tài xế hút thuốc trên xe, nhắc cũng không dừng.'],
};

const answers = [
  'Cảm ơn anh/chị đã tin tưởng nhà xe. Hẹn gặp lại anh/chị ở chuyến sau!',
  'Nhà xe xin lỗi vì sự bất tiện này và đã nhắc nhở tài xế của chuyến.',
] as const;

const photos = ['/pages/photos/seats.png', '/pages/photos/bus.png', '/pages/photos/window.png'] as const;

const stars = (by: Chance) => by.pick([5, 5, 5, 5, 5, 5, 5, 5, 4, 4, 4, 4, 3, 2]);

/** Reviews that show something special, by how many of the newest stand before them. */
const special: Readonly<Record<number, Partial<Review>>> = {
  11: {
    name: '<b>Đào</b> <img src=x onerror=alert(1)>',
    comment: '<script>alert(1)</script> Xe <i>sạch</i> & <a href="javascript:alert(1)">rẻ</a>',
  },
  14: { comment: `Quá ${'u'.repeat(300)} tệ`, stars: 1 },
  17: { images: ['javascript:alert(1)', 'khong-phai-hinh', photos[1]] },
  20: { vehicleId: 0, driverIds: [] },
  23: { name: '', avatar: '', scores: {}, comment: '' },
};

interface Reviewed {
  company: number;
  seed: number;
  /** What the booking codes begin with. */
  prefix: string;
  /** Who answers the passengers. */
  manager: string;
  odd: typeof special;
}

const reviewed: readonly Reviewed[] = [
  { company: HOANG_LAN, seed: 41, prefix: 'HL', manager: 'manager.demo', odd: special },
  { company: MIEN_DOI, seed: 202, prefix: 'MD', manager: 'admin.kwb', odd: {} },
];

/** What passengers wrote about a company in the last six months. The newest ones wait for an answer. */
function reviewsOf(world: World, { company, seed, prefix, manager, odd }: Reviewed): Review[] {
  const by = chance(seed);
  const ofCompany = <Item extends { companyId: number }>(items: readonly Item[]) =>
    items.filter(({ companyId }) => companyId === company);
  const routes = ofCompany(world.routes).slice(0, 6);
  const vehicles = ofCompany(world.vehicles)
    .filter(({ driverIds }) => driverIds.length > 0)
    .slice(0, 12);
  const writer = holderNamed(world, manager)?.name ?? '';

  const write = (index: number): Review[] => {
    const route = routes[by.below(routes.length)];
    const vehicle = vehicles[by.below(vehicles.length)];
    if (!route || !vehicle) return [];
    // Two a day at first, then fewer and fewer, back to six months ago.
    const day = world.clock.day(-Math.ceil((index / COUNT) ** 1.6 * 180) - 1);
    const given = odd[index]?.stars ?? stars(by);
    const isAnswered = index > 5 && by.happens(0.6);
    const reply = (content: string, days: number): Reply => ({
      id: world.nextId(),
      author: writer,
      at: `${addDays(day, days)} 09:15`,
      content,
    });
    const scores = Object.keys(criteria).map((name) => [name, Math.min(5, Math.max(1, given + by.below(3) - 1))]);
    const review = {
      id: world.nextId(),
      companyId: company,
      name: personName(by),
      avatar: '',
      bookingCode: `${prefix}${700_100 + index}`,
      routeId: route.id,
      tripName: route.name,
      date: addDays(day, -1),
      time: route.times[by.below(route.times.length)] ?? '',
      vehicleId: vehicle.id,
      driverIds: vehicle.driverIds.slice(0, 1),
      stars: given,
      scores: Object.fromEntries(scores),
      comment: by.pick(comments[given] ?? ['']),
      images: by.happens(0.25) ? photos.slice(0, 1 + by.below(3)) : [],
      at: `${day} ${10 + by.below(11)}:${10 + by.below(50)}`,
      replies: isAnswered ? [reply(answers[given > 3 ? 0 : 1], 1), ...(index === 8 ? [reply(answers[0], 2)] : [])] : [],
    };
    return [{ ...review, ...odd[index] }];
  };
  return Array.from({ length: COUNT }, (_, index) => index).flatMap(write);
}

/** The newest first. */
export function seedReviews(world: World) {
  world.reviews = reviewed.flatMap((company) => reviewsOf(world, company)).sort((a, b) => b.at.localeCompare(a.at));
}
