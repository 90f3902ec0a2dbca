import type { Ref } from 'react';
import type { Area } from '@/domain/packed';
import type { TripRecord, VehicleRecord } from '@/domain/records';
import type { DateWindow } from '@/domain/dates';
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

/** `TripDiagramBackButton`: only while seats of a return trip are picked. */
export interface BackButtonProps {
  tintColor?: string;
  onPress: () => void;
}

/** `TripDiagramTitle` */
export interface TitleProps {
  title: string;
  onMenu: () => void;
}

/** `TripDiagramHeaderRight` */
export interface HeaderRightProps {
  onScanQRCode: () => void;
  onSearch: () => void;
}

/** The working session as the bar shows it and hands it back changed. */
export interface SessionValue {
  date: string;
  route?: TripRecord;
  trip?: TripRecord;
  vehicle?: Partial<VehicleRecord>;
  fromArea?: Area;
  toArea?: Area;
  isFromArea: boolean;
  isToArea: boolean;
  /** Route, date and trip cannot be changed now. */
  disabled?: boolean;
}

export interface SessionPickerHandle {
  onOpenDatePicker(): void;
}

/** `KWBSessionPicker` */
export interface SessionPickerProps {
  ref?: Ref<SessionPickerHandle>;
  value: SessionValue;
  routes: readonly TripRecord[];
  calendarProps?: DateWindow;
  /** Stage selling: stops are chosen, the route may be cleared, and a trip shows when it reaches the first stop. */
  showArea: boolean;
  onPicked: (value: SessionValue) => void;
  onOpenArea: () => void;
  onChangeFullRoute: () => void;
  onOpenTrip: () => void;
  onOpenInfo: () => void;
}
