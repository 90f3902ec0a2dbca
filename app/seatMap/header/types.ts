import type { Ref } from 'react';
import type { DateWindow } from '@/domain/dates';
import type { Area } from '@/domain/packed';
import type { TripRecord, VehicleRecord } from '@/domain/records';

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
