/** A page on the browser's own address is named by its path alone; whoever opens it needs the whole address. */
export const wholeAddress = (address = '') =>
  address.startsWith('/') && typeof location !== 'undefined' ? location.origin + address : address;

/** The configuration of one build. Addresses and keys are settings, listed in .env.example. */
export const AppEnvironment = {
  /** The role of this build: it selects the stack after sign-in and the role's part of remote lists. */
  ROLE_APP: 'Manager',
  /** Admits a user whose role group lies outside 1 to 5. */
  ROLE_PERMISSION: '|70002|',
  PRODUCT_NAME: 'ORN',
  /** Under this product the drivers' own app signs in. */
  DRIVER_APP_PRODUCT: process.env.EXPO_PUBLIC_DRIVER_APP_PRODUCT ?? '',

  ONE_SIGNAL_APP_ID: process.env.EXPO_PUBLIC_PUSH_APP_ID ?? '',
  Q_GATE_CLIENT_ID: process.env.EXPO_PUBLIC_GATE_CLIENT_ID ?? '',
  PARSE_TOKEN: process.env.EXPO_PUBLIC_SERVICE_LIST_CREDENTIAL ?? '',

  ACCOUNT_SERVICE_URL: process.env.EXPO_PUBLIC_ACCOUNT_URL ?? '',
  OPX_URL: process.env.EXPO_PUBLIC_OPERATOR_URL ?? '',
  Q_COMI_URL: process.env.EXPO_PUBLIC_COMMISSION_URL ?? '',
  NOTIFICATION_URL: process.env.EXPO_PUBLIC_NOTIFICATION_URL ?? '',
  Q_TRANSIT_URL: process.env.EXPO_PUBLIC_TRANSIT_URL ?? '',
  INVOICE_URL: process.env.EXPO_PUBLIC_INVOICE_URL ?? '',
  QK_TRIP_URL: process.env.EXPO_PUBLIC_CONTRACT_SEARCH_URL ?? '',
  Q_TRACKING_URL: process.env.EXPO_PUBLIC_TRACKING_URL ?? '',
  REPORT_URL: process.env.EXPO_PUBLIC_REPORT_URL ?? '',
  USER_PROFILE_SERVICE_URL: process.env.EXPO_PUBLIC_REVIEW_URL ?? '',
  Q_CONFIGURATION: process.env.EXPO_PUBLIC_CONFIGURATION_URL ?? '',
  Q_GATE_URL: process.env.EXPO_PUBLIC_PAYMENT_GATE_URL ?? '',
  PARSE_URL: process.env.EXPO_PUBLIC_SERVICE_LIST_URL ?? '',
  TRIP_SERVICE_URL: process.env.EXPO_PUBLIC_VEHICLE_POSITION_URL ?? '',
  SOCKET_URL: process.env.EXPO_PUBLIC_SOCKET_URL ?? '',
  STATIC_FILES_URL: process.env.EXPO_PUBLIC_STATIC_FILES_URL ?? '',
  /** The name of a company's custom script; each company has a folder of its own. */
  COMPANY_SCRIPT_FILE: process.env.EXPO_PUBLIC_COMPANY_SCRIPT_FILE ?? '',

  DYNAMIC_REPORT_URL: wholeAddress(process.env.EXPO_PUBLIC_DYNAMIC_REPORT_PAGE),
  PRINT_PAGE_URL: wholeAddress(process.env.EXPO_PUBLIC_PRINT_PAGE),
  OPX_HOME_URL: wholeAddress(process.env.EXPO_PUBLIC_OPERATOR_ADMIN_PAGE),
  SLX_ADMIN_URL: wholeAddress(process.env.EXPO_PUBLIC_SALES_ADMIN_PAGE),
  CAMPAIGN_TERMS_URL: wholeAddress(process.env.EXPO_PUBLIC_CAMPAIGN_TERMS_PAGE),
  /** Tells how the incident score comes about. */
  INCIDENT_SCORE_URL: wholeAddress(process.env.EXPO_PUBLIC_INCIDENT_SCORE_PAGE),

  CGX_URL: process.env.EXPO_PUBLIC_GOODS_URL ?? '',
  CGX_V2_URL: process.env.EXPO_PUBLIC_GOODS_V2_URL ?? '',
  OPX_ADMIN_URL: process.env.EXPO_PUBLIC_OPERATOR_ADMIN_URL ?? '',
  CGX_ADMIN_URL: process.env.EXPO_PUBLIC_GOODS_ADMIN_URL ?? '',
  CGX_HOME_URL: wholeAddress(process.env.EXPO_PUBLIC_GOODS_HOME_PAGE),
  NOTIFIER_URL: process.env.EXPO_PUBLIC_NOTIFIER_URL ?? '',
  THIRD_PARTY_LOGISTICS_URL: process.env.EXPO_PUBLIC_LOGISTICS_URL ?? '',
  IMG_URL: process.env.EXPO_PUBLIC_PICTURE_URL ?? '',
} as const;

