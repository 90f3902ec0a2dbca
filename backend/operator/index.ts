/*
 * Ties the HTTP routes of one service to the handlers that answer them. Each key is a method and a
 * path pattern, and each value is a function taken from a sibling module. The handlers shown there
 * take one call object, from which they pick the world, the caller and the path, query or body
 * fields they need, and they return the answer as an object under data. No logic runs here, so a
 * change of behaviour belongs in the handler, while a change of address belongs in this table.
 */
import type { Service } from '../http/service';
import { change, history, hold, tickets } from './bookings';
import { agents, balance, companies, company, offices, officesAndAgents, seller } from './companies';
import { contractHistory, endContract } from './contracts';
import { customers } from './customers';
import { decideRequests, registrationRequests } from './deals';
import { addDiscount, fares } from './fares';
import { forms, serials, suggestion } from './forms';
import { addInspection, changeInspection, inspection, removeInspection } from './inspection';
import { bookings, refund, tripSeats } from './onlineBookings';
import { areaGroups, areas, cities, districts, journeys, points, routeGroups, routeRows, stops, wards } from './places';
import { cancellationReasons, members, payments, plans, seats, vehicles } from './resources';
import { bookingForm, settingGroup, settings, writeSettingGroup } from './settings';
import { layout, selling } from './selling';
import { stages } from './stages';
import { summary } from './summary';
import { day, history as tripHistory } from './trips';
import { moveToTime, writeSale, writeTrip } from './tripWrites';

/**
 * A named segment is part of the contract with its handler: ":code" reaches refund as path.code
 * and ":id" reaches the inspection handlers as path.id, so renaming one here means renaming it
 * there. Creating and changing a trip share writeTrip, which therefore has to serve both POST
 * /v1/trip/child and PUT /v1/trip. The paths /v1/company/all and /v1/company/agent also fit the
 * shape of /v1/company/:companyId, so which handler answers them depends on how literal and named
 * segments are ranked. Both bookings and trips export a history, hence the alias tripHistory for
 * the second.
 */
export const operatorService: Service = {
  prefix: '/opx',
  signedIn: {
    'GET /v1/user': seller,
    'GET /v1/company/all': companies,
    'GET /v1/company/:companyId': company,
    'GET /v3/company/:companyId': company,
    'GET /v1/company/agent': officesAndAgents,
    'GET /v1/branch': offices,
    'GET /v1/agent': agents,
    'GET /v3/agent/:agentId/balance': balance,

    'GET /v1/company/:companyId/settings/:group': settingGroup,
    'PUT /v1/company/:companyId/settings/:group': writeSettingGroup,
    'GET /v1/company/:companyId/form_u': bookingForm,
    'GET /v3/account/:userId/settings': settings,
    'GET /v1/inspect/config': inspection,
    'POST /v1/inspect/config': addInspection,
    'PUT /v1/inspect/:id/config': changeInspection,
    'DELETE /v1/inspect/:id/config': removeInspection,
    'GET /v3/signature': forms,
    'GET /v3/trip_serial': serials,
    'GET /v3/trip_serial/suggestion': suggestion,

    'GET /v1/trip/get_trips': day,
    'GET /v3/trip/stage': stages,
    'GET /v3/trip': routeRows,
    'GET /v3/company/:companyId/routes/areas': stops,
    'GET /v3/company/:companyId/trips': journeys,
    'GET /v1/area': areas,
    'GET /v1/area/city': cities,
    'GET /v1/area/district': districts,
    'GET /v1/area/ward': wards,
    'GET /v1/area_group': areaGroups,
    'GET /v1/route/group': routeGroups,
    'GET /v1/trip/pickup': points,
    'POST /v1/trip/child': writeTrip,
    'PUT /v1/trip': writeTrip,
    'PUT /v1/trip/move_trip': moveToTime,
    'GET /v1/trip/history': tripHistory,
    'POST /v3/trip': writeSale,
    'GET /v3/trip/summary': summary,
    'GET /v3/bus_contract/:tripId/history': contractHistory,
    'DELETE /v3/bus_contract/:tripId': endContract,
    'GET /v3/selling_config': selling,
    'GET /v3/ui_node': layout,

    'GET /v1/resource/seat_template': plans,
    'GET /v1/seat_templates/company/:companyId': seats,
    'GET /v1/resource/person': members,
    'GET /v1/vehicle': vehicles,
    'GET /v1/payment_configs': payments,
    'GET /v1/cancellation_reason': cancellationReasons,
    'GET /v3/deal_registration/list': registrationRequests,
    'POST /v3/deal_registration': decideRequests,

    'GET /v1/fare_configs/company/:companyId': fares,
    'POST /v1/fare_configs': addDiscount,
    'GET /v1/customer': customers,
    'GET /v1/booking/tickets': tickets,
    'GET /v1/booking/history': history,
    'POST /v1/booking/offline': hold,
    'PUT /v1/booking': change,
    'GET /v1/booking/bylistbookingcode': bookings,
    'GET /v1/trip/seats_and_info': tripSeats,
    'POST /v3/booking/:code/refund': refund,
  },
};
