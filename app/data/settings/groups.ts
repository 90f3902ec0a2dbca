import {
  isInDoubt,
  overlayOnly,
  quiet,
  readReply,
  tellFailure,
  together,
  type CallFlags,
  type Reply,
} from '@/core/http';
import { inTurn } from '@/core/latest/inTurn';
import { KWBOpx, type Data } from '@/core/services';
import { AppSession, sameCompany } from '@/core/session';
import { settingsIn, type Settings } from '@/domain/company';
import { sameSettings, settingsSaved } from './changes';

interface Group {
  read: (companyId: string, flags: CallFlags) => Promise<Reply<Data<unknown>>>;
  write: (param: { companyId: string; body: Settings }, flags: CallFlags) => Promise<Reply<unknown>>;
  /** Where the session keeps a group that only its own form reads. */
  known?: 'driverConfig' | 'notificationConfig';
}

/** Two groups have no request of their own. */
const readAmongOthers =
  (name: string): Group['read'] =>
  async (company_id, flags) => {
    const reply = await KWBOpx.getSystemConfig({ company_id, userId: AppSession.userId, groups: [name] }, flags);
    return readReply(reply, ({ data }) => ({ data: data?.[name] }));
  };

const groups = {
  ACCOUNT: {
    read: (companyId, flags) => KWBOpx.getConfig({ companyId }, flags),
    write: KWBOpx.putAccountConfig,
  },
  BOOKING_SHEET: { read: readAmongOthers('BOOKING_SHEET'), write: KWBOpx.putBookingSheetConfig },
  CGX: { read: readAmongOthers('CGX'), write: KWBOpx.putCGXConfig },
  DRIVER: {
    read: (companyId, flags) => KWBOpx.getDriverConfig({ companyId }, flags),
    write: KWBOpx.putDriverConfig,
    known: 'driverConfig',
  },
  NOTI: {
    read: (companyId, flags) => KWBOpx.getNotificationConfig({ companyId }, flags),
    write: KWBOpx.putNotificationConfig,
    known: 'notificationConfig',
  },
} as const satisfies Record<string, Group>;

export type SettingGroup = keyof typeof groups;

const companyOf = () => AppSession.userInfo.companyId ?? '';

async function readGroup(name: SettingGroup, flags: CallFlags, companyId = companyOf()): Promise<Reply<Settings>> {
  const reply = await groups[name].read(companyId, flags);
  return readReply(reply, ({ data }) => settingsIn(data));
}

/** Screens see the session's settings change when they are replaced. */
function keep(name: SettingGroup, group: Settings) {
  const { known }: Group = groups[name];
  if (known) AppSession.systemConfig = { ...AppSession.systemConfig, [known]: group };
}

/** A group as the company has it now. Nothing when it cannot be read, or was saved meanwhile. */
export async function readSettings(name: SettingGroup): Promise<Settings | undefined> {
  const [isCurrent, isUnchanged] = [sameCompany(), sameSettings()];
  const reply = await readGroup(name, quiet);
  if (!reply.ok || !isCurrent() || !isUnchanged()) return undefined;
  keep(name, reply.data);
  return reply.data;
}

const holds = (group: Settings, sent: Settings) =>
  Object.entries(sent).every(([name, value]) => value === undefined || String(group[name]) === String(value));

async function write(name: SettingGroup, companyId: string, body: Settings): Promise<Reply<Settings>> {
  const reply = await groups[name].write({ companyId, body }, overlayOnly);
  if (!isInDoubt(reply)) return readReply(reply, (answer) => settingsIn(settingsIn(answer).data));
  const now = await readGroup(name, overlayOnly, companyId);
  return now.ok && holds(now.data, body) ? now : (reply as Reply<Settings>);
}

const nothing = (): Promise<Reply<undefined>> => Promise.resolve({ ok: true, status: 200, data: undefined });

/**
 * Changes a group of the company's settings. `bodyOn` lays the changes over the group as it is then, so that what a
 * colleague changed in the meantime stays; it also gets what `readBeside` finds. A failure is told; then nothing was
 * changed.
 */
export async function saveSettings<Beside = undefined>(
  name: SettingGroup,
  bodyOn: (stored: Settings, beside: Beside) => Settings,
  readBeside = nothing as (companyId: string) => Promise<Reply<Beside>>,
): Promise<boolean> {
  const isSaved = await inTurn('settings', name, async () => {
    // Whatever becomes of the session meanwhile: what one company has must not be written into another.
    const [companyId, isCurrent] = [companyOf(), sameCompany()];
    const read = await together(readGroup(name, overlayOnly, companyId), readBeside(companyId));
    const reply = read.ok ? await write(name, companyId, bodyOn(...read.data)) : read;
    if (reply.ok) {
      settingsSaved();
      if (isCurrent()) keep(name, reply.data);
    } else {
      tellFailure(reply);
    }
    return reply.ok;
  });
  return isSaved ?? false;
}
