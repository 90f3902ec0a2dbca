import type { Ref } from 'react';
import type { PopupButton } from '@/domain/remote';

export interface PopupOptions {
  /** False: neither a tap beside the popup nor the back key closes it. */
  cancelable?: boolean;
  /** Runs when the popup has gone, and at once when it decides not to show. */
  onDismiss?: () => void;
}

export interface PopupHandle {
  show(): void;
  hide(callback?: () => void): void;
}

/** `UpdatePopup`, `NotificationPopup` */
export interface PopupProps {
  ref?: Ref<PopupHandle>;
  options?: PopupOptions;
}

export interface ImagePopupHandle {
  show(uri?: string, buttons?: readonly PopupButton[]): void;
  hide(callback?: () => void): void;
}

/** `ImagePopup` */
export interface ImagePopupProps {
  ref?: Ref<ImagePopupHandle>;
  options?: PopupOptions;
}
