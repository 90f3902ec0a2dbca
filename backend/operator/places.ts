/*
 * Answers questions about where a company's buses run: routes, stops, administrative areas, route
 * groups and pick-up points. The handlers that depend on a company go through one helper, which
 * settles the company for the caller and then filters the world's routes. The rest read the shared
 * lists of provinces, places and shuttle areas. Nothing here changes the world.
 */
import { fields, number, texts } from '../http/fields';
import { pageOf } from '../http/paging';
import { companyOf } from '../http/scope';
import type { UserCall } from '../http/service';
import { places, placeOf, provinces, shuttleAreas } from '../world/company/places';
import { districtsOf, wardsOf } from '../world/company/wards';
import { endsOf, minutesTo, routeEnds, routeText } from '../world/company/routes';
import { routeOf } from '../world/trips/trips';

const routesOf = ({ world, caller }: UserCall, company: unknown) => {
  const companyId = companyOf(caller, company);
  return world.routes.filter((route) => route.companyId === companyId);
};

/** Active routes as plain rows of the fields asked for. */
export const routeRows = (call: UserCall) => ({
  data: routesOf(call, call.query.comp_id).map((route) => {
    const { fromArea, toArea } = routeEnds(route);
    // Only a "1~" at the very start of the origin is cut off, so "1~25" becomes "25". Clients get
    // an array, not an object, which makes the order of these values part of the contract.
    return [route.id, route.name, routeText(route), fromArea.replace(/^1~/, ''), toArea];
  }),
});

/** Provinces with the districts and stops that the company's routes touch. */
export function stops(call: UserCall) {
  const used = new Set(
    routesOf(call, call.path.companyId).flatMap((route) => route.stops.map(({ placeId }) => placeId)),
  );
  const data = provinces.flatMap(({ id, name, districts }) => {
    // Returning an empty array from flatMap drops the entry, so a district without a used stop
    // vanishes, and so does a province whose districts have all vanished.
    const touched = districts.flatMap((district) => {
      const inUse = district.places.filter((place) => used.has(place.id));
      const stop_points = inUse.map((place) => ({ id: place.id, code: place.code, name: place.name }));
      return inUse.length > 0 ? [{ id: district.id, name: district.name, stop_points }] : [];
    });
    return touched.length > 0 ? [{ id, name, districts: touched }] : [];
  });
  return { data };
}

/**
 * The alias travels as JSON text inside the answer: "Center" gives
 * {"name_mapping":{"opx":"Center"}} as a string, and a place without an alias gives null.
 */
const aliasText = (alias: string) => (alias ? JSON.stringify({ name_mapping: { opx: alias } }) : null);

export function areas({ query }: UserCall) {
  const filter = fields(query.filter);
  const ids = new Set(texts(fields(filter.where).ids).map(Number));
  const asked = places.filter(({ id }) => ids.has(id));
  const records = [
    ...asked.map(({ id, name, alias, provinceId, districtId }) => ({
      Id: id,
      Name: name,
      DisplayInfo: aliasText(alias),
      CityId: provinceId,
      DistrictId: districtId,
      Active: 1,
    })),
    ...shuttleAreas.map(({ id, name, provinceId }) => ({
      Id: id,
      Name: name,
      CityId: provinceId,
      IsTransitArea: 1,
      Active: 1,
    })),
  ];
  // The asked places come first and the shuttle areas, which the ids don't filter, follow. Paging
  // runs over the joined list, and the total counts both kinds before paging.
  return { data: { areas: pageOf(records, filter), total: records.length } };
}

export const cities = () => ({ data: { cities: provinces.map(({ id, name }) => ({ id, name })) } });

export const districts = ({ query }: UserCall) => ({ data: { districts: districtsOf(number(query.city_id)) } });

export const wards = ({ query }: UserCall) => ({ data: { wards: wardsOf(number(query.district_id)) } });

export const journeys = (call: UserCall) => ({
  data: routesOf(call, call.path.companyId).map(({ id, name, times }) => ({ id, name, times })),
});

/** Routes that are sold as one. */
export function areaGroups(call: UserCall) {
  // Picks just the last route but one: of 12, 13, 501 and 502 that is 501. With fewer than two
  // routes the group is still returned, but with no details.
  const routes = routesOf(call, call.query.company_id).slice(-2, -1);
  const details = routes.map(({ id }) => ({ trip_id: id }));
  return { data: { result: [{ id: 1, name: 'Tuyến ngắn', details }] } };
}

const groups = [
  { id: 1, name: 'Cao nguyên', status: 1, routes: [12, 13, 501, 502] },
  { id: 2, name: 'Biển', status: 1, routes: [112, 113, 21, 22, 30, 31] },
  { id: 3, name: 'Tuyến cũ', status: 0, routes: [22, 502] },
];

export function routeGroups(call: UserCall) {
  const own = routesOf(call, call.query.company_id).map(({ id }) => id);
  // Copies each group with only the company's own routes, leaving the shared constant untouched. A
  // company with routes 22 and 30 gets "22,30" for group 2 and "22" for group 3, while group 1
  // ends up empty and is dropped below.
  const ofCompany = groups.map((group) => ({ ...group, routes: group.routes.filter((id) => own.includes(id)) }));
  const found = ofCompany.filter(({ routes }) => routes.length > 0);
  return { data: found.map((group) => ({ ...group, routes: group.routes.join(',') })) };
}

const corners = ['Cổng chính', 'Trạm xăng đối diện', 'Quầy vé cũ'];

/** Where passengers may be picked up or set down around a stop of the trip, and when the bus passes. */
export function points({ world, query }: UserCall) {
  const route = routeOf(world, number(query.trip_id));
  // Without a stop in the query, the place where the route starts is used. An unknown route or
  // place gives empty lists, not a refusal.
  const place = placeOf(number(query.bus_stop_id) || (route ? endsOf(route).fromId : 0));
  if (!route || !place) return { data: { from: { pickup: [], transfer: [] }, to: { pickup: [], transfer: [] } } };
  const passes = minutesTo(route, place.id);
  // For place 7, passed after 90 minutes, the corners get ids 70, 71 and 72 and durations 90, 95
  // and 100, the third being hidden. The ids stay distinct between places only while there are at
  // most ten corners.
  const around = {
    pickup: corners.map((corner, index) => ({
      id: place.id * 10 + index,
      name: `${corner} ${place.name}`,
      duration: passes + index * 5,
      hidden_opx: index === 2 ? 1 : 0,
    })),
    transfer: shuttleAreas
      .filter(({ provinceId }) => provinceId === place.provinceId)
      .map(({ id, name }) => ({ id, name: `Trung chuyển ${name}`, duration: passes, hidden_opx: 0 })),
  };
  // Both directions share the same lists, so the client gets equal choices for getting on and off.
  return { data: { from: around, to: around } };
}
