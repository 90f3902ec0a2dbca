/*
 * Describes the account form to useSettings: its starting values, its one rule, three loads and
 * how it is written. It opens with what the session already knows, and the loads then bring the
 * login check, the routes and the inspection groups. isAsked starts as false and keeps the groups
 * locked until they were fetched or saved.
 */
import { DateUtil } from '@/core/dates';
import { quiet, readReply, sentList } from '@/core/http';
import { KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import { KWBConverter } from '@/data/records';
import { refreshed, sameSettings, saveInspection, saveSettings } from '@/data/settings';
import { KWBSync } from '@/data/sync';
import {
  inspectionGroupsIn,
  laidOver,
  missingIn,
  noInspection,
  type Inspection,
  type InspectionRoute,
} from '@/domain/settings';
import type { Form } from '@/ui/form';

export const NO_ROUTES = 'Vui lòng chọn ít nhất một tuyến đường';
export const NO_CHECKPOINTS = 'Vui lòng chọn số lượng chốt thanh tra';

export interface Account {
  /** Who signs in on a new device waits until somebody lets them in. */
  checkDeviceLogin: boolean;
  inspection: Inspection;
  /** The company's groups were asked for, and may be changed from now on. */
  isAsked: boolean;
  routes: readonly InspectionRoute[];
}

/**
 * A function and not a constant, because it is read once for the starting value and again after
 * the configuration was synced.
 */
const loginCheck = () => Boolean(AppSession.systemConfig.checkDeviceLogin);

/** Also those on which this user sells nothing. */
async function readRoutes() {
  const query = {
    comp_id: AppSession.userInfo.companyId,
    date: DateUtil.convertServer(DateUtil.getCurrent()),
    type: 1,
  };
  const reply = await KWBOpx.getRouteAndTrip(query, quiet);
  const routes = readReply(reply, ({ data }) => KWBConverter.convertRouteAndTrip(sentList(data)));
  // A failed reply gives an object without routes, so it does not pass off an empty list as the
  // company's routes.
  return routes.ok ? { routes: routes.data.map(({ id, name }) => ({ id, name })) } : {};
}

async function write({ checkDeviceLogin }: Partial<Account>, form: Form<Account>): Promise<boolean> {
  // An unchanged switch is undefined here, and the stored value decides: '1' stays 1, while '0' or
  // a missing value becomes 0. A changed switch wins over what is stored.
  const { isSaved, inspection } = await saveInspection(form.values.inspection, () =>
    saveSettings('ACCOUNT', ({ CHECK_DEVICE_LOGIN: stored }) => ({
      CHECK_DEVICE_LOGIN: (checkDeviceLogin ?? Number(stored) > 0) ? 1 : 0,
    })),
  );
  // The inspection that comes back goes into the form in both cases, but only a full success
  // settles it and unlocks the groups.
  if (isSaved) form.settle({ inspection, isAsked: true });
  else form.change({ inspection });
  return isSaved;
}

export const openAccount = () => {
  const known = laidOver(inspectionGroupsIn(AppSession.systemConfig.inspectionConfig), noInspection);
  return {
    values: { checkDeviceLogin: loginCheck(), inspection: known, isAsked: false, routes: [] } as Account,
    rules: {
      inspection({ inspection }: Account) {
        // Missing routes are named before missing checkpoints. If nothing is missing, the falsy
        // result passes through as no error.
        const missing = missingIn(inspection);
        return missing && (missing.routes ? NO_ROUTES : NO_CHECKPOINTS);
      },
    },
    loads: [
      async () => ((await KWBSync.syncConfigOpx()) ? { checkDeviceLogin: loginCheck() } : undefined),
      readRoutes,
      async () => {
        // Has to be taken before the wait below, as it is the point that isUnchanged compares
        // with. If the settings changed meanwhile, the fetched groups are dropped and this load
        // does not set isAsked.
        const isUnchanged = sameSettings();
        const inspection = await refreshed(() => known);
        return isUnchanged() ? { inspection, isAsked: true } : undefined;
      },
    ],
    write,
    toast: 'Lưu cấu hình thành công',
  };
};
