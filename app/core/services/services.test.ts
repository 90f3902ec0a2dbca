import fastify, { type FastifyRequest } from 'fastify';
import { parse } from 'qs';
import { port } from '../testing/services';
import * as services from '.';

/**
 * Each method as the services expect it: verb, path, and what becomes of the caller's record. Fields of the path
 * leave it, unless they are also sent ("+field") or the request carries only the field "body", or nothing.
 */
const expected = {
  KWBAuth: `
    connect POST /account/v1/oauth/token
    refresh POST /account/v1/oauth/token
    profile GET /account/v1/user
    password PUT /account/v1/user/changepassword
    getAccount GET /account/v1/user/company/{companyId}
    getSubAccount GET /account/v1/user/subaccount
    getSwitchOfficeToken POST /account/v1/user/switch-subaccount
    getDevice GET /account/v1/devices
    putDevice PUT /account/v1/devices/{id}?company_id={companyId} +id
    getEmployee GET /account/v1/person
    putEmployee PUT /account/v1/person/{id} +id -companyId
    setEmployee POST /account/v1/person
    getRole GET /account/v1/role companyId>comp_id
    setExpiredLogin POST /account/v1/user/expire_login_session
    actionEmployee PUT /account/v1/person/{id} +id -companyId`,
  KWBAdmin: `
    getService GET /parse/parse/classes/Config`,
  KWBUser: `
    getCompany GET /profile/company/{companyId}
    getReview GET /profile/company/reviews
    postReply POST /profile/reviews/{reviewId}/reply
    putReply PUT /profile/reviews/{reviewId}/reply/{replyId}
    deleteReply DELETE /profile/reviews/{reviewId}/reply/{replyId}`,
  KWBNotification: `
    setToken POST /notification/v1/token
    deleteToken DELETE /notification/v1/token/{owner_id}
    getUnSeenNotification GET /notification/v1/notification/unseen
    getNotification GET /notification/v1/notification/by-type
    seenAllNotification PUT /notification/v1/notification/seen/all
    readNotification PUT /notification/v1/notification/read/{id}
    readAllNotification PUT /notification/v1/notification/read/all`,
  KWBConfiguration: `
    getCouponGroup GET /configuration/coupon_group
    getCouponGroupById GET /configuration/coupon_group/{id} +id
    getDealTemplate GET /configuration/deal_template
    getDealRegistration GET /configuration/deal_registration`,
  KWBOpx: `
    setPassword PUT /opx/v1/user/changepassword
    getUser GET /opx/v1/user
    getCompany GET /opx/v1/company/all
    getInfo GET /opx/v3/company/{companyId}
    getCompanyInfo GET /opx/v1/company/{companyId}
    getConfig GET /opx/v1/company/{companyId}/settings/ACCOUNT
    getSystemConfig GET /opx/v3/account/{userId}/settings
    getInvoiceSerialSuggestion GET /opx/v3/trip_serial/suggestion
    getTripSerial GET /opx/v3/trip_serial
    getSignature GET /opx/v3/signature
    getFormUConfig GET /opx/v1/company/{companyId}/form_u
    getInspectConfig GET /opx/v1/inspect/config?comp_id={companyId} nothing
    setInspectConfig POST /opx/v1/inspect/config
    putInspectConfig PUT /opx/v1/inspect/{id}/config +id
    deleteInspectConfig DELETE /opx/v1/inspect/{inspectId}/config +inspectId
    getDriverConfig GET /opx/v1/company/{companyId}/settings/DRIVER nothing
    getNotificationConfig GET /opx/v1/company/{companyId}/settings/NOTI nothing
    putDriverConfig PUT /opx/v1/company/{companyId}/settings/DRIVER body
    putBookingSheetConfig PUT /opx/v1/company/{companyId}/settings/BOOKING_SHEET body
    putCGXConfig PUT /opx/v1/company/{companyId}/settings/CGX body
    putAccountConfig PUT /opx/v1/company/{companyId}/settings/ACCOUNT body
    putNotificationConfig PUT /opx/v1/company/{companyId}/settings/NOTI body
    getCities GET /opx/v1/area/city
    getDistricts GET /opx/v1/area/district
    getWards GET /opx/v1/area/ward
    getDealRegistration GET /opx/v3/deal_registration/list
    setDealRegistration POST /opx/v3/deal_registration
    getPoint GET /opx/v3/company/{companyId}/routes/areas
    getRouteAndTrip GET /opx/v1/trip/get_trips
    getGroupRoute GET /opx/v1/route/group
    getTrip GET /opx/v3/trip/stage
    getTripV3 GET /opx/v3/trip
    getArea GET /opx/v1/area
    getAreaGroup GET /opx/v1/area_group
    getTemplate GET /opx/v1/resource/seat_template
    getSeat GET /opx/v1/seat_templates/company/{companyId} +companyId
    getSeatTemplate GET /opx/v1/seat_templates/company/{companyId} +companyId
    getMember GET /opx/v1/resource/person
    getVehicle GET /opx/v1/vehicle
    getVehicleInfo GET /opx/v1/vehicle
    getPayment GET /opx/v1/payment_configs
    getReason GET /opx/v1/cancellation_reason
    syncOffice GET /opx/v1/branch
    getAgent GET /opx/v1/agent
    getOfficeAndAgency GET /opx/v1/company/agent
    getTripByAgent GET /opx/v1/company/agent
    getJourney GET /opx/v3/company/{companyId}/trips +companyId
    getUINode GET /opx/v3/ui_node
    setTrip POST /opx/v1/trip/child
    putTrip PUT /opx/v1/trip
    setTripV3 POST /opx/v3/trip
    putTripTime PUT /opx/v1/trip/move_trip
    getTripHistory GET /opx/v1/trip/history
    getTripStatistic GET /opx/v3/trip/summary
    getSellOnlineConfig GET /opx/v3/selling_config
    getContractHistory GET /opx/v3/bus_contract/{tripId}/history nothing
    deleteContract DELETE /opx/v3/bus_contract/{tripId} +tripId
    getTicket GET /opx/v1/booking/tickets
    setTicket POST /opx/v1/booking/offline
    putTicket PUT /opx/v1/booking
    getTicketHistory GET /opx/v1/booking/history
    getPickUpOrDropOff GET /opx/v1/trip/pickup
    getFare GET /opx/v1/fare_configs/company/{companyId} +companyId
    setDiscount POST /opx/v1/fare_configs
    getSeatFare GET /opx/v1/trip/seats
    getCustomer GET /opx/v1/customer
    getCode GET /opx/v1/ticket/code
    getBookingCode GET /opx/v1/booking/bylistbookingcode
    setRefund POST /opx/v3/booking/{bookingCode}/refund
    getSeatCode GET /opx/v1/trip/seats_and_info
    getBalance GET /opx/v3/agent/{agentId}/balance`,
  KWBComi: `
    getDiscount GET /comi/discount
    getDiscountPreview GET /comi/discount/preview`,
  KWBTransit: `
    getShift GET /transit/transit_shift
    getArea GET /transit/transit_area
    getRequest GET /transit/customer_request`,
  KWBInvoice: `
    getInvoiceTicket GET /invoice/v1/invoice/search
    getInvoiceTicketV2 GET /invoice/v2/invoice/search
    getInvoiceTemplate GET /invoice/v1/invoice/templates
    getInvoiceTemplate2 GET /invoice/v1/invoice-template
    getInvoiceReceipt GET /invoice/v1/invoice/download
    getInvoiceReceiptV2 POST /invoice/v2/invoice/download
    postPublishInvoice POST /invoice/v1/invoice/publish
    postPublishInvoiceV2 POST /invoice/v2/invoice/publish
    getInvoice GET /invoice/v1/invoice
    createInvoice POST /invoice/v1/invoice
    createInvoiceV2 POST /invoice/v2/invoice
    putInvoice PUT /invoice/v1/invoice/{id} body
    putInvoiceV2 POST /invoice/v2/invoice
    getProviderSetting GET /invoice/v1/provider-setting
    getBucket GET /invoice/v1/bucket
    postBucket POST /invoice/v1/bucket
    getCount GET /invoice/v1/invoice/count`,
  KWBSearch: `
    getTicketByPhone GET /search/qktrip/code
    getTicketByCode GET /search/qktrip/code
    getTicketByName GET /search/qktrip/code
    getStatus GET /search/daterange/count
    getBookingCode GET /search/daterange`,
  KWBTracking: `
    trackEvent POST /tracking/slx/events/collect`,
  KWBReport: `
    getDashboard GET /report/dashboard
    setDashboard POST /report/dashboard?company_id={companyId}
    setChart POST /report/chart?company_id={companyId}
    getInfo GET /report/chart/type/{type} nothing
    getData GET /report/chart/{id}/data
    getDataV2 GET /report/chart/none/data
    getReport GET /report/report/{id}/query`,
  KWBGate: `
    setOrder POST /gate/v1/order`,
};

