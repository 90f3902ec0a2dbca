import type { World } from '../world';
import { seedCases } from './cases';
import { seedDays } from './days';
import { seedNotices } from './notices';
import { seedOnlineBookings } from './online';

export function seedBookings(world: World) {
  seedCases(world);
  seedOnlineBookings(world);
  seedDays(world);
  seedNotices(world);
}
