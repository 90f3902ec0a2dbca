import type { ETicketForm, SystemConfig } from '@/domain/company';
import type { TripRecord } from '@/domain/records';

type FormSettings = Partial<Pick<SystemConfig, 'tripSerial' | 'eTicketForm'>>;

const same = (a: unknown, b: unknown) => String(a) === String(b);

/** A moment that cannot be read sets no limit. */
const isInForce = (from: string | undefined, to: string | undefined, now: number) =>
  !(from && Date.parse(from) >= now) && !(to && Date.parse(to) <= now);

/** The form on which a trip's e-tickets are written: the one of the stretch, else the one of the whole route. */
export function eTicketFormOf(
  { baseId }: Pick<TripRecord, 'baseId'>,
  stretch: { fromId?: string; toId?: string },
  { tripSerial = [], eTicketForm = [] }: FormSettings,
  now: number,
): ETicketForm | undefined {
  const formWith = (id?: string) => eTicketForm.find((form) => same(form.id, id));
  for (const { tripId, effectedFrom, effectedTo, info, signatureId } of tripSerial) {
    if (!same(tripId, baseId) || !isInForce(effectedFrom, effectedTo, now)) continue;
    const entry = info.find(({ from, to }) => same(from, stretch.fromId) && same(to, stretch.toId));
    const form = formWith(entry?.id) ?? formWith(signatureId?.split('|')[0]);
    if (form) return form;
  }
  return undefined;
}

/** Trips of other business types issue bills instead. */
export const isETicketTrip = ({ businessType }: Pick<TripRecord, 'businessType'>) =>
  ['', '1', '3'].includes(businessType);
