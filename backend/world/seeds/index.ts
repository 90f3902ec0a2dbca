import type { World } from '../world';
import { seedCases } from './cases';
import { seedDays } from './days';
import { seedNotices } from './notices';
import { seedReviews } from './reviews';

export function seedBookings(world: World) {
  seedCases(world);
  seedDays(world);
  seedNotices(world);
  seedReviews(world);
}