/** The services that the user's access token may be sent to. */
export const tokenAddresses: readonly string[] = [
  AppEnvironment.ACCOUNT_SERVICE_URL,
  AppEnvironment.OPX_URL,
  AppEnvironment.Q_COMI_URL,
  AppEnvironment.NOTIFICATION_URL,
  AppEnvironment.Q_TRANSIT_URL,
  AppEnvironment.INVOICE_URL,
  AppEnvironment.QK_TRIP_URL,
  AppEnvironment.Q_TRACKING_URL,
  AppEnvironment.REPORT_URL,
  AppEnvironment.USER_PROFILE_SERVICE_URL,
  AppEnvironment.Q_CONFIGURATION,
  AppEnvironment.Q_GATE_URL,
  AppEnvironment.PARSE_URL,
  AppEnvironment.TRIP_SERVICE_URL,
  AppEnvironment.DYNAMIC_REPORT_URL,
  AppEnvironment.PRINT_PAGE_URL,
  AppEnvironment.OPX_HOME_URL,
  AppEnvironment.SLX_ADMIN_URL,
].filter((address) => address !== '');

export interface LoginBanner {
  link: string;
  image: string;
}

/** Three banners for the sign-in page: link and image, one after the other, separated by blanks. */
const banners: string[] = (process.env.EXPO_PUBLIC_LOGIN_BANNERS ?? '').split(' ').filter(Boolean);

export const loginBanners: readonly LoginBanner[] = banners.flatMap((link, index) =>
  index % 2 === 0 ? [{ link: wholeAddress(link), image: wholeAddress(banners[index + 1]) }] : [],
);

const listed = (names = ''): readonly string[] => names.split(' ').filter(Boolean);

/** Operators whose users see no banner inside the app. */
export const accountsWithoutBanner = listed(process.env.EXPO_PUBLIC_ACCOUNTS_WITHOUT_BANNER);

/** Companies whose tickets are too wide on the print page, by what is printed there. */
export const widePrintPages = {
  tickets: listed(process.env.EXPO_PUBLIC_COMPANIES_WITH_WIDE_TICKETS),
  eTickets: listed(process.env.EXPO_PUBLIC_COMPANIES_WITH_WIDE_E_TICKETS),
};

/** The maker's banners are rows of a shared spreadsheet; their pictures lie where files are shared. */
export const bannerSheet = {
  address: process.env.EXPO_PUBLIC_BANNER_SHEETS ?? '',
  document: process.env.EXPO_PUBLIC_BANNER_DOCUMENT ?? '',
  range: process.env.EXPO_PUBLIC_BANNER_RANGE ?? "'Danh sách banner'!A2:F1000",
  key: process.env.EXPO_PUBLIC_BANNER_KEY ?? '',
  pictures: wholeAddress(process.env.EXPO_PUBLIC_BANNER_PICTURES),
};

/** What the maker explains on pages of its own. */
export const guidePages = {
  /** How a passenger changes or deletes a review. */
  reviewChange: wholeAddress(process.env.EXPO_PUBLIC_REVIEW_CHANGE_PAGE),
  /** What an operator does about reviews. */
  reviews: wholeAddress(process.env.EXPO_PUBLIC_REVIEW_GUIDE_PAGE),
  /** The four ways to sell more, one after the other. */
  deals: listed(process.env.EXPO_PUBLIC_DEAL_GUIDE_PAGES).map(wholeAddress),
};

/** The names of the second kind of test accounts end with it; without it there are none. */
export const testAccountSuffix = process.env.EXPO_PUBLIC_TEST_ACCOUNT_SUFFIX ?? '';
