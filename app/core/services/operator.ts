import type { Failure } from '@/core/http';
import { AppEnvironment } from '@/core/settings';
import type { SuggestedForms } from '@/domain/documents';
import type { AgentBalance } from '@/domain/payments';
import { client, get, post, put, remove, type Data, type Params } from './endpoint';

const settings = (group: string) => `/v1/company/{companyId}/settings/${group}`;
const inPathOnly = { sends: 'nothing' } as const;
const bodyField = { sends: 'body' } as const;
const keepsCompany = { kept: ['companyId'] };

type Items = { items?: unknown };
type Result = { result?: unknown };

interface StopPoints {
  pickup?: unknown;
  transfer?: unknown;
}

interface TripSummary {
  seats_by_coach?: Params;
  pickup_tranfer?: Params;
  detail?: Params;
  agentByCode?: Params;
  agents?: Params;
}

const rows = client(
  { baseUrl: AppEnvironment.OPX_URL },
  {
    // The company, its accounts and its settings
    setPassword: put('/v1/user/changepassword'),
    getUser: get<{ access_token: string }, Data<Params>>('/v1/user'),
    getCompany: get<object, Data<unknown>>('/v1/company/all'),
    getInfo: get<Params, Data<{ tolvan_saler_contact?: string }>>('/v3/company/{companyId}'),
    getCompanyInfo: get<Params, Data<Params>>('/v1/company/{companyId}'),
    getConfig: get<Params, Data<unknown>>(settings('ACCOUNT')),
    getSystemConfig: get<Params, Data<Record<string, Params | undefined>>>('/v3/account/{userId}/settings'),
    getInvoiceSerialSuggestion: get<Params, Data<{ signatureId?: SuggestedForms; billSignatureId?: SuggestedForms }>>(
      '/v3/trip_serial/suggestion',
    ),
    getTripSerial: get<Params, Data<unknown>>('/v3/trip_serial'),
    getSignature: get<Params, Data<unknown>>('/v3/signature'),
    getFormUConfig: get<Params, Data<unknown>>('/v1/company/{companyId}/form_u'),
    getInspectConfig: get<Params, Data<{ inspect_data?: unknown }>>(
      '/v1/inspect/config?comp_id={companyId}',
      inPathOnly,
    ),
    setInspectConfig: post('/v1/inspect/config'),
    putInspectConfig: put('/v1/inspect/{id}/config', { kept: ['id'] }),
    deleteInspectConfig: remove('/v1/inspect/{inspectId}/config', { kept: ['inspectId'] }),
    getDriverConfig: get<Params, Data<Params>>(settings('DRIVER'), inPathOnly),
    getNotificationConfig: get<Params, Data<Params>>(settings('NOTI'), inPathOnly),
    putDriverConfig: put(settings('DRIVER'), bodyField),
    putBookingSheetConfig: put(settings('BOOKING_SHEET'), bodyField),
    putCGXConfig: put(settings('CGX'), bodyField),
    putAccountConfig: put(settings('ACCOUNT'), bodyField),
    putNotificationConfig: put(settings('NOTI'), bodyField),
    getCities: get<Params, Data<{ cities?: unknown }>>('/v1/area/city'),
    getDistricts: get<Params, Data<{ districts?: unknown }>>('/v1/area/district'),
    getWards: get<Params, Data<{ wards?: unknown }>>('/v1/area/ward'),
    getDealRegistration: get<Params, Data<Data<unknown>>>('/v3/deal_registration/list'),
    setDealRegistration: post<object>('/v3/deal_registration'),

    // Routes, places and what the company works with
    getPoint: get<Params, Data<unknown>>('/v3/company/{companyId}/routes/areas'),
    getRouteAndTrip: get<Params, Data<unknown>>('/v1/trip/get_trips'),
    getGroupRoute: get<Params, Data<unknown>>('/v1/route/group'),
    getTrip: get<Params, Data<{ stages?: unknown }>>('/v3/trip/stage'),
    getTripV3: get<Params, Data<unknown>>('/v3/trip'),
    getArea: get<Params, Data<{ areas?: unknown }>>('/v1/area'),
    getAreaGroup: get<Params, Data<Result>>('/v1/area_group'),
    getTemplate: get<Params, Data<Result>>('/v1/resource/seat_template'),
    getSeat: get<Params, Data<unknown>>('/v1/seat_templates/company/{companyId}', keepsCompany),
    getSeatTemplate: get<Params, Data<unknown>>('/v1/seat_templates/company/{companyId}', keepsCompany),
    getMember: get<Params, Data<unknown>>('/v1/resource/person'),
    getVehicle: get<Params, Data<Items>>('/v1/vehicle'),
    getVehicleInfo: get<Params, Data<Items>>('/v1/vehicle'),
    getPayment: get<Params, Data<Result>>('/v1/payment_configs'),
    getReason: get<Params, Data<unknown>>('/v1/cancellation_reason'),
    syncOffice: get<Params, Data<Items>>('/v1/branch'),
    getAgent: get<Params, Data<Items>>('/v1/agent'),
    getOfficeAndAgency: get<Params, Data<unknown>>('/v1/company/agent'),
    getTripByAgent: get<Params, Data<unknown>>('/v1/company/agent'),
    getJourney: get<Params, Data<unknown>>('/v3/company/{companyId}/trips', keepsCompany),
    getUINode: get<Params, Data<unknown>>('/v3/ui_node'),

    // Trips
    setTrip: post<object, Data<Params>>('/v1/trip/child'),
    putTrip: put<object, Data<Params>>('/v1/trip'),
    setTripV3: post('/v3/trip'),
    putTripTime: put('/v1/trip/move_trip'),
    getTripHistory: get<Params, Data<{ history?: unknown }>>('/v1/trip/history'),
    getTripStatistic: get<Params, Data<TripSummary>>('/v3/trip/summary'),
    getSellOnlineConfig: get<Params, { configs?: unknown; sellingConfigType?: string }>('/v3/selling_config'),
    getContractHistory: get<Params, Data<unknown>>('/v3/bus_contract/{tripId}/history', inPathOnly),
    deleteContract: remove('/v3/bus_contract/{tripId}', { kept: ['tripId'] }),

    // Bookings, tickets, fares and customers
    getTicket: get<Params, Data<{ tickets?: unknown }>>('/v1/booking/tickets'),
    setTicket: post<object, Data<{ tickets?: unknown }>>('/v1/booking/offline'),
    putTicket: put<{ tickets: readonly object[] } & Params, Data<Params>>('/v1/booking'),
    getTicketHistory: get<Params, Data<{ history?: string }>>('/v1/booking/history'),
    getPickUpOrDropOff: get<Params, Data<{ from?: StopPoints; to?: StopPoints }>>('/v1/trip/pickup'),
    getFare: get<Params, Data<unknown>>('/v1/fare_configs/company/{companyId}', keepsCompany),
    setDiscount: post('/v1/fare_configs'),
    getSeatFare: get('/v1/trip/seats'),
    getCustomer: get<Params, Data<unknown>>('/v1/customer'),
    getCode: get('/v1/ticket/code'),
    getBookingCode: get<Params, Data<unknown>>('/v1/booking/bylistbookingcode'),
    setRefund: post('/v3/booking/{bookingCode}/refund'),
    getSeatCode: get<Params, Data<{ coach_seat_template?: unknown }>>('/v1/trip/seats_and_info'),
    getBalance: get<Params, Data<AgentBalance>>('/v3/agent/{agentId}/balance'),
  },
);

const refused: Failure = { ok: false, kind: 'unexpected', status: 0, code: '', message: 'Undefined' };

/** The main operator system: settings, routes, trips, vehicles, staff, bookings and fares of a company. */
export const KWBOpx = {
  ...rows,
  /** The operator system keeps no push tokens. */
  setToken: async (_params?: Params): Promise<Failure> => refused,
};
