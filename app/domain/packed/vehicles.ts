/*
 * Describes the packed vehicle text, such as "1~9|1|51B-123.45|||", whose vehicle stands behind
 * the first "~"; the getters share one read that unwraps it.
 */
import { record, text } from '@/core/packed';

/** The vehicle of a trip. */
export const vehicleInfo = record(
  '~',
  {
    vehicle: [1, record('|', { id: [0, text], license: [2, text], phone: [4, text], type: [5, text] }, '|1||||')],
  },
  '1~',
);

const read = (packed: string) => vehicleInfo.read(packed).vehicle;

export const VehicleInfoUtil = {
  getId: (packed: string) => read(packed).id,
  getLicense: (packed: string) => read(packed).license,
  getPhone: (packed: string) => read(packed).phone,
  getType: (packed: string) => read(packed).type,
};
