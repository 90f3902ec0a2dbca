import type { TemplateRecord, TripRecord, VehicleRecord } from '@/domain/records';

const numbers = (count: number) => Array.from({ length: count }, (_, index) => index);
const twoDigits = (number: number) => String(number).padStart(2, '0');

const seats = numbers(40).map(
  (index) => `1|${index}|1|A${index}|A${index}|1|${Math.floor(index / 5) + 1}|${(index % 5) + 1}`,
);
const templateInfo = ['8', '1|1|40|1|X|X', '1|8|5|40|1|1||Tầng 1', 'd', 'd', ...seats].join('~');

export const templates = [
  { id: '8', name: 'Giường nằm', label: 'VIP|#9F4BDA', lockPositions: '1|1|1' },
] as TemplateRecord[];
export const vehicles = numbers(200).map(
  (index) => ({ id: String(index), license: `51B-${index}.00`, unlockPositions: '' }) as VehicleRecord,
);

export const routesOfDay = (count: number) =>
  numbers(count).map(
    (index) => ({ id: String(index), name: `Sài Gòn - Bến Tre ${index}`, code: `SG-${index}` }) as TripRecord,
  );

/** What a trip holds besides; nearly all of it is the same on every one. */
const others = {
  type: 2,
  name: '',
  note: '',
  alias: 0,
  totalSeats: 40,
  displayOrder: 1,
  templateId: '8',
  routeId: '',
  fromArea: '1~3001|1|SG|Bến xe Miền Đông',
  toArea: '1~3032|1|BT|Bến xe Bến Tre',
  fromId: '3001',
  toId: '3032',
  routeInfo: '1~3001|1|SG|Bến xe Miền Đông||0|1|0|0011~3032|1|BT|Bến xe Bến Tre||0|2|90|0011',
  pickedPointsInfo: '',
  fareInfo: '1~180000',
  mealInfo: '',
  facilityInfo: '1|2|5',
  seatFacilityInfo: '',
  childInfo: '',
  kidInfo: '',
  isEnhanced: false,
  isContract: false,
  contractFromDate: '',
  contractToDate: '',
  contractNote: '',
  contractMoney: 0,
  contractRevenue: 0,
  contractPayInfo: '',
  businessType: '',
  extras: '',
};

const departures = (routes: readonly TripRecord[], onEach: number) =>
  numbers(onEach).flatMap((place) =>
    routes.map(
      ({ id: baseId }, index) =>
        ({
          ...others,
          id: `${baseId}${place}`,
          baseId,
          code: `SG-${place}`,
          date: '2099-01-01',
          time: `${twoDigits(Math.floor(place / 2))}:${place % 2 === 0 ? '00' : '30'}`,
          closeStatus: 0,
          infoStatus: 1,
          isCustomerTrip: true,
          isCommodityTrip: false,
          isSellOnline: true,
          templateInfo,
          vehicleInfo: `1~${(index + place) % 200}|1|`,
          license: '',
          description: '',
          teamInfo: '1~2|1|Trần Văn Tư|0909',
          totalBookedSeats: 8,
          totalPaidSeats: 12,
        }) as TripRecord,
    ),
  );

/** As many departures on each route, half of the seats sold: all built alike, as the ones that a service sends. */
export const tripsOfDay = (routes: readonly TripRecord[], onEach: number) =>
  JSON.parse(JSON.stringify(departures(routes, onEach))) as TripRecord[];
