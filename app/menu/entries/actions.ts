import { DialogAlertHolder } from '@/core/dialogs';
import { ask, RootNavigation } from '@/core/navigation';
import { KWBCache } from '@/core/runtime';
import { AppSession, keyStore } from '@/core/session';
import { ServiceCode } from '@/core/settings';
import { alertText, strings } from '@/core/texts';
import { KWBControl } from '@/data/control';
import { KWBHelper } from '@/data/session';

export function openGuide() {
  keyStore.set({ '@app_guide_trigger': 'false' });
  KWBControl.navigateWith(ServiceCode.APP_CONFIG_GUIDE);
}

/** Companies with a passenger app of their own find its tools there, all others learn how to get one. */
export function openPassengerApp() {
  if (KWBControl.isABTesting(KWBCache.appConfigFeature.featurePassenger)) {
    KWBControl.navigateWith(ServiceCode.APP_CONFIG_PASSENGER);
  } else {
    RootNavigation.navigate('PassengerInfo');
  }
}

/** The user signs in again with the new password. */
export async function changePassword() {
  if (await ask('ChangePassword')) KWBHelper.resetApplication();
}

export const askToSignOut = () =>
  DialogAlertHolder.alert(...alertText('logout'), [
    { text: strings('button_skip'), tracking: 'skip_logout' },
    { text: strings('button_ok'), tracking: 'ok_logout', onPress: KWBHelper.resetApplication },
  ]);

export const explainOffice = () =>
  DialogAlertHolder.alert(...alertText('change_agent'), [{ text: strings('button_understood') }]);

/** Until the start is over, the records of the company are still being read. */
export const mayChangeCompany = () => AppSession.appComplete;

/** For staff of the maker. */
export async function changeCompany() {
  const company = await ask('CompanyPicker', { company: AppSession.userInfo.companyId });
  if (company) await KWBHelper.switchCompany(company);
}
