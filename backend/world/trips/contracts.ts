import { number, parseJson } from '../../http/fields';
import { notFound, refuse } from '../../http/refusal';
import { worksFor, type Seller } from '../people/sellers';
import type { World } from '../world';
import type { ContractChange, Trip } from './record';
import { routeOf } from './trips';
import { routeEnds } from '../company/routes';

const placeIn = (area: string) => area.split('~')[1]?.split('|')[3] ?? '';

function termsOf(world: World, trip: Trip) {
  const route = routeOf(world, trip.routeId);
  const ends = route ? routeEnds(route) : { fromArea: '', toArea: '' };
  return {
    contracted_bus_money: trip.contractedBusMoney,
    contracted_bus_from: trip.contractedBusFrom,
    contracted_bus_to: trip.contractedBusTo,
    from_area: placeIn(trip.fromArea || ends.fromArea),
    to_area: placeIn(trip.toArea || ends.toArea),
    contracted_bus_note: trip.contractedBusNote,
    revenues_info: trip.revenuesInfo,
    pay_info: parseJson(trip.payInfo) ?? [],
  };
}

/** Keeps what a contract looks like now. */
export function noteContract(
  world: World,
  { user }: { user: Pick<Seller['user'], 'username'> },
  trip: Trip,
  action: ContractChange['action'],
  terms: object = {},
) {
  const entry = {
    created_at: `${world.clock.wall().replace(' ', 'T')}+07:00`,
    actor: user.username,
    action,
    data: { ...termsOf(world, trip), ...terms },
  };
  world.contracts.set(trip.id, [...(world.contracts.get(trip.id) ?? []), entry]);
}

export function contractedTrip(world: World, seller: Seller, tripId: unknown): Trip {
  const trip = world.trips.find(({ id }) => id === number(tripId));
  return trip && worksFor(seller, trip.companyId) ? trip : notFound('Không tìm thấy chuyến');
}

const noContract = {
  isContractedBus: 0,
  contractedBusFrom: '',
  contractedBusTo: '',
  contractedBusNote: '',
  contractedBusMoney: 0,
  revenuesInfo: 0,
  payInfo: '',
  fromArea: '',
  toArea: '',
} satisfies Partial<Trip>;

/** Ends a charter: the trip sells as before, between the ends of its route. */
export function cancelContract(
  world: World,
  seller: Seller,
  trip: Trip,
  terms: { cancellation_fee: number; cancellation_reason: number },
) {
  if (!trip.isContractedBus) refuse('Chuyến không có hợp đồng thuê xe');
  if (terms.cancellation_fee > trip.revenuesInfo) refuse('Phí hủy lớn hơn số tiền đã thu');
  noteContract(world, seller, trip, 'CANCEL', terms);
  Object.assign(trip, noContract);
}
