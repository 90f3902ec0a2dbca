/*
 * Gathers fixed values, store links and page scripts in one read-only object. The scripts are
 * plain strings here: they run inside a web page, so they can use nothing of the app's own scope,
 * and the compiler does not check what they contain.
 */
import { TICKET_FIELDS } from './ticketFields';

/**
 * The closing `true;` gives the script a plain result, which React Native's web view asks of
 * injected code; the other scripts end the same way.
 */
const PRINT_VIEWPORT_SCRIPT = `(() => {
  const meta = document.createElement('meta');
  meta.setAttribute('name', 'viewport');
  meta.setAttribute('content', 'width=device-width, initial-scale=1, maximum-scale=1, user-scalable=2.0');
  document.head.appendChild(meta);
})(); true;`;

/**
 * Only a width of 80mm in the element's own style attribute is taken away; one from a style sheet
 * does not show up in `element.style` and stays.
 */
const PRINT_WIDTH_SCRIPT = `(() => {
  document.querySelectorAll('div').forEach((element) => {
    if (element.style.width === '80mm') element.style.removeProperty('width');
  });
})(); true;`;

/**
 * Removes the first match only; `?.` lets a page without such a bar pass without an error.
 */
const HIDE_NAVBAR_SCRIPT = `document.querySelector('.navbar')?.remove(); true;`;

/**
 * The bridge object exists only inside the app's web view, so in an ordinary browser the message
 * goes nowhere. The data is passed on unchanged, and the bridge expects a string.
 */
const PAGE_MESSAGE_SCRIPT = `window.addEventListener('message', ({ data }) => {
  window.ReactNativeWebView?.postMessage(data);
}); true;`;

/**
 * Write each setting out as `process.env.EXPO_PUBLIC_...`: Expo replaces that very expression in a
 * build, and the settings test searches for it, so a computed name would escape both.
 */
export const AppConstants = {
  STATUS_OK: 200,
  COUNTDOWN: 30,

  SERVICE_SCHEMA: 'ServiceSchema',
  MEMBER_SCHEMA: 'MemberSchema',
  TEMPLATE_SCHEMA: 'TemplateSchema',
  SEAT_SCHEMA: 'SeatSchema',
  VEHICLE_SCHEMA: 'VehicleSchema',
  PAYMENT_SCHEMA: 'PaymentSchema',
  REASON_SCHEMA: 'ReasonSchema',
  COMPANY_SCHEMA: 'CompanySchema',
  SHIFT_SCHEMA: 'ShiftSchema',
  AREA_SCHEMA: 'AreaSchema',
  WAREHOUSE_SCHEMA: 'WarehouseSchema',
  EXTRA_FEE_SCHEMA: 'ExtraFeeSchema',
  SHIPPING_PACKAGE_SCHEMA: 'ShippingPackageSchema',
  HISTORY_SCHEMA: 'HistorySchema',
  AGENT_SCHEMA: 'AgentSchema',
  NOTIFICATION_SCHEMA: 'NotificationSchema',
  OFFICE_SCHEMA: 'OfficeSchema',

  URL_PATTERN: '',
  DYNAMIC_URL_PATTERN: '',
  APP_STORE_LINK: process.env.EXPO_PUBLIC_APP_STORE_LINK ?? '',
  PLAY_STORE_LINK: process.env.EXPO_PUBLIC_PLAY_STORE_LINK ?? '',
  BANNER_OPX_LINK: process.env.EXPO_PUBLIC_OPERATOR_BANNER_LINK ?? '',
  BANNER_CGX_LINK: process.env.EXPO_PUBLIC_GOODS_BANNER_LINK ?? '',
  PROVIDER_STATE_CITIES_LINK: process.env.EXPO_PUBLIC_PROVINCES_LINK ?? '',
  REGISTER_FORM_LINK: process.env.EXPO_PUBLIC_REGISTER_FORM_LINK ?? '',
  SUPPORT_FORM_LINK: process.env.EXPO_PUBLIC_SUPPORT_FORM_LINK ?? '',

  INJECTED_JAVASCRIPT_PRINT: PRINT_VIEWPORT_SCRIPT,
  INJECTED_USERSCRIPT_PRINT: PRINT_WIDTH_SCRIPT,
  INJECTED_JAVASCRIPT_NAVBAR: HIDE_NAVBAR_SCRIPT,
  INJECTED_JAVASCRIPT_MESSAGE: PAGE_MESSAGE_SCRIPT,
  TICKET_FIELDS,
} as const;
