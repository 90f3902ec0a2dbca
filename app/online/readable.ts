import { isSecure } from '@/core/text';
import { hidesCustomers, ticketUser } from '@/data/tickets';
import type { OnlineReceipt, ReceiptPlace } from '@/domain/records';
import { seesNoCustomers } from '@/domain/tickets';

const hide = (text: string) => isSecure(text, false);
const hidePlace = ({ name, transfer, ...place }: ReceiptPlace) => ({
  ...place,
  name: hide(name),
  transfer: hide(transfer),
});

/** A booking as the user may read it: some time after departure a company hides its customers from some. */
export function readable(receipt: OnlineReceipt): OnlineReceipt {
  if (!seesNoCustomers(ticketUser(), hidesCustomers(receipt))) return receipt;
  const { phone, name, email, note, pickUp, dropOff } = receipt;
  return {
    ...receipt,
    phone: hide(phone),
    name: hide(name),
    email: hide(email),
    note: hide(note),
    pickUp: hidePlace(pickUp),
    dropOff: hidePlace(dropOff),
  };
}
