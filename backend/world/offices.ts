/** A place that sells tickets: one of the company's own offices, or an agent who pays from a deposit. */
export interface Office {
  id: number;
  companyId: number;
  kind: 'office' | 'agent';
  code: string;
  name: string;
  fullName: string;
  address: string;
  phone: string;
}

type Seed = [id: number, companyId: number, kind: Office['kind'], code: string, name: string, address: string, phone: string];

const seeds: Seed[] = [
  [1101, 101, 'office', 'VP-DH', 'VP Điều Hành', '292 Đinh Bộ Lĩnh, Quận Bình Thạnh, TP. Hồ Chí Minh', '02838991234'],
  [1102, 101, 'office', 'VP-MD', 'VP Bến Xe Miền Đông', '501 Hoàng Hữu Nam, TP. Thủ Đức, TP. Hồ Chí Minh', '02838991235'],
  [1103, 101, 'office', 'VP-DL', 'VP Đà Lạt', '1 Tô Hiến Thành, Phường 3, TP. Đà Lạt, Lâm Đồng', '02633822345'],
  [1201, 101, 'agent', 'DL-PN', 'Đại lý Phương Nga', '45 Phan Chu Trinh, TP. Phan Thiết, Bình Thuận', '02523811222'],
  [2101, 202, 'office', 'VP-BMT', 'VP Buôn Ma Thuột', '15 Nguyễn Tất Thành, TP. Buôn Ma Thuột, Đắk Lắk', '02623812345'],
];

export const seedOffices = (): Office[] =>
  seeds.map(([id, companyId, kind, code, name, address, phone]) => ({
    id,
    companyId,
    kind,
    code,
    name,
    fullName: name,
    address,
    phone,
  }));
