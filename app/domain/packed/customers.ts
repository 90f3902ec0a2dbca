/*
 * Describes two packed texts, the passenger and the place of getting on or off, by the position of
 * each field, and offers getters that read one value from them. A place text can hold an ordinary
 * place, a shuttle's, or both, so the getters differ in which one they prefer.
 */
import { record, text } from '@/core/packed';

/** The passenger of a ticket, or who phoned for it. */
export const customerInfo = record(
  '|',
  {
    id: [2, text],
    name: [3, text],
    phone: [4, text],
    birthday: [5, text],
    email: [6, text],
    address: [7, text],
    identityNumber: [8, text],
  },
  '||||||||',
);

/** Where a passenger gets on or off: an ordinary place or one that a shuttle serves. */
export const placeInfo = record(
  '|',
  { place: [0, text], transitPlace: [1, text], pointId: [3, text], transitPointId: [4, text], areaId: [5, text] },
  '||0||',
);

/**
 * The ordinary place wins: "|Market|0|4|5" has none and gives "Market".
 */
const placeOf = (packed: string) => {
  const { place, transitPlace } = placeInfo.read(packed);
  return place || transitPlace;
};

const transitPlaceOf = (packed: string) => {
  const { place, transitPlace } = placeInfo.read(packed);
  return transitPlace || place;
};

export const CustomerInfoUtil = {
  getName: (packed: string) => customerInfo.read(packed).name,
  getPhone: (packed: string) => customerInfo.read(packed).phone,
  getBirthday: (packed: string) => customerInfo.read(packed).birthday,
  getEmail: (packed: string) => customerInfo.read(packed).email,
  getNationalIdentificationNumber: (packed: string) => customerInfo.read(packed).identityNumber,
  getPickUp: placeOf,
  getDropOff: placeOf,
  getTransitPickUp: transitPlaceOf,
  getTransitDropOff: transitPlaceOf,
  // No fallback here: the result is empty where only the shuttle's point is filled.
  getPoint: (packed: string) => placeInfo.read(packed).pointId,
  // Names and ids fall back separately: "|Market|0|4|5" has the name "Market" but the id "4".
  getPickUpId(packed: string) {
    const { pointId, transitPointId } = placeInfo.read(packed);
    return pointId || transitPointId;
  },
  getTransitPickUpId(packed: string) {
    const { pointId, transitPointId } = placeInfo.read(packed);
    return transitPointId || pointId;
  },
};
