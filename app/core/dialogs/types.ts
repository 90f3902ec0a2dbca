import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

/** What a press does, in a dialog's button as in a sheet's row: an action, or the screen behind a service code. */
export interface PressAction {
  onPress?: () => void;
  refId?: string;
  defaultParam?: string;
  injection?: string;
  name?: string;
  tracking?: string;
}

export interface AlertButton extends PressAction {
  text?: string;
  buttonTextStyle?: StyleProp<TextStyle>;
}

export interface AlertOptions {
  uri?: string;
  html?: string;
  children?: ReactNode;
  hideButtons?: boolean;
  cancelable?: boolean;
  onDismiss?: () => void;
}

export interface DialogHandle {
  alert(title?: string, message?: string, buttons?: AlertButton[], options?: AlertOptions): void;
  /** One that needs an answer stays where only `cancelable` ones are to go. */
  hide(callback?: () => void, which?: 'cancelable'): void;
}

export type BannerType = 'info' | 'warn' | 'error' | 'success';

export interface Banner {
  type: BannerType;
  title: string;
  message: string;
}
