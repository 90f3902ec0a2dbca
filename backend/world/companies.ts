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
  /** Only devices that a manager accepted may sign in. */
  checksDevices: boolean;
}

export const seedCompanies = (): Company[] => [
  {
    id: 101,
    code: 'HLA',
    name: 'Hoàng Lan An',
    fullName: 'Công ty TNHH Vận tải Hoàng Lan An',
    type: 1,
    address: '292 Đinh Bộ Lĩnh, Phường 26, Quận Bình Thạnh, TP. Hồ Chí Minh',
    phone: '02838991234',
    hotline: '19001234',
    policy: 'Quý khách vui lòng có mặt trước giờ xe chạy 30 phút. Vé không hoàn lại sau giờ khởi hành.',
    typeId: 1,
    checksDevices: false,
  },
  {
    id: 202,
    code: 'MDX',
    name: 'Miền Đồi Xanh',
    fullName: 'Hợp tác xã Vận tải Miền Đồi Xanh',
    type: 1,
    address: '15 Nguyễn Tất Thành, Phường Tự An, TP. Buôn Ma Thuột, Đắk Lắk',
    phone: '02623812345',
    hotline: '19005678',
    policy: 'Mỗi khách mang theo tối đa 20 kg hành lý.',
    typeId: 1,
    checksDevices: false,
  },
];
