import { JsonUtil } from '@/core/json';
import type { FieldDisplayConfig, FormFieldConfig, StaffNoteConfig, SystemConfig } from './types';

/** An entry of the company's booking form, as the server gives it. */
interface FormEntry {
  name?: string;
  note?: string;
  is_display?: unknown;
  is_required?: unknown;
  field_name?: string;
  row?: number;
  col?: number;
}

type Find = (entry: FormEntry) => boolean;

const named =
  (name: string): Find =>
  (entry) =>
    entry.name === name;

/** These stand in the form several times; the one that shows counts. */
const shown =
  (name: string): Find =>
  (entry) =>
    entry.name === name && Boolean(entry.is_display);

const button =
  (note: string): Find =>
  (entry) =>
    entry.name === 'button' && entry.note === note;

const fields: Record<FormFieldConfig, Find> = {
  callerPhoneNumberConfig: named('CallerPhone'),
  callerFullNameConfig: () => false,
  phoneNumberConfig: shown('PhoneNumbers'),
  fullNameConfig: shown('FullName'),
  emailConfig: named('Email'),
  birthdayConfig: named('CustomerBirthday'),
  nationalIdentificationNumberConfig: named('CustomerIdNumber'),
  pickUpConfig: named('PickupInfo'),
  transitPickUpConfig: named('TransferInfo'),
  dropOffConfig: named('DropOffInfo'),
  transitDropOffConfig: named('DropOffTransferInfo'),
  noteConfig: named('Note'),
  priceConfig: named('Fare'),
  discountConfig: named('Discount'),
  couponConfig: named('CouponCode'),
  surchargeConfig: named('Surcharge'),
  pickUpSurchargeConfig: named('PickupSurcharge'),
  transitPickUpSurchargeConfig: named('TransferSurcharge'),
  dropOffSurchargeConfig: named('DropOffSurcharge'),
  transitDropOffSurchargeConfig: named('ArriveTransferSurcharge'),
  eatingFareConfig: named('EatingFare'),
  codeConfig: named('Code'),
  statusConfig: named('ChooseTicketStatus'),
  paymentConfig: named('PaymentType'),
  officeConfig: named('BranchName'),
  agentConfig: named('AgentName'),
  originalAmountConfig: named('RootFare'),
  sumOriginalAmountConfig: named('TotalRootFare'),
  depositAmountConfig: named('AuthorizePrice'),
  totalFareConfig: named('ToTalFare'),
  ePrintConfig: button('Nút in vé'),
  ePrintSaveConfig: button('Nút in vé (bắt buộc thanh toán)'),
  createdTypeConfig: named('CreatedType'),
};

const display = (entry?: FormEntry): FieldDisplayConfig => ({
  isDisplay: Boolean(entry?.is_display),
  isRequired: Boolean(entry?.is_required),
});

/** How each field of the booking form is shown. */
export function formFields(
  form: unknown,
): Record<FormFieldConfig, FieldDisplayConfig> & { sNoteConfig: StaffNoteConfig } {
  const entries = JsonUtil.recordsIn<FormEntry>(form);
  const configs = Object.entries(fields).map(([field, find]) => [field, display(entries.find(find))]);
  const note = entries.find(named('SNote'));
  return {
    ...(Object.fromEntries(configs) as Record<FormFieldConfig, FieldDisplayConfig>),
    sNoteConfig: { ...display(note), fieldName: note?.field_name, row: note?.row, column: note?.col },
  };
}

/** How the form that is in use shows its fields; nothing where there is none yet. */
export const formIn = (config: Partial<SystemConfig>): Partial<SystemConfig> =>
  Object.fromEntries(Object.entries(config).filter(([name]) => name in fields || name === 'sNoteConfig'));
