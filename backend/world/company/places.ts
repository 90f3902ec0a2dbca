/** A stop of the routes: a bus station, an office or a corner where buses halt. */
export interface Place {
  id: number;
  code: string;
  name: string;
  /** How the company's own screens call it; "" where the name does. */
  alias: string;
  districtId: number;
  provinceId: number;
}

interface District {
  id: number;
  name: string;
  places: readonly Place[];
}

export interface Province {
  id: number;
  name: string;
  districts: readonly District[];
}

type PlaceRow = [id: number, code: string, name: string, alias?: string];
type DistrictRow = [id: number, name: string, ...places: PlaceRow[]];

const province = (id: number, name: string, ...rows: DistrictRow[]): Province => ({
  id,
  name,
  districts: rows.map(([districtId, districtName, ...places]) => ({
    id: districtId,
    name: districtName,
    places: places.map(([placeId, code, placeName, alias = '']) => ({
      id: placeId,
      code,
      name: placeName,
      alias,
      districtId,
      provinceId: id,
    })),
  })),
});

/** Buses may not pick up at the roadside here: passengers come by shuttle. */
export const DONG_NAI = 75;

export const provinces: readonly Province[] = [
  province(
    79,
    'Hồ Chí Minh',
    [7901, 'TP. Thủ Đức', [3001, 'BXMD', 'Bến xe Miền Đông mới', 'BX Miền Đông'], [3002, 'NTTD', 'Ngã tư Thủ Đức']],
    [7902, 'Quận 1', [3003, 'VPQ1', 'Văn phòng Đề Thám']],
  ),
  province(DONG_NAI, 'Đồng Nai', [7501, 'Huyện Thống Nhất', [3011, 'DGIAY', 'Ngã tư Dầu Giây']]),
  province(
    68,
    'Lâm Đồng',
    [6801, 'TP. Bảo Lộc', [3021, 'BLOC', 'Bảo Lộc', 'B. Lộc']],
    [6802, 'Huyện Đức Trọng', [3022, 'DTRONG', 'Liên Nghĩa - Đức Trọng']],
    [6803, 'TP. Đà Lạt', [3023, 'BXDL', 'Bến xe liên tỉnh Đà Lạt', 'BX Đà Lạt']],
  ),
  province(
    60,
    'Bình Thuận',
    [6001, 'TP. Phan Thiết', [3031, 'PTHIET', 'Phan Thiết'], [3032, 'MUINE', 'Mũi Né']],
    [6002, 'Huyện Hàm Tân', [3033, 'HTAN', 'Ngã ba 46 Hàm Tân']],
  ),
  province(
    56,
    'Khánh Hòa',
    [5601, 'TP. Cam Ranh', [3041, 'CRANH', 'Cam Ranh']],
    [5602, 'TP. Nha Trang', [3042, 'BXNT', 'Bến xe phía Nam Nha Trang', 'BX Nha Trang']],
  ),
  province(
    77,
    'Bà Rịa - Vũng Tàu',
    [7701, 'TP. Bà Rịa', [3051, 'BARIA', 'Bà Rịa']],
    [7702, 'TP. Vũng Tàu', [3052, 'BXVT', 'Bến xe Vũng Tàu']],
  ),
  province(66, 'Đắk Lắk', [6601, 'TP. Buôn Ma Thuột', [3061, 'BMT', 'Bến xe Buôn Ma Thuột']]),
  province(67, 'Đắk Nông', [6701, 'TP. Gia Nghĩa', [3062, 'GNGHIA', 'Gia Nghĩa']]),
  province(70, 'Bình Phước', [7001, 'TP. Đồng Xoài', [3063, 'DXOAI', 'Đồng Xoài']]),
];

export const places: readonly Place[] = provinces.flatMap(({ districts }) => districts.flatMap((one) => one.places));

const byId = new Map(places.map((place) => [place.id, place]));

export const placeOf = (id: number) => byId.get(id);

/** Areas that the shuttle serves around the ends of the routes; a passenger's place may lie in one of them. */
export const shuttleAreas = [
  { id: 9101, name: 'Quận Bình Thạnh', provinceId: 79 },
  { id: 9102, name: 'Quận Phú Nhuận', provinceId: 79 },
  { id: 9103, name: 'Trung tâm Đà Lạt', provinceId: 68 },
  { id: 9104, name: 'Hồ Tuyền Lâm', provinceId: 68 },
] as const;

/** The packed text of a place as trips and tickets carry it. */
export function areaText(id: number): string {
  const place = byId.get(id);
  return place ? `1~${place.id}|1|${place.code}|${place.name}` : '';
}
