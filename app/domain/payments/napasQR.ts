import { BANK_CODES } from './bankCodes';

export interface BankTransfer {
  accountNumber: string;
  /** A short name of `BANK_CODES` or the number behind it */
  bankCode: string;
  amount: number | string;
  remark: string;
}

const banks = new Map(Object.entries(BANK_CODES));
const numbers = new Set(banks.values());

/** A data object: its id, its length in two digits, its value. */
const field = (id: string, ...values: string[]) => {
  const value = values.join('');
  return id + String(value.length).padStart(2, '0') + value;
};

/** CRC-16/CCITT-FALSE */
function checksum(text: string): string {
  let crc = 0xffff;
  for (const byte of new TextEncoder().encode(text)) {
    crc ^= byte << 8;
    for (let bit = 0; bit < 8; bit += 1) crc = crc & 0x8000 ? (crc << 1) ^ 0x1021 : crc << 1;
    crc &= 0xffff;
  }
  return crc.toString(16).toUpperCase().padStart(4, '0');
}

/** The text of a QR code that opens a transfer, filled in, in the banking apps of Viet Nam. */
export function NapasQR({ accountNumber, bankCode, amount, remark }: BankTransfer): string {
  const bank = banks.get(bankCode) ?? bankCode;
  if (!numbers.has(bank)) throw new Error('Invalid bank code');
  const account = field('01', field('00', bank), field('01', accountNumber));
  const payload = [
    field('00', '01'),
    field('01', '12'),
    field('38', field('00', 'A000000727'), account, field('02', 'QRIBFTTA')),
    field('53', '704'),
    field('54', String(amount)),
    field('58', 'VN'),
    field('62', field('08', remark)),
    '6304',
  ].join('');
  return payload + checksum(payload);
}
