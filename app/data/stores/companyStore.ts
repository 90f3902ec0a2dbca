import { quiet, readReply, sentList, together, type CallFlags } from '@/core/http';
import { KWBAuth, KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import { KWBConverter } from '@/data/records';
import type { AccountRecord, DeviceRecord, JourneyRecord } from '@/domain/records';
import { load, loadFlags } from './load';
import { createStore } from './store';

const fields = () => ({
  ...loadFlags(),
  accounts: [] as readonly AccountRecord[],
  /** Devices that wait to be let in. */
  devices: [] as readonly DeviceRecord[],
  /** The account whose devices are looked at. */
  target: undefined as AccountRecord | undefined,
  /** Routes with their departure times. */
  journeys: [] as readonly JourneyRecord[],
});

/** Devices that asked to sign in, the last one first. */
export async function readDevices(where: { username?: string }, flags: CallFlags = quiet) {
  const company_id = Number(AppSession.userInfo.companyId);
  const filter = { where: { company_id, ...where }, page: 1, per_page: 1000, sort: '-last_request_login' };
  return readReply(await KWBAuth.getDevice({ filter }, flags), ({ data }) =>
    KWBConverter.convertDevice(sentList(data?.items ?? []))?.filter(
      (device) => device.dateRequestLogin && device.timeRequestLogin,
    ),
  );
}

async function readAccounts() {
  const { companyId } = AppSession.userInfo;
  const reply = await KWBAuth.getAccount({ companyId, page: 1, per_page: 1000, where: { type: 1 } }, quiet);
  return readReply(reply, ({ data }) => KWBConverter.convertAccount(sentList(data?.items ?? [])));
}

/** The company's login accounts, the devices that ask to use them, and its timetable. */
export const CompanyStore = createStore(fields, {
  fetchCompany(flags: CallFlags = quiet) {
    return load('company', {
      read: () => together(readAccounts(), readDevices({}, flags)),
      write: ([accounts, devices]) => {
        this.accounts = accounts;
        this.devices = devices.filter(({ status }) => status === 0);
      },
      main: this,
    });
  },
  /** Reads accounts and devices again for somebody who waits for them. */
  reload() {
    this.refreshing = true;
    return this.fetchCompany();
  },
  fetchJourney(flags: CallFlags = quiet) {
    return load('journeys', {
      read: async () => {
        const reply = await KWBOpx.getJourney({ companyId: AppSession.userInfo.companyId }, flags);
        return readReply(reply, ({ data }) => KWBConverter.convertJourney(sentList(data ?? [])));
      },
      write: this.setJourneys,
      part: this,
    });
  },
});
