import { HOANG_LAN } from '../company/companies';
import type { Campaign, RegistrationRequest } from '../deals/record';
import type { World } from '../world';

type Row = [id: number, name: string, opens: number, closes: number, joined: number];

/** When companies may join each, in days from today. */
const campaigns: readonly Row[] = [
  [901, 'Vé rẻ giữa tuần', -10, 10, 48],
  [902, 'Đi sớm giảm sâu', -12, 4, 23],
  [903, 'Cuối tuần lên Đà Lạt', -5, 20, 10],
  [904, 'Tết đoàn viên', -30, -1, 112],
  [905, 'Giờ vàng cuối kỳ', -14, 0, 35],
  [906, 'Mùa lễ hội trên những cung đường cao nguyên', 5, 25, 0],
  [907, 'Test nội bộ TolvanCamp', -3, 30, 2],
];

const requests: readonly Omit<RegistrationRequest, 'companyId'>[] = [
  { id: 1, campaignId: 901, approval: 'waiting' },
  { id: 2, campaignId: 902, approval: 'rejected' },
  { id: 3, campaignId: 903, approval: 'approved' },
  { id: 4, campaignId: 904, approval: 'waiting' },
];

/** The maker's campaigns, and what the first company was asked to join. */
export function seedDeals(world: World) {
  const day = (days: number) => world.clock.day(days);
  world.campaigns = campaigns.map(([id, name, opens, closes, joined], index): Campaign => ({
    id,
    name,
    companies: [HOANG_LAN],
    // The test has no banner.
    ...(id !== 907 && { banner: `/pages/banners/${(index % 3) + 1}.svg` }),
    registration: [day(opens), day(closes)],
    booking: [day(opens + 2), day(closes + 30)],
    joined,
  }));
  world.registrationRequests = requests.map((request) => ({ ...request, companyId: HOANG_LAN }));
}
