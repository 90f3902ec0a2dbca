import { clipboard } from '@/platform/clipboard';
import { device } from '@/platform/device';
import { links } from '@/platform/links';
import { DialogAlertHolder, Toast } from '@/core/dialogs';
import { AppConstants } from '@/core/settings';
import { alertText, strings } from '@/core/texts';

/** Hands addresses and phone numbers to the system. */
export const KWBHandler = {
  async openUrl(url: string) {
    if (await links.open(url)) return;
    DialogAlertHolder.alert(...alertText('open_url'));
  },
  /** Numbers are typed with blanks and points, which no dialler takes. */
  dial: (phone: string) => KWBHandler.openUrl(`tel:${phone.replace(/[^\d+]/g, '')}`),
  openAppIntoStore() {
    void links.open(device.os === 'ios' ? AppConstants.APP_STORE_LINK : AppConstants.PLAY_STORE_LINK);
  },
};

/** Puts a text on the clipboard, and says so once it is there. */
export async function copyText(text: string) {
  if (await clipboard.copy(text)) Toast.show(strings('toast_copied'));
}
