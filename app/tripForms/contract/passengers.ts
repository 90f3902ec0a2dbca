import { isSecure, ValidateUtil } from '@/core/text';
import { strings } from '@/core/texts';
import { customerInfo, SeatTemplateInfoUtil } from '@/domain/packed';
import type { TripRecord, TripTicket } from '@/domain/records';
import { SeatKeyUtil, type Seat } from '@/domain/seats';
import { isPaid, type TicketEntry } from '@/domain/tickets';

export type PhoneField = `phone ${string}`;
export type NameField = `name ${string}`;

/** The passengers of a chartered bus: two texts for each seat, by its key. */
export type PassengerTexts = Record<PhoneField | NameField, string>;

export const phoneField = (seat: string): PhoneField => `phone ${seat}`;
export const nameField = (seat: string): NameField => `name ${seat}`;

/** The seats that can be sold, in the order of the template. */
export function openSeats({ templateInfo }: Pick<TripRecord, 'templateInfo'>, lockedPositions: string): Seat[] {
  const locked = new Set(lockedPositions.split('~'));
  return SeatTemplateInfoUtil.getDiagram(templateInfo).seats.filter(
    (seat) => !locked.has(SeatKeyUtil.getShorten(seat)),
  );
}

export const noPassengers = (seats: readonly string[]) =>
  Object.fromEntries(
    seats.flatMap((seat) => [phoneField(seat), nameField(seat)].map((field) => [field, ''])),
  ) as PassengerTexts;

/** What stands at a closed seat is not the user's to put right. */
export const phoneRules = (seats: readonly string[], isClosed: (seat: string) => boolean) =>
  Object.fromEntries(
    seats.map((seat) => [
      phoneField(seat),
      (texts: PassengerTexts) => {
        const phone = texts[phoneField(seat)];
        return phone && !isClosed(seat) && !ValidateUtil.validatePhoneNumber(phone)
          ? strings('error_valid_phone_number')
          : undefined;
      },
    ]),
  );

/** Who sits there as far as the form knows; without a ticket the seat is free. */
export interface Seated {
  phone: string;
  name: string;
  ticket?: TripTicket;
  /** Not the user's to read or change */
  isClosed: boolean;
}

export function seatedOn(ticket: TripTicket | undefined, isClosed = false): Seated {
  const { phone, name } = customerInfo.read(ticket?.customerInfo);
  return { phone: isSecure(phone, !isClosed), name: isSecure(name, !isClosed), ticket, isClosed };
}

/** Another passenger on a ticket. The service replaces the whole customer, and what was paid stays paid. */
export function passengerChange(ticket: TripTicket, { phone, name }: Pick<Seated, 'phone' | 'name'>): TicketEntry {
  const { email, birthday, identityNumber: id_number } = customerInfo.read(ticket.customerInfo);
  return {
    id: ticket.id,
    row_version: ticket.rowVersion,
    customer: { phone, name, email, birthday, id_number },
    ...(!isPaid(ticket) && { fare: 0, discount: 0 }),
  };
}
