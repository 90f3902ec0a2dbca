import { DateUtil } from '@/core/dates';

/** A driving licence; dates as "YYYY-MM-DD". */
export interface Licence {
  licenceClass: string;
  issuedAt: string;
  expiresAt: string;
}

/** "D|15-01-2020|15-01-2030"; what is missing stays empty. */
export const licenceText = ({ licenceClass, issuedAt, expiresAt }: Licence) =>
  [licenceClass, DateUtil.convertServer(issuedAt), DateUtil.convertServer(expiresAt)].join('|');

export function readLicence(text: string): Licence {
  const [licenceClass = '', issued = '', expires = ''] = text.split('|');
  return { licenceClass, issuedAt: DateUtil.convertServer1(issued), expiresAt: DateUtil.convertServer1(expires) };
}
