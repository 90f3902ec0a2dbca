/**
 * The addresses of every service on the local back end. A browser page reaches them on its own address;
 * for a phone, `origin` names the machine.
 */
export const localServices = (origin = '') => ({
  EXPO_PUBLIC_ACCOUNT_URL: `${origin}/account`,
  EXPO_PUBLIC_OPERATOR_URL: `${origin}/opx`,
  EXPO_PUBLIC_COMMISSION_URL: `${origin}/comi`,
  EXPO_PUBLIC_NOTIFICATION_URL: `${origin}/notification`,
  EXPO_PUBLIC_TRANSIT_URL: `${origin}/transit`,
  EXPO_PUBLIC_INVOICE_URL: `${origin}/invoice`,
  EXPO_PUBLIC_CONTRACT_SEARCH_URL: `${origin}/search`,
  EXPO_PUBLIC_TRACKING_URL: `${origin}/tracking`,
  EXPO_PUBLIC_REPORT_URL: `${origin}/report`,
  EXPO_PUBLIC_REVIEW_URL: `${origin}/profile`,
  EXPO_PUBLIC_CONFIGURATION_URL: `${origin}/configuration`,
  EXPO_PUBLIC_PAYMENT_GATE_URL: `${origin}/gate`,
  EXPO_PUBLIC_SERVICE_LIST_URL: `${origin}/parse`,
  EXPO_PUBLIC_VEHICLE_POSITION_URL: `${origin}/trips`,
  EXPO_PUBLIC_SOCKET_URL: origin,
  EXPO_PUBLIC_COMPANY_SCRIPT_URL: `${origin}/scripts`,
  EXPO_PUBLIC_DYNAMIC_REPORT_PAGE: `${origin}/pages/report`,
  EXPO_PUBLIC_PRINT_PAGE: `${origin}/pages/print`,
  EXPO_PUBLIC_OPERATOR_ADMIN_PAGE: `${origin}/pages/admin`,
  EXPO_PUBLIC_SALES_ADMIN_PAGE: `${origin}/pages/sales`,
  EXPO_PUBLIC_PUSH_APP_ID: '00000000-0000-4000-8000-000000000001',
  EXPO_PUBLIC_GATE_CLIENT_ID: '00000000-0000-4000-8000-000000000002',
  EXPO_PUBLIC_SERVICE_LIST_CREDENTIAL: 'bG9jYWw6c2VydmljZXM=',
  EXPO_PUBLIC_LOGIN_BANNERS: [1, 2, 3]
    .map((number) => `${origin}/pages/banners/${number} ${origin}/pages/banners/${number}.svg`)
    .join(' '),
  EXPO_PUBLIC_ACCOUNTS_WITHOUT_BANNER: '',
});
