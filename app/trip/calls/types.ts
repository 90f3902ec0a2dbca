import type { Ref } from 'react';

/** A result of calling a passenger, as the sheet offers it. */
export interface CallingStatusRow {
  id: number;
  text: string;
  /** 1 the passenger was reached */
  status: number;
  textColor: string;
  backgroundColor: string;
  selected: boolean;
  onPress: () => void;
}

export interface CallingStatusHandle {
  show(data: { buttons: readonly CallingStatusRow[] }): void;
  hide(callback?: () => void): void;
}

/** `NewCallingStatusPopup` */
export interface CallingStatusProps {
  ref?: Ref<CallingStatusHandle>;
}
