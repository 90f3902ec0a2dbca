/** A place that sells tickets: one of the company's own offices, or an agent who pays from a deposit. */
export interface Office {
  id: number;
  companyId: number;
  kind: 'office' | 'agent';
  code: string;
  name: string;
  address: string;
  phone: string;
  /** The routes that it may sell, as the service writes them; "" stands for all. */
  allowedRoutes: string;
  /** What an agent has paid in, and the balance that must remain. Offices sell without a deposit. */
  deposit: number;
  depositMinimum: number;
  /** Percent of the fare that the agent keeps. */
  commission: number;
  /** 1: the agent takes the passenger's money; 2: the company does. */
  moneyCollector: number;
}

type Seed = Pick<Office, 'id' | 'companyId' | 'kind' | 'code' | 'name' | 'address' | 'phone'> & Partial<Office>;

const seeds: readonly Seed[] = [
  {
    id: 1101,
    companyId: 101,
    kind: 'office',
    code: 'VP-DH',
    name: 'VP Điều Hành',
    address: '292 Đinh Bộ Lĩnh, Quận Bình Thạnh, TP. Hồ Chí Minh',
    phone: '02838991234',
  },
  {
    id: 1102,
    companyId: 101,
    kind: 'office',
    code: 'VP-MD',
    name: 'VP Bến Xe Miền Đông',
    address: '501 Hoàng Hữu Nam, TP. Thủ Đức, TP. Hồ Chí Minh',
    phone: '02838991235',
  },
  {
    id: 1103,
    companyId: 101,
    kind: 'office',
    code: 'VP-DL',
    name: 'VP Đà Lạt',
    address: '1 Tô Hiến Thành, Phường 3, TP. Đà Lạt, Lâm Đồng',
    phone: '02633822345',
  },
  {
    id: 1201,
    companyId: 101,
    kind: 'agent',
    code: 'DL-PN',
    name: 'Đại lý Phương Nga',
    address: '45 Phan Chu Trinh, TP. Phan Thiết, Bình Thuận',
    phone: '02523811222',
    allowedRoutes: '[112]',
    deposit: 5_000_000,
    depositMinimum: 100_000,
    commission: 10,
  },
  {
    id: 1202,
    companyId: 101,
    kind: 'agent',
    code: 'DL-HT',
    name: 'Khách sạn Hồng Thắm',
    address: '12 Bùi Thị Xuân, TP. Đà Lạt, Lâm Đồng',
    phone: '02633567890',
    deposit: 20_000_000,
    commission: 8,
    moneyCollector: 2,
  },
  {
    id: 1203,
    companyId: 101,
    kind: 'agent',
    code: 'DL-CK',
    name: 'Đại lý Cạn Ký Quỹ',
    address: '7 Nguyễn Thiện Thuật, TP. Nha Trang, Khánh Hòa',
    phone: '02583521111',
    deposit: 150_000,
    commission: 10,
  },
  {
    id: 2101,
    companyId: 202,
    kind: 'office',
    code: 'VP-BMT',
    name: 'VP Buôn Ma Thuột',
    address: '15 Nguyễn Tất Thành, TP. Buôn Ma Thuột, Đắk Lắk',
    phone: '02623812345',
  },
  {
    id: 2201,
    companyId: 202,
    kind: 'agent',
    code: 'DL-GN',
    name: 'Đại lý Gia Nghĩa',
    address: '88 Hùng Vương, TP. Gia Nghĩa, Đắk Nông',
    phone: '02613544555',
    deposit: 3_000_000,
    commission: 12,
  },
  {
    id: 2202,
    companyId: 202,
    kind: 'agent',
    code: 'DL-DX',
    name: 'Đại lý Đồng Xoài',
    address: '3 Phú Riềng Đỏ, TP. Đồng Xoài, Bình Phước',
    phone: '02713888999',
    deposit: 100_000,
    commission: 12,
  },
];

const plain = { allowedRoutes: '', deposit: 0, depositMinimum: 0, commission: 0, moneyCollector: 1 };

export const seedOffices = (): Office[] => seeds.map((seed) => ({ ...plain, ...seed }));

/** The type numbers by which the services tell the company's own offices from agents. */
export const officeType = ({ kind }: Office) => (kind === 'agent' ? 3 : 2);
