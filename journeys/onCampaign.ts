import { setTimeout as wait } from 'node:timers/promises';
import type { Journey } from './journey';

/** Opens a campaign as the tap on a notice does, on all of the manager's phones: one that has just started may miss it. */
export async function openCampaign(
  { control }: Pick<Journey, 'control'>,
  campaignId: number,
  { defaultIndex = 0, phones = 1 } = {},
) {
  const extras = { refId: 'Campaign', defaultParam: JSON.stringify({ campaignId, defaultIndex }) };
  const send = () =>
    control('push', { user: 'manager.demo', how: 'tap', data: { extras: JSON.stringify(extras) } }) as Promise<{
      reached: number;
    }>;
  while ((await send()).reached < phones) await wait(100);
}
