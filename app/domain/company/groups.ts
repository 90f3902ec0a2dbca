import type { Settings } from './replies';
import type { SettingValue } from './types';

export const isOn = (value: unknown) => Number(value) > 0;

/** Switches of the booking sheet, each under its name in the settings. */
export const sheetSwitches = {
  allowChangePriceWhenMoveTicket: 'allow_change_ticket_price_when_change_seat',
  allowMovePaidCanceledTicket: 'allow_move_cancelled_ticket',
  allowMoveTicketHasCancelFee: 'allow_move_ticket_has_cancel_fee',
  autoMapTicket: 'auto_map_ticket',
  printTicketAfterDeparture: 'print_ticket_after_departure',
  isHideCancelTicket: 'is_hide_cancel_list',
  isUseDraftTicketModule: 'is_use_draft_ticket_module',
  isRequireTransferArea: 'is_require_transfer_area',
  isUseTransferManagement: 'is_use_transfer_management',
  transferManagementLiteMode: 'transfer_management_lite_mode',
  denyDuplicateSerial: 'deny_duplicate_serial',
} as const;

/** Values of the booking sheet, which are read as they came. */
const sheetValues = {
  autoGenerateSerial: 'auto_generate_serial',
  stageModeValue: 'stage_bks_mode',
  mapTicketStrategy: 'map_ticket_strategy',
  isUseNewUi: 'is_use_new_ui',
  isUseReactUi: 'is_use_react_ui',
} as const;

/** Switches of the goods system. The third name is spelled as the service knows it. */
export const goodsSwitches = {
  isAllowCreateOrder: 'ALLOW_CREATE_ORDER',
  isAllowManageShipping: 'ALLOW_MANAGE_SHIPPING',
  isAutomaticRevenueReport: 'AUTOMACTIC_REVENUE_REPORT',
} as const;

type Names = Readonly<Record<string, string>>;

function read<Of extends Names, Value>(names: Of, group: Settings, rule: (value: unknown) => Value) {
  const entries = Object.entries(names).map(([field, name]) => [field, rule(group[name])]);
  return Object.fromEntries(entries) as Record<keyof Of, Value>;
}

/** Switches as they are written: 1 or 0. */
export const writtenSwitches = <Of extends Names>(names: Of, values: Readonly<Record<keyof Of, boolean>>): Settings =>
  Object.fromEntries(Object.entries(names).map(([field, name]) => [name, values[field] ? 1 : 0]));

export const bookingSheetIn = (group: Settings) => ({
  ...read(sheetSwitches, group, isOn),
  ...read(sheetValues, group, (value) => value as SettingValue),
  stageMode: isOn(group.stage_bks_mode),
  dashboardUrl: group.dashboard_url as string | undefined,
});

export const goodsIn = (group: Settings) => read(goodsSwitches, group, isOn);
