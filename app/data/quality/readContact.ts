import { quiet, readReply } from '@/core/http';
import { KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import { contactInfo } from '@/domain/packed';

/** Who at the maker looks after the company's sales; somebody without a phone number is of no help. */
export interface Contact {
  name: string;
  phone: string;
}

/** Whom the company may call about its sales, if anybody. */
export async function readContact() {
  const { companyId } = AppSession.userInfo;
  const params = { companyId, where: { company_id: companyId }, request_id: 12345 };
  return readReply(await KWBOpx.getInfo(params, quiet), ({ data }) => {
    const contact = contactInfo.read(data?.tolvan_saler_contact);
    return { contact: contact.phone.trim() === '' ? undefined : contact };
  });
}
