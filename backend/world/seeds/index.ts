import type { World } from '../world';
import { seedCases } from './cases';
import { seedDays } from './days';
import { seedDeals } from './deals';
import { seedNotices } from './notices';
import { seedReviews } from './reviews';

export function seedBookings(world: World) {
  seedCases(world);
  seedDays(world);
  seedDeals(world);
  seedNotices(world);
  seedReviews(world);
}
