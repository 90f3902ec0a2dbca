/** The country's own code before a number, which then lacks its first 0: "+84 903 123 456", as address books write it. */
const OWN_CODE = /^(?:00)?840?(?=[1-9]\d{8,9}$)/;

/** A phone number as tickets keep it: digits alone, as they are dialled within the country. */
export const phoneDigits = (typed: string) =>
  typed
    .replace(/^[\s(]*\+/, '00')
    .replace(/\D/g, '')
    .replace(OWN_CODE, '0');
