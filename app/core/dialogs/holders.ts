import type { AlertButton, AlertOptions, Banner, BannerType, DialogHandle } from './types';

export type { AlertButton, AlertOptions, Banner, BannerType, DialogHandle, PressAction } from './types';

let dialog: DialogHandle | undefined;
let showBanner: ((banner: Banner) => void) | undefined;
let showToast: ((text: string) => void) | undefined;

/** The one global dialog, wherever it is asked for. Silent until the root component has drawn it. */
export const DialogAlertHolder = {
  setDialogAlert(handle: DialogHandle | undefined) {
    dialog = handle;
  },
  alert(title?: string, message?: string, buttons?: AlertButton[], options?: AlertOptions) {
    dialog?.alert(title, message, buttons, options);
  },
  dismiss() {
    dialog?.hide();
  },
  /** The user goes elsewhere: a question about the screen that they leave would be answered in the sight of another. */
  leave() {
    dialog?.hide(undefined, 'cancelable');
  },
};

export const DropdownAlertHolder = {
  setAlertFunc(show: ((banner: Banner) => void) | undefined) {
    showBanner = show;
  },
  alertWithType(type: BannerType = 'info', title = '', message = '') {
    showBanner?.({ type, title, message });
  },
};

export const Toast = {
  setShowFunc(show: ((text: string) => void) | undefined) {
    showToast = show;
  },
  show(text: string) {
    showToast?.(text);
  },
};
