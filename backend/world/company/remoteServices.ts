import { FIRST_DASHBOARD } from './dashboards';
import { guide, passengerApps, support, survey } from './help';

/** Which screen stands behind a code, and with which parameters. */
export interface RemoteService {
  code: string;
  name: string;
  /** 1 and 4 everywhere, 2 on Android, 3 on iOS, anything else only for the users named. */
  status: number;
  user: string;
  refId: string;
  defaultParam: object;
  sortOrder: number;
}

type Row = [code: string, name: string, refId: string, defaultParam?: object, rest?: Partial<RemoteService>];

const statuses = [
  { id: 'closeStatus|0', name: 'Chưa xuất bến' },
  { id: 'closeStatus|1', name: 'Đã xuất bến' },
  { id: 'closeStatus|2', name: 'Đã chốt phơi' },
  { id: 'infoStatus|3', name: 'Đã hủy' },
];

const dayParts = [
  { id: '00:00|05:59', name: 'Đêm' },
  { id: '06:00|11:59', name: 'Sáng' },
  { id: '12:00|17:59', name: 'Chiều' },
  { id: '18:00|23:59', name: 'Tối' },
];

const categories = [
  { id: 0, name: 'Chuyến bán vé' },
  { id: 1, name: 'Chuyến chở hàng' },
];

const crew = { countDriver: 2, countAssistant: 2 };

/** Where the app reports changes of sale and prices: messages, entries of a form, and pictures. */
const reports = {
  webhook: { url: '/sinks/sale-messages', headers: {} },
  sheet: { url: '/sinks/sale-entries', headers: {} },
  slack: { url: '/sinks/discount-messages', headers: {} },
  form: { url: '/sinks/discount-entries', headers: {} },
  imgbb: { url: '/sinks/pictures', headers: {} },
};

const contacts = [{ name: 'Hỗ trợ nhà xe', phone: '19001234' }];
const gpsContacts = [
  { name: 'Chị Hạnh', phone: '0901234501' },
  { name: 'Anh Tuấn', phone: '0901234502' },
];

/** Offers a build that every installed app already has, so nobody sees it until somebody raises the number. */
const update = {
  android: { buildVersion: 1 },
  ios: { buildVersion: 1 },
  data: {
    uri: 'ic_notification',
    title: 'Đã có phiên bản mới',
    label: 'Phiên bản này có gì mới:',
    messages: ['• Sơ đồ ghế mở nhanh hơn', '• Thanh toán bằng mã QR'],
    note: 'Cập nhật để tiếp tục bán vé thuận lợi.',
    buttons: ['Để sau', 'Cập nhật'],
  },
};

const picture = {
  key: '@app_ads_qr',
  uri: '/pages/banners/2.png',
  buttons: [{ refId: 'app_config_search' }],
  screen: 'TripDiagram',
  formula: 'companyId == 101',
  begin: '2000-01-01',
  end: '2000-01-02',
  format: 'YYYY-MM-DD',
  delta: 86_400,
};

const boardPicture = { ...picture, key: '@app_ads_board', uri: '/pages/banners/3.png', screen: 'OperatorV2' };

/** Where clients find the company's dashboards, and which of them they show. */
const manager = {
  type: 'native',
  uri: '/pages/report',
  get: '/report/dashboard?company_id={0}',
  id: FIRST_DASHBOARD,
};

const look = { type: 'ionicon', color: '#EB5757', size: 25, chevron: true };

/** What the menu offers above its own entries. It leaves out those that lead nowhere. */
const program = [
  {
    title: 'Dành cho nhà xe',
    items: [
      {
        ...look,
        name: 'gift-outline',
        text: 'Chương trình ưu đãi',
        refId: 'Campaign',
        defaultParam: '{"campaignId":901}',
      },
      { ...look, name: 'qr-code-outline', text: 'Quét vé lên xe', refId: 'Boarding' },
      {
        ...look,
        name: 'headset-outline',
        text: 'Gửi yêu cầu hỗ trợ',
        refId: 'Support',
        defaultParam: JSON.stringify(support),
      },
      null,
      {
        ...look,
        name: 'newspaper-outline',
        text: 'Tin tức cho nhà xe',
        isBadge: true,
        refId: 'Web',
        defaultParam: '{"uri":"/pages/news"}',
      },
      { ...look, name: 'rocket-outline', text: 'Sắp ra mắt' },
    ],
  },
];

const data = {
  appContacts: contacts,
  gpsContacts,
  isTrackingConfirmTicket: false,
  ipLookupUrl: '/pages/ip?address={0}',
  /** With it clients encipher the sign-in that they take along to the web admin. */
  keyAutoLoginOPX: 'demo-admin-key-1',
};

/** Who has a passenger app of their own sees its tools, all others what it would offer them. */
const features = {
  featureTripInfo: { all: true },
  featurePassenger: { users: ['manager.demo'], suffixes: ['.kwb'] },
};

const rows: readonly Row[] = [
  ['app_config_booking', 'Đặt vé', 'Booking', { reloadInterval: 0 }],
  ['app_config_manage', 'Sơ đồ ghế', 'TripDiagram'],
  ['app_config_unit', 'Chi tiết chuyến', 'TripUnit', { ...crew, ...reports }],
  ['app_config_detail', 'Thông tin chuyến', 'TripDetail', crew],
  ['app_config_info', 'Sửa chuyến', 'TripInfo', crew],
  ['app_config_enhance', 'Tăng cường chuyến', 'TripEnhance', crew],
  ['app_config_intensify', 'Tăng cường tuyến', 'TripIntensify', crew],
  ['app_config_filter', 'Lọc chuyến', 'TripFilter', { statuses, times: dayParts }],
  [
    'app_config_classifier',
    'Bộ lọc bảng chuyến',
    'OperatorClassifier',
    { fields: [], groups: [], statuses, categories },
  ],
  ['app_config_timer', 'Chọn ngày', 'OperatorTimer'],
  ['app_config_statistic', 'Thống kê tuyến', 'OperatorStatistic'],
  ['app_config_search', 'Tìm vé', 'Search'],
  ['app_config_dashboard', 'Bảng số liệu', 'Dashboard', { manager }],
  ['app_config_support', 'Hỗ trợ', 'Support', support],
  ['app_config_passenger', 'Ứng dụng hành khách', 'Passenger', passengerApps],
  ['app_config_guide', 'Hướng dẫn', 'Guide', { manager: guide }],
  ['app_config_survey', 'Góp ý', 'Rating', survey],
  ['app_config_program', 'Chương trình', 'Menu', { manager: program }],
  ['app_config_feature', 'Tính năng', '', features],
  ['app_config_data', 'Dữ liệu', '', data],
  ['app_config_update', 'Cập nhật', '', update],
  ['app_config_ads', 'Hình quảng bá', '', { manager: { type: 'image', source: [picture, boardPicture] } }],
  ['open_page', 'Trang thử', 'Web', { uri: '/pages/messages' }],
  ['open_nothing', 'Màn hình chưa có', 'Empty'],
  ['open_for_manager', 'Chỉ dành cho quản lý', 'Setting', {}, { status: 0, user: '11,manager.demo' }],
];

export const seedRemoteServices = (): RemoteService[] =>
  rows.map(([code, name, refId, defaultParam = {}, rest], index) => ({
    code,
    name,
    status: 1,
    user: '',
    refId,
    defaultParam: structuredClone(defaultParam),
    sortOrder: index,
    ...rest,
  }));
