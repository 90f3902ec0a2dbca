import type { Journey } from './journey';

/** Opens a campaign as the tap on a notice does, on all of the manager's phones: one that has just started may miss it. */
export async function openCampaign(
  { push }: Pick<Journey, 'push'>,
  campaignId: number,
  { defaultIndex = 0, phones = 1 } = {},
) {
  const extras = { refId: 'Campaign', defaultParam: JSON.stringify({ campaignId, defaultIndex }) };
  await push({ user: 'manager.demo', how: 'tap', data: { extras: JSON.stringify(extras) } }, phones);
}
