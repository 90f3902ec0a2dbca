import { phoneDigits, ValidateUtil } from '@/core/text';
import { strings } from '@/core/texts';
import { trackerOf } from '@/core/tracking';
import type { ETicketForm } from '@/domain/company';
import type { FormOptions } from '@/ui/form';

export const track = trackerOf('screen_ticket_quickly_booking');

export interface Values {
  isETicket: boolean;
  phone: string;
  fullName: string;
  email: string;
  count: number;
  /** Of a paper ticket, with the form on which it is written. */
  fare: number | undefined;
  paper: ETicketForm | undefined;
  /** The form of an e-ticket says what it costs. */
  eTicket: ETicketForm | undefined;
}

/** Paper and e-tickets keep a choice each: what is issued is what is marked on the screen. */
export const openForm = (): FormOptions<Values> => ({
  values: {
    isETicket: false,
    phone: '',
    fullName: '',
    email: '',
    count: 1,
    fare: undefined,
    paper: undefined,
    eTicket: undefined,
  },
  follow(change) {
    if (change.phone !== undefined) return { phone: phoneDigits(change.phone) };
    return 'fare' in change ? { paper: undefined } : {};
  },
  rules: {
    phone: ({ phone }) =>
      phone && !ValidateUtil.validatePhoneNumber(phone) ? strings('error_incorrect_phone_number') : undefined,
    email: ({ email }) => (email && !ValidateUtil.validateEmail(email) ? strings('error_valid_email') : undefined),
    fare: ({ isETicket, fare }) => (isETicket || fare !== undefined ? undefined : 'Vui lòng chọn giá vé'),
    eTicket: ({ isETicket, eTicket }) => (!isETicket || eTicket ? undefined : 'Vui lòng chọn giá vé'),
    paper: ({ isETicket, paper }) => (isETicket || paper ? undefined : 'Vui lòng chọn mẫu vé'),
  },
});
