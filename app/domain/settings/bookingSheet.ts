import {
  bookingSheetIn,
  sheetSwitches,
  writtenSwitches,
  type Settings,
  type SettingValue,
  type SystemConfig,
} from '@/domain/company';
import { chosenOf } from './chosen';

/** Where tickets go when the seats of a trip are laid out anew. */
const strategies = ['location', 'seat_code', 'available_seat'] as const;
/** Sold by route, or by stage with one of two interfaces. */
const stageModes = [0, 1, 2] as const;
/** Typed by hand, or given by the system. */
const serials = [0, 1] as const;

type Switches = Record<keyof typeof sheetSwitches, boolean>;

/** How tickets are booked and moved. */
export interface BookingSheet extends Switches {
  mapTicketStrategy: (typeof strategies)[number] | undefined;
  stageModeValue: (typeof stageModes)[number] | undefined;
  autoGenerateSerial: (typeof serials)[number] | undefined;
}

type Stored = Switches & Record<'mapTicketStrategy' | 'stageModeValue' | 'autoGenerateSerial', SettingValue>;

const switchNames = Object.keys(sheetSwitches) as (keyof Switches)[];

export const bookingSheetOf = (stored: Partial<Stored | SystemConfig>): BookingSheet => ({
  ...(Object.fromEntries(switchNames.map((name) => [name, Boolean(stored[name])])) as Switches),
  mapTicketStrategy: chosenOf(strategies, stored.mapTicketStrategy),
  stageModeValue: chosenOf(stageModes, stored.stageModeValue),
  autoGenerateSerial: chosenOf(serials, stored.autoGenerateSerial),
});

/** What is written: all that the form holds, and three values as they came. What has no value is left out. */
export function bookingSheetBody(stored: Settings, changed: Partial<BookingSheet>): Settings {
  const values = { ...bookingSheetOf(bookingSheetIn(stored)), ...changed };
  return {
    ...writtenSwitches(sheetSwitches, values),
    map_ticket_strategy: values.mapTicketStrategy,
    stage_bks_mode: values.stageModeValue,
    auto_generate_serial: values.autoGenerateSerial ?? 0,
    dashboard_url: stored.dashboard_url,
    is_use_new_ui: stored.is_use_new_ui,
    is_use_react_ui: stored.is_use_react_ui,
  };
}
