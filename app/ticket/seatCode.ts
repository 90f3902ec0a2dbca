import { record, text } from '@/core/packed';

const seatKey = record('|', { code: [0, text] });

/** What a seat is called, out of the key that also tells its place. */
export const seatCode = (key: string) => seatKey.read(key).code;