type Fields = Record<string, unknown>;
type Method = (record: Fields) => Promise<unknown>;

const inPaths = 'id companyId userId reviewId replyId owner_id inspectId tripId bookingCode agentId type'.split(' ');

/** One value for every field that a path may name; "a/b" must stay one segment. */
const record = (): Fields => ({
  ...Object.fromEntries(inPaths.map((name) => [name, `${name}/1`])),
  body: { own: '1' },
  where: { list: ['1', '2'] },
});

const seen: Pick<FastifyRequest, 'method' | 'url' | 'body'>[] = [];
const server = fastify();
const clients = services as unknown as Record<string, Record<string, Method>>;

beforeAll(async () => {
  server.all('*', async ({ method, url, body }) => {
    seen.push({ method, url, body });
    return {};
  });
  await server.listen({ port, host: '127.0.0.1' });
});
afterAll(() => server.close());

/** What the service must receive, and what is left of the caller's record. */
function shapeOf(verb: string, pattern: string, rules: string[]) {
  const left = record();
  const sendsRecord = !rules.includes('nothing') && !rules.includes('body');
  const url = pattern.replace(/\{(\w+)\}/g, (_, name: string) => {
    if (sendsRecord && !rules.includes(`+${name}`)) delete left[name];
    return encodeURIComponent(`${name}/1`);
  });
  if (rules.includes('companyId>comp_id')) left.comp_id = left.companyId;
  if (rules.some((rule) => /^(-companyId|companyId>)/.test(rule))) delete left.companyId;

  const content = sendsRecord ? left : rules.includes('body') ? left.body : undefined;
  const [path, query = ''] = url.split('?');
  const inQuery = verb === 'GET' || verb === 'DELETE' ? (content as object) : {};
  const body = verb === 'GET' ? undefined : content;
  return { method: verb, path, query: { ...parse(query), ...inQuery }, body, left };
}

test.each(Object.entries(expected))('%s sends each request as its service expects it', async (name, methods) => {
  const client = clients[name] ?? {};
  const rows = methods
    .trim()
    .split('\n')
    .map((line) => line.trim().split(' '));
  expect(Object.keys(client)).toEqual(expect.arrayContaining(rows.map(([method]) => method)));
  for (const [method = '', verb = '', pattern = '', ...rules] of rows) {
    const left = record();
    await client[method]?.(left);
    const request = seen.pop();
    const [path, query = ''] = (request?.url ?? '').split('?');
    const shape = { method: request?.method, path, query: parse(query), body: request?.body, left };
    expect({ [method]: shape }).toEqual({ [method]: shapeOf(verb, pattern, rules) });
  }
});
