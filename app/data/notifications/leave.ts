import { links } from '@/platform/links';
import { push } from '@/platform/push';
import { TimeUtil } from '@/core/dates';
import { keyStore } from '@/core/session';

/** When the user last put the question off, in seconds. */
const PUT_OFF_KEY = '@app_timing_notification';
const THREE_DAYS = 259_200;

const isDue = () => TimeUtil.getCurrentUnix() - Number(keyStore.get(PUT_OFF_KEY) ?? 0) >= THREE_DAYS;

/** The user's leave to show notices. A user who refused it is asked again three days after the question was put off. */
export const noticeLeave = {
  isWanted: async () => isDue() && (await push.permission()) === 'denied',
  putOff: () => keyStore.set({ [PUT_OFF_KEY]: String(TimeUtil.getCurrentUnix()) }),
  /** A system that asks only once refuses at once: then its settings are the way left. */
  async ask(): Promise<boolean> {
    const isGiven = await push.requestPermission().catch(() => false);
    if (!isGiven) await links.openSettings().catch(() => undefined);
    return isGiven;
  },
};
