import { FormatUtil } from '@/core/numbers';
import { getSerialRanges } from '@/domain/packed';
import { JsonUtil } from '@/core/json';
import type { ETicketForm, TripSerial } from './types';

type ServerForm = Partial<Record<keyof ETicketForm, unknown>> & Pick<ETicketForm, 'id'>;
type ServerSerial = Omit<TripSerial, 'info' | 'billInfo'> & { active?: unknown; info?: unknown; billInfo?: unknown };

const MISSING = '...';
const fareNames: ReadonlyMap<number, string> = new Map([
  [0, 'Giá vé'],
  [-1, 'Giá thực tế'],
]);

const rate = (value: unknown) => Math.max(Number(value) || 0, 0);

/** E-ticket forms with the names under which they are picked. */
export function eTicketForms(forms: unknown): ETicketForm[] | undefined {
  if (!Array.isArray(forms)) return undefined;
  return JsonUtil.recordsIn<ServerForm>(forms).map((form) => {
    const fare = Number(form.fare) || 0;
    const signature = form.signature || MISSING;
    const price = fareNames.get(fare) ?? FormatUtil.formatNumberShortCurrency(fare);
    return {
      ...(form as ETicketForm),
      fare,
      taxRate: rate(form.taxRate),
      billTaxRate: rate(form.billTaxRate),
      modalSignature: `${form.denominator || MISSING} | ${signature}`,
      displayName: `${price}/${form.tripName || MISSING}/${signature}`,
    };
  });
}

const modified = (serial: TripSerial) => serial.lastModifiedDate ?? '';

/** The assignments of e-ticket forms to routes that are in use, the newest first. */
export function tripSerials(serials: unknown): TripSerial[] {
  return JsonUtil.recordsIn<ServerSerial>(serials)
    .filter((serial) => serial.active && (serial.signatureId || serial.info))
    .map((serial) => ({
      ...serial,
      info: getSerialRanges(serial.info) ?? [],
      billInfo: getSerialRanges(serial.billInfo) ?? [],
    }))
    .sort((a, b) => (modified(a) === modified(b) ? 0 : modified(a) < modified(b) ? 1 : -1));
}
