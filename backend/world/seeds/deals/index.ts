import { HOANG_LAN } from '../../company/companies';
import type { Campaign, Registration, RegistrationRequest } from '../../deals/record';
import type { World } from '../../world';
import { dealsOf } from './deals';
import { campaignDocuments, hostileDocuments } from './documents';

const TEST = 907;

type Row = [id: number, name: string, opens: number, closes: number, joined: number];

/** When companies may join each, in days from today. */
const rows: readonly Row[] = [
  [901, 'Vé rẻ giữa tuần', -10, 10, 48],
  [902, 'Đi sớm giảm sâu', -12, 4, 23],
  [903, 'Cuối tuần lên Đà Lạt', -5, 20, 10],
  [904, 'Tết đoàn viên', -30, -1, 112],
  [905, 'Giờ vàng cuối kỳ', -14, 0, 35],
  [906, 'Mùa lễ hội trên những cung đường cao nguyên', 5, 25, 0],
  [TEST, 'Test nội bộ TolvanCamp', -3, 30, 2],
  [908, 'Nhà xe 5 sao', -6, 18, 11],
];

const usual = { min_company_rating: 3.5, min_commission: 10, max_penalty_score: 20 };
/** One campaign asks for more than the company has. */
const strict = { min_company_rating: 4.9, min_commission: 10_000, max_penalty_score: 5 };

/** What a campaign asks for, where that is not the usual; one says nothing. */
const conditions: Readonly<Record<number, Campaign['conditions']>> = { 906: undefined, 908: strict };

const requests: readonly Omit<RegistrationRequest, 'companyId' | 'submittedAt' | 'submittedBy'>[] = [
  { id: 1, campaignId: 901, dealIds: [9011, 9013], approval: 'waiting' },
  { id: 2, campaignId: 902, dealIds: [9021, 9022], approval: 'rejected' },
  { id: 3, campaignId: 903, dealIds: [9031], approval: 'approved' },
  { id: 4, campaignId: 904, dealIds: [9041], approval: 'waiting' },
  { id: 5, campaignId: 901, dealIds: [9017], approval: 'waiting' },
  // The maker pays this one alone.
  { id: 6, campaignId: 903, dealIds: [9032], approval: 'waiting' },
];

/** The maker's campaigns, and what the first company has joined or was asked to join. */
export function seedDeals(world: World) {
  const day = (days: number) => world.clock.day(days);
  world.campaigns = rows.map(([id, name, opens, closes, joined], index): Campaign => ({
    id,
    name,
    companies: [HOANG_LAN],
    ...(id !== TEST && { banner: `/pages/banners/${(index % 3) + 1}.png` }),
    registration: [day(opens), day(closes)],
    booking: [day(opens + 2), day(closes + 30)],
    joined,
    conditions: id in conditions ? conditions[id] : usual,
    documents: id === TEST ? hostileDocuments : campaignDocuments,
  }));
  world.deals = world.campaigns.flatMap((campaign) => dealsOf(campaign, day));

  const joined: Omit<Registration, 'id' | 'companyId'>[] = [
    { dealId: 9012, status: 1, remaining: [60, 25] },
    { dealId: 9014, status: 0, remaining: [] },
    { dealId: 9015, status: 1, remaining: [0], booking: [day(-9), day(-2)] },
    // Left and joined again, for later.
    { dealId: 9016, status: 0, remaining: [] },
    { dealId: 9016, status: 1, remaining: [200], booking: [day(7), day(30)] },
    { dealId: 9031, status: 1, remaining: [140] },
  ];
  world.registrations = joined.map((one, index) => ({ ...one, id: 700 + index, companyId: HOANG_LAN }));
  world.registrationRequests = requests.map((request, index) => ({
    ...request,
    companyId: HOANG_LAN,
    submittedAt: `${day(-3 - index)}T08:30:00Z`,
    submittedBy: 'Trần Thu Hà',
  }));
}
