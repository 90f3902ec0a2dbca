/*
 * Checks what four groups of settings write back once a user has changed something in them. Most
 * cases lay a few stored values over a common fixture, apply the change and give the expected body
 * as its difference from a common one. The bodies differ in reach: the booking sheet and goods
 * write a fixed set of names, while the driver app and reminders return the whole stored group
 * with changes over it.
 */
import {
  bookingSheetBody,
  driverAppBody,
  goodsBody,
  remindersBody,
  routeField,
  type BookingSheet,
  type DriverApp,
  type Reminders,
} from '.';

/** As JSON sends it: what has no value is left out. */
const sent = (body: unknown) => JSON.parse(JSON.stringify(body)) as Record<string, unknown>;

/**
 * Numbers and their texts are mixed on purpose: '1' and 1 must both read as on, and '2' must match
 * the option 2.
 */
const sheet = {
  allow_booking_price_change_on_route_change: '1',
  allow_change_ticket_price_when_change_seat: '1',
  allow_move_cancelled_ticket: 1,
  stage_bks_mode: '2',
  auto_generate_serial: 1,
  map_ticket_strategy: 'seat_code',
  transfer_management_lite_mode: 1,
  deny_duplicate_serial: 1,
  is_use_new_ui: 'yes',
  data_view_mode: '{"mode":"SYNCED"}',
};

/**
 * Switches that `sheet` lacks are written as 0, not left out. Its price change on a route change
 * and its data view mode do not appear here, as this body does not carry them.
 */
const sheetBody = {
  allow_change_ticket_price_when_change_seat: 1,
  allow_move_cancelled_ticket: 1,
  allow_move_ticket_has_cancel_fee: 0,
  auto_map_ticket: 0,
  map_ticket_strategy: 'seat_code',
  print_ticket_after_departure: 0,
  is_hide_cancel_list: 0,
  stage_bks_mode: 2,
  is_use_draft_ticket_module: 0,
  is_require_transfer_area: 0,
  is_use_transfer_management: 0,
  transfer_management_lite_mode: 1,
  auto_generate_serial: 1,
  deny_duplicate_serial: 1,
  is_use_new_ui: 'yes',
};

// An unknown serial rule falls back to 0, while an unknown stage mode or strategy becomes
// undefined and its name drops out of the body.
test.each<[string, object, Partial<BookingSheet>, object]>([
  ['untouched', {}, {}, {}],
  ['a switch', {}, { allowMovePaidCanceledTicket: false }, { allow_move_cancelled_ticket: 0 }],
  [
    'choices',
    {},
    { stageModeValue: 0, mapTicketStrategy: 'location' },
    { stage_bks_mode: 0, map_ticket_strategy: 'location' },
  ],
  [
    'what a colleague has changed',
    { auto_map_ticket: 1 },
    { isHideCancelTicket: true },
    { auto_map_ticket: 1, is_hide_cancel_list: 1 },
  ],
  ['a serial rule that is no option', { auto_generate_serial: 7 }, {}, { auto_generate_serial: 0 }],
  [
    'other choices that are none',
    { stage_bks_mode: 5, map_ticket_strategy: '' },
    {},
    { stage_bks_mode: undefined, map_ticket_strategy: undefined },
  ],
  ['the old interfaces', { dashboard_url: '/d', is_use_react_ui: 0 }, {}, { dashboard_url: '/d', is_use_react_ui: 0 }],
])('booking sheet: %s', (_, stored, changed, expected) => {
  // An undefined in `expected` first overrides the value from `sheetBody` and is then dropped by
  // `sent`, so such a row demands that the name is not written.
  expect(sent(bookingSheetBody({ ...sheet, ...stored }, changed))).toEqual(sent({ ...sheetBody, ...expected }));
});

// OTHER must not come back, and shipping, which is not stored, is written as 0. Turning orders off
// leaves the stored revenue report at 1.
test('goods: the third name keeps its spelling, also while no orders are made', () => {
  const stored = { ALLOW_CREATE_ORDER: '1', AUTOMACTIC_REVENUE_REPORT: 1, OTHER: 1 };
  expect(goodsBody(stored, { isAllowCreateOrder: false })).toEqual({
    ALLOW_CREATE_ORDER: 0,
    ALLOW_MANAGE_SHIPPING: 0,
    AUTOMACTIC_REVENUE_REPORT: 1,
  });
});

