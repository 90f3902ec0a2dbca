import { provinces } from './places';

type Names = readonly [string, ...string[]];

/** Wards and communes by the number of their district. */
const wards: Readonly<Record<number, Names>> = {
  7901: ['Phường Hiệp Phú', 'Phường Linh Trung', 'Phường Bình Chiểu', 'Phường Thảo Điền'],
  7902: ['Phường Bến Nghé', 'Phường Phạm Ngũ Lão', 'Phường Đa Kao'],
  7501: ['Thị trấn Dầu Giây', 'Xã Gia Kiệm', 'Xã Quang Trung'],
  6801: ['Phường 1', 'Phường Lộc Phát', 'Xã Lộc Nga'],
  6802: ['Thị trấn Liên Nghĩa', 'Xã Hiệp Thạnh', 'Xã Phú Hội'],
  6803: ['Phường 1', 'Phường 3', 'Phường 10', 'Xã Xuân Thọ'],
  6001: ['Phường Hàm Tiến', 'Phường Mũi Né', 'Phường Phú Thủy'],
  6002: ['Thị trấn Tân Nghĩa', 'Xã Tân Phúc', 'Xã Sơn Mỹ'],
  5601: ['Phường Cam Nghĩa', 'Phường Ba Ngòi', 'Xã Cam Bình'],
  5602: ['Phường Lộc Thọ', 'Phường Vĩnh Hải', 'Xã Vĩnh Ngọc'],
  7701: ['Phường Phước Hưng', 'Phường Long Toàn', 'Xã Hòa Long'],
  7702: ['Phường Thắng Tam', 'Phường Rạch Dừa', 'Xã Long Sơn'],
  6601: ['Phường Tân Lợi', 'Phường Ea Tam', 'Xã Hòa Thắng'],
  6701: ['Phường Nghĩa Trung', 'Phường Nghĩa Tân', 'Xã Đắk Nia'],
  7001: ['Phường Tân Phú', 'Phường Tiến Thành', 'Xã Tân Thành'],
};

interface Area {
  id: number;
  name: string;
}

export const districtsOf = (cityId: number): Area[] =>
  (provinces.find(({ id }) => id === cityId)?.districts ?? []).map(({ id, name }) => ({ id, name }));

export const wardsOf = (districtId: number): Area[] =>
  (wards[districtId] ?? []).map((name, index) => ({ id: districtId * 100 + index + 1, name }));
