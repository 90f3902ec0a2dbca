import { JsonUtil } from '@/core/json';
import type { CallingStatus } from '@/domain/records';
import { defaultCallingStatuses } from './callingStatuses';
import { formFields } from './formFields';
import { eTicketForms, tripSerials } from './invoiceForms';
import { entriesIn, settingsIn, type Settings } from './replies';
import type { InvoiceTemplate, SettingValue, SystemConfig, TaxCode } from './types';

/** The `data` of each settings reply. */
export interface SettingsReplies {
  account?: unknown;
  system?: unknown;
  form?: unknown;
  driver?: unknown;
  notification?: unknown;
  inspection?: unknown;
  signature?: unknown;
  providers?: unknown;
  serials?: unknown;
  invoiceTemplates?: unknown;
}

type ConvertCallingStatus = (list: unknown) => CallingStatus[] | null;

const parsed = (value: unknown) => settingsIn(JsonUtil.parseJsonString(typeof value === 'string' ? value : ''));
const isOn = (value: unknown) => Number(value) > 0;

/** Switches of the booking sheet, each under its name in the settings. */
const sheetSwitches = {
  allowChangePriceWhenMoveTicket: 'allow_change_ticket_price_when_change_seat',
  allowMovePaidCanceledTicket: 'allow_move_cancelled_ticket',
  stageMode: 'stage_bks_mode',
  allowMoveTicketHasCancelFee: 'allow_move_ticket_has_cancel_fee',
  autoMapTicket: 'auto_map_ticket',
  denyDuplicateSerial: 'deny_duplicate_serial',
  printTicketAfterDeparture: 'print_ticket_after_departure',
  isUseDraftTicketModule: 'is_use_draft_ticket_module',
  isHideCancelTicket: 'is_hide_cancel_list',
  transferManagementLiteMode: 'transfer_management_lite_mode',
  isRequireTransferArea: 'is_require_transfer_area',
  isUseTransferManagement: 'is_use_transfer_management',
} as const;

/** Values of the booking sheet that the settings screens write back as they came. */
const sheetValues = {
  autoGenerateSerial: 'auto_generate_serial',
  stageModeValue: 'stage_bks_mode',
  mapTicketStrategy: 'map_ticket_strategy',
  isUseNewUi: 'is_use_new_ui',
  isUseReactUi: 'is_use_react_ui',
} as const;

function read<Names extends Record<string, string>, Value>(
  names: Names,
  settings: Settings,
  rule: (value: unknown) => Value,
): Record<keyof Names, Value> {
  const entries = Object.entries(names).map(([field, name]) => [field, rule(settings[name])]);
  return Object.fromEntries(entries) as Record<keyof Names, Value>;
}

function invoiceSettings(invoice: Settings) {
  const isUseInvoice = Number(invoice.enabled) === 1;
  const checkbox = parsed(invoice.auto_check_invoice_checkbox);
  return {
    isUseInvoice,
    autoCheckInvoice: isUseInvoice && (checkbox.is_check_by_none as SettingValue),
    paymentRequiredToExport: isUseInvoice && (invoice.payment_required as SettingValue),
  };
}

function callingStatuses(list: unknown, convert: ConvertCallingStatus): CallingStatus[] {
  const own = JsonUtil.parseJsonString(typeof list === 'string' ? list : '');
  return (Array.isArray(own) && own.length > 0 && convert(own)) || defaultCallingStatuses;
}

/** The company's settings as the screens read them. Missing replies give the defaults. */
export function buildSystemConfig(replies: SettingsReplies, convertCallingStatus: ConvertCallingStatus): SystemConfig {
  const system = settingsIn(replies.system);
  const group = (name: string) => settingsIn(system[name]);
  const sheet = group('BOOKING_SHEET');
  const goods = group('CGX');
  const form = group('FORM_U');
  const priceChanges = [
    sheet.allow_booking_price_change_on_route_change,
    sheet.allow_payment_price_change_on_route_change,
  ];
  return {
    ...formFields(replies.form),
    ...read(sheetSwitches, sheet, isOn),
    ...read(sheetValues, sheet, (value) => value as SettingValue),
    ...invoiceSettings(group('INVOICE')),
    checkDeviceLogin: isOn(settingsIn(replies.account).CHECK_DEVICE_LOGIN),
    searchRange: parsed(group('DATA').search_range),
    allowChangePriceWhenChangeStage: [1, 2].filter((_, index) => isOn(priceChanges[index])),
    viewMode: parsed(sheet.data_view_mode),
    isViewMode: group('KWB_FEATURE').data_view_mode === 'SYNCED',
    dashboardUrl: sheet.dashboard_url as string | undefined,
    isAllowCreateOrder: isOn(goods.ALLOW_CREATE_ORDER),
    isAllowManageShipping: isOn(goods.ALLOW_MANAGE_SHIPPING),
    isAutomaticRevenueReport: isOn(goods.AUTOMACTIC_REVENUE_REPORT),
    bookingConfirmationCountdown: Number(group('SLX').booking_confirmation_countdown) || 60,
    stagePickUpConfig: parsed(form.stage_pickup_configs) as SystemConfig['stagePickUpConfig'],
    defaultPaymentType: (form.default_payment_type as string | number | undefined) || 0,
    boardingStatuses: { '-1': 5, '-2': 4, '-3': 1 },
    callingStatuses: callingStatuses(group('CALL_CENTER').call_status_list, convertCallingStatus),
    driverConfig: settingsIn(replies.driver),
    notificationConfig: settingsIn(replies.notification),
    inspectionConfig: settingsIn(replies.inspection),
    eTicketForm: eTicketForms(settingsIn(replies.signature).result),
    taxCodeData: entriesIn<TaxCode & { active?: unknown }>(replies.providers).filter((provider) => provider.active),
    tripSerial: tripSerials(settingsIn(replies.serials).result),
    invoiceTemplates: replies.invoiceTemplates as InvoiceTemplate[] | undefined,
  };
}