/**
 * ENTER_SALE is 2, which the form reads as off, yet it must go back as 2 while untouched. The
 * second passenger group has no number and must survive being split and joined again.
 */
const driver = {
  NAME_REQUIRED: '1',
  ENTER_SALE: 2,
  DISPLAY_LIST_BEFORE_DEPARTURE_TIME: 60,
  WATCH_TRIP_LIMIT: '120|720',
  SELECTION_AND_ORDER_DISPLAY: '1|2~0|~1|1',
  UNKNOWN: [1],
};

// The window is one text of two ends, so changing one needs the other from what is stored: '30|60'
// with 90 typed gives '30|90'. Passenger groups are sorted by `index` before they are joined, so 2
// and 0 come out as '1|2~0|1'.
test.each<[string, object, Partial<DriverApp>, object]>([
  ['untouched', {}, {}, { DISPLAY_LIST_BEFORE_DEPARTURE_TIME: '60' }],
  ['switches', {}, { ENTER_SALE: true, NAME_REQUIRED: false }, { ENTER_SALE: 1, NAME_REQUIRED: 0 }],
  ['one end of the window', { WATCH_TRIP_LIMIT: '30|60' }, { afterMinutes: '90' }, { WATCH_TRIP_LIMIT: '30|90' }],
  [
    'a choice and a prefix',
    {},
    { DISPLAY_LIST_GROUP_PASSENGER: 2, phonePrefix: '171' },
    { DISPLAY_LIST_GROUP_PASSENGER: 2, AUTOMATIC_ADD_PREFIX_TO_PHONE_VALUE: '171' },
  ],
  ['no groups', { SELECTION_AND_ORDER_DISPLAY: undefined }, {}, { SELECTION_AND_ORDER_DISPLAY: '' }],
  [
    'groups, which keep their places',
    {},
    {
      displayOrderRule: [
        { index: 2, text: '', isDisplay: '0', value: '1' },
        { index: 0, text: '', isDisplay: '1', value: '2' },
      ],
    },
    { SELECTION_AND_ORDER_DISPLAY: '1|2~0|1' },
  ],
])('driver app: %s', (_, stored, changed, expected) => {
  const group = { ...driver, ...stored };
  // The minutes are stored as the number 60 but go back as text, even when nothing was changed.
  const body = { ...group, DISPLAY_LIST_BEFORE_DEPARTURE_TIME: '60', ...expected };
  expect(sent(driverAppBody(group, changed))).toEqual(sent(body));
});

const noticeGroup = { vehicle_management_registry: 1, vehicle_management_before_registry_deadline: 7, other: 'x' };
// With routes 12, 13 and 30, the text becomes ALL just when the set holds exactly these. The
// unlisted 99 makes it four, so the ids stay spelled out, with 12 added at the end. A list that
// names all three is not shortened unless a route was turned.
test.each<[string, unknown, Partial<Reminders>, object]>([
  ['a switch', 'ALL', { isVehicleManagementRegistry: false }, { vehicle_management_registry: 0 }],
  [
    'typed days',
    '',
    { vehicleManagementBeforeRegistryDeadline: '0' },
    { vehicle_management_before_registry_deadline: '0' },
  ],
  ['all routes, by their names', '13,12,30', { isVehicleManagementRegistry: true }, {}],
  ['one route less than all', 'ALL', { [routeField('12')]: false }, { trips_reminder: '13,30' }],
  ['a route that a colleague has turned off already', '13', { [routeField('12')]: false }, {}],
  ['the only route that the user sells', '', { [routeField('12')]: true }, { trips_reminder: '12' }],
  ['the last route that was off', '13,30', { [routeField('12')]: true }, { trips_reminder: 'ALL' }],
  ['a route beside one that is no more', '99,13,30', { [routeField('12')]: true }, { trips_reminder: '99,13,30,12' }],
])('reminders: %s changes, and nothing else', (_, trips_reminder, changed, expected) => {
  const stored = { ...noticeGroup, trips_reminder };
  expect(remindersBody(stored, changed, ['12', '13', '30'])).toEqual({ ...stored, ...expected });
});
