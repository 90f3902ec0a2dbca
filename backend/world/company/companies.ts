/** The company that sells whole routes, and the one that sells by stage. */
export const HOANG_LAN = 101;
export const MIEN_DOI = 202;

export interface Company {
  id: number;
  code: string;
  name: string;
  fullName: string;
  type: number;
  address: string;
  phone: string;
  hotline: string;
  policy: string;
  typeId: number;
  /** Who at the maker looks after the company's sales: name and phone number. */
  salesContact: string;
  /** One digit for each thing that a trip needs before it leaves: bus, driver and assistant from the second on. */
  departureConditions: string;
  /** After which time the passengers of a trip are hidden, as clients read it. */
  hidesCustomers: {
    is_hidden_ticket_info: string;
    is_hidden_customer_info: string;
    time_hidden_info: string;
    time_type_hidden_info: 'D' | 'H' | 'M';
  };
}

export const seedCompanies = (): Company[] => [
  {
    id: HOANG_LAN,
    code: 'HLA',
    name: 'Hoàng Lan An',
    fullName: 'Công ty TNHH Vận tải Hoàng Lan An',
    type: 1,
    address: '292 Đinh Bộ Lĩnh, Phường 26, Quận Bình Thạnh, TP. Hồ Chí Minh',
    phone: '02838991234',
    hotline: '19001234',
    policy: 'Quý khách vui lòng có mặt trước giờ xe chạy 30 phút. Vé không hoàn lại sau giờ khởi hành.',
    typeId: 1,
    salesContact: 'Phạm Thu Hà|0909888777',
    departureConditions: '0110',
    hidesCustomers: {
      is_hidden_ticket_info: '0',
      is_hidden_customer_info: '1',
      time_hidden_info: '12',
      time_type_hidden_info: 'H',
    },
  },
  {
    id: MIEN_DOI,
    code: 'MDX',
    name: 'Miền Đồi Xanh',
    fullName: 'Hợp tác xã Vận tải Miền Đồi Xanh',
    type: 1,
    address: '15 Nguyễn Tất Thành, Phường Tự An, TP. Buôn Ma Thuột, Đắk Lắk',
    phone: '02623812345',
    hotline: '19005678',
    policy: 'Mỗi khách mang theo tối đa 20 kg hành lý.',
    typeId: 1,
    salesContact: '',
    departureConditions: '',
    hidesCustomers: {
      is_hidden_ticket_info: '0',
      is_hidden_customer_info: '0',
      time_hidden_info: '',
      time_type_hidden_info: 'D',
    },
  },
];
