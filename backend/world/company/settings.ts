import type { Fields } from '../../http/fields';
import { HOANG_LAN, MIEN_DOI } from './companies';
import { DONG_NAI } from './places';

/** The settings of a company by group, as both settings reads show them. */
export type SettingGroups = Record<string, Fields>;

const callStatus = (
  key: number,
  description: string,
  status: number,
  backgroundColor: string,
  textColor = '#000000',
) => ({
  key,
  description,
  status,
  textColor,
  backgroundColor,
  isDisplayORN: 1,
  isDefault: key === 0 ? 1 : 0,
});

/** The company's own list; the three below nothing tell what the boarding of the passenger becomes. */
const callStatuses = [
  callStatus(0, 'Chưa gọi', 0, '#FFFFFF'),
  callStatus(100, 'Đã gọi, khách đi', 1, '#73D13D'),
  callStatus(200, 'Không nghe máy', -1, '#FFD829'),
  callStatus(600, 'Số không đúng', -1, '#000000', '#FFFFFF'),
  callStatus(-1, 'Khách không đi', -1, '#DD2C00', '#FFFFFF'),
  callStatus(-2, 'Khách tự đến bến', 1, '#84E6F8'),
  callStatus(-3, 'Khách đã lên xe', 1, '#52C41A'),
];

const switches = (on: string[], off: string[]): Fields =>
  Object.fromEntries([...on.map((name) => [name, 1]), ...off.map((name) => [name, 0])]);

const driverSettings = {
  ...switches(
    [
      'DISPLAY_THE_GUEST_NAME_FIELD',
      'DISPLAY_PHONE_NUMBER_FIELD',
      'PHONE_NUMBER_REQUIRED',
      'ENTER_SURCHARGE_PICK_UP',
      'ALLOW_TO_VIEW_BRANCH_STATISTICS',
      'ALLOW_USER_MAPS',
    ],
    [
      'NAME_REQUIRED',
      'ENTER_SURCHARGE',
      'ENTER_SURCHARGE_DROP_OFF',
      'ENTER_SALE',
      'REQUIRE_CALLING_NOTE',
      'AUTOMATIC_ADD_PREFIX_TO_PHONE',
    ],
  ),
  ENTER_PICK_UP_DROP_OFF: 2,
  DISPLAY_LIST_GROUP_PASSENGER: '1',
  AUTOMATIC_ADD_PREFIX_TO_PHONE_VALUE: '',
  DISPLAY_LIST_BEFORE_DEPARTURE_TIME: 60,
  WATCH_TRIP_LIMIT: '120|720',
  // Each group of the passenger list: whether it is shown, and its place
  SELECTION_AND_ORDER_DISPLAY: '1|1~1|2~0|3~1|4~0|5',
  // What only the drivers' app knows
  DRIVER_APP_VERSION: '3.2',
};

const noticeSettings = {
  vehicle_management_registry: 1,
  vehicle_management_before_registry_deadline: 15,
  vehicle_management_maintenance: 0,
  vehicle_management_before_maintenance_time: 7,
  trips_reminder: 'ALL',
};

const repricing: SettingGroups = {
  ACCOUNT: { CHECK_DEVICE_LOGIN: 0 },
  DRIVER: driverSettings,
  NOTI: noticeSettings,
  BOOKING_SHEET: {
    allow_booking_price_change_on_route_change: '1',
    allow_payment_price_change_on_route_change: 1,
    allow_change_ticket_price_when_change_seat: 1,
    allow_move_cancelled_ticket: 1,
    allow_move_ticket_has_cancel_fee: 0,
    stage_bks_mode: 0,
    auto_generate_serial: 0,
    auto_map_ticket: 1,
    map_ticket_strategy: 'seat_code',
    is_hide_cancel_list: 0,
    is_use_transfer_management: 1,
    data_view_mode: '{"mode":"RAW"}',
  },
  CALL_CENTER: { call_status_list: JSON.stringify(callStatuses) },
  CGX: { ALLOW_CREATE_ORDER: 1, ALLOW_MANAGE_SHIPPING: 0, AUTOMACTIC_REVENUE_REPORT: 0 },
  INVOICE: { enabled: 1, auto_check_invoice_checkbox: '{"is_check_by_none":1}', payment_required: 0 },
  SLX: { booking_confirmation_countdown: 45 },
  FORM_U: {
    stage_pickup_configs: JSON.stringify({ [DONG_NAI]: { allow_pickup: false, allow_dropoff: true } }),
    default_payment_type: 0,
  },
  DATA: { search_range: '{"min_time":"90 days","max_time":"60 days"}' },
  KWB_FEATURE: { data_view_mode: 'SYNCED' },
};

const stages: SettingGroups = {
  ACCOUNT: { CHECK_DEVICE_LOGIN: 0 },
  DRIVER: driverSettings,
  NOTI: noticeSettings,
  BOOKING_SHEET: { stage_bks_mode: 1, allow_change_ticket_price_when_change_seat: 0 },
  CALL_CENTER: {},
  CGX: {},
  INVOICE: { enabled: 0 },
  SLX: {},
  FORM_U: {},
  DATA: {},
  KWB_FEATURE: {},
};

export const seedSettings = () =>
  new Map([
    [HOANG_LAN, structuredClone(repricing)],
    [MIEN_DOI, structuredClone(stages)],
  ]);

const field = (name: string, note = '', isRequired = 0, isDisplay = 1) => ({
  name,
  note,
  is_display: isDisplay,
  is_required: isRequired,
  field_name: name === 'SNote' ? 'Ghi chú nội bộ' : null,
  row: name === 'SNote' ? 2 : 1,
  col: 1,
});

const shown = [
  'CallerPhone',
  'FullName',
  'Email',
  'CustomerBirthday',
  'CustomerIdNumber',
  'PickupInfo',
  'TransferInfo',
  'DropOffInfo',
  'DropOffTransferInfo',
  'Note',
  'SNote',
  'Fare',
  'Discount',
  'CouponCode',
  'Surcharge',
  'PickupSurcharge',
  'TransferSurcharge',
  'DropOffSurcharge',
  'ArriveTransferSurcharge',
  'EatingFare',
  'Code',
  'ChooseTicketStatus',
  'PaymentType',
  'BranchName',
  'AgentName',
  'RootFare',
  'TotalRootFare',
  'AuthorizePrice',
  'ToTalFare',
  'CreatedType',
];

/** Which fields the booking form has. */
export const formFields = [
  field('PhoneNumbers', '', 1),
  ...shown.map((name) => field(name)),
  field('button', 'Nút in vé'),
  field('button', 'Nút in vé (bắt buộc thanh toán)'),
];

/** Flags of a company's own script, by the name under which the script sets them. */
export type ScriptFlags = Record<string, string | number | boolean | readonly string[]>;

export const seedScripts = () =>
  new Map<number, ScriptFlags>([
    [
      HOANG_LAN,
      {
        _allowGroupByCode: true,
        _bookTicketContract: true,
        _qPayOfDriver: false,
        _editUpdateFormTimeout: 300,
        _seatHoldTimeout: 600,
        _printETicketOnlyOne: false,
        _isShowInvoice: true,
        _isTransferToggle: true,
        _copyField: ['PhoneNumbers', 'FullName', 'Code', 'BookingCode'],
        _reqFieldUpdateForm: ['PhoneNumbers'],
      },
    ],
  ]);

export const scriptText = (flags: ScriptFlags) =>
  `window.companyCustom = {\n${Object.entries(flags)
    .map(([name, value]) => `  ${name}: ${JSON.stringify(value)},`)
    .join('\n')}\n};\n`;
