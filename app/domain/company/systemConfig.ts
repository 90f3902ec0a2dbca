import { JsonUtil } from '@/core/json';
import type { CallingStatus } from '@/domain/records';
import { defaultCallingStatuses } from './callingStatuses';
import { formFields } from './formFields';
import { eTicketForms, tripSerials } from './invoiceForms';
import { bookingSheetIn, goodsIn, isOn } from './groups';
import { settingsIn, type Settings } from './replies';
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
  const form = group('FORM_U');
  const priceChanges = [
    sheet.allow_booking_price_change_on_route_change,
    sheet.allow_payment_price_change_on_route_change,
  ];
  return {
    ...formFields(replies.form),
    ...bookingSheetIn(sheet),
    ...goodsIn(group('CGX')),
    ...invoiceSettings(group('INVOICE')),
    checkDeviceLogin: isOn(settingsIn(replies.account).CHECK_DEVICE_LOGIN),
    searchRange: parsed(group('DATA').search_range),
    allowChangePriceWhenChangeStage: [1, 2].filter((_, index) => isOn(priceChanges[index])),
    viewMode: parsed(sheet.data_view_mode),
    isViewMode: group('KWB_FEATURE').data_view_mode === 'SYNCED',
    bookingConfirmationCountdown: Number(group('SLX').booking_confirmation_countdown) || 60,
    stagePickUpConfig: parsed(form.stage_pickup_configs) as SystemConfig['stagePickUpConfig'],
    defaultPaymentType: (form.default_payment_type as string | number | undefined) || 0,
    boardingStatuses: { '-1': 5, '-2': 4, '-3': 1 },
    callingStatuses: callingStatuses(group('CALL_CENTER').call_status_list, convertCallingStatus),
    driverConfig: settingsIn(replies.driver),
    notificationConfig: settingsIn(replies.notification),
    inspectionConfig: settingsIn(replies.inspection),
    eTicketForm: eTicketForms(settingsIn(replies.signature).result),
    taxCodeData: JsonUtil.recordsIn<TaxCode & { active?: unknown }>(replies.providers).filter(
      (provider) => provider.active,
    ),
    tripSerial: tripSerials(settingsIn(replies.serials).result),
    invoiceTemplates: replies.invoiceTemplates as InvoiceTemplate[] | undefined,
  };
}
