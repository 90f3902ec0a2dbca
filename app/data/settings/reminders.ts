import { overlayOnly, readReply, type Reply } from '@/core/http';
import { KWBOpx } from '@/core/services';
import { remindersBody, turnsRoutes, type Reminders } from '@/domain/settings';
import { saveSettings } from './groups';

/** All routes of the company, also those that the user may not sell. */
async function readRouteIds(comp_id: string): Promise<Reply<readonly string[]>> {
  const reply = await KWBOpx.getTripV3({ comp_id, type: 1, status: 1, fields: 'Id' }, overlayOnly);
  return readReply(reply, ({ data }) => (data as readonly (readonly unknown[])[]).map(([id]) => String(id)));
}

/** Saves what the user has changed of the reminders. */
export const saveReminders = (changed: Partial<Reminders>): Promise<boolean> =>
  turnsRoutes(changed)
    ? saveSettings('NOTI', (stored, all) => remindersBody(stored, changed, all), readRouteIds)
    : saveSettings('NOTI', (stored) => remindersBody(stored, changed, []));
