/** What a discount is given on. */
export const scopes = [
  {
    id: 0,
    name: 'Tất cả chặng và nhóm ghế',
    note: 'Mức giảm giá sẽ áp dụng cho tất cả các ghế, các chặng thuộc tuyến đường.',
  },
  { id: 1, name: 'Chi tiết cho từng chặng và nhóm ghế', note: '' },
] as const;

/** Where tickets are sold at the lower price: one bit for each way, 0 for all of them. */
export const channels = [
  { id: 59, name: 'Tolvan' },
  { id: 123, name: 'Tolvan & Web, App Nhà xe' },
  { id: 187, name: 'Tolvan & Đặt vé trực tiếp tại nhà xe' },
  { id: 0, name: 'Tolvan & Web, App Nhà xe & Đặt vé trực tiếp tại nhà xe' },
] as const;

/** How a price is lowered, and the type by which fares know it. */
export const kinds = [
  { id: 0, name: 'Giảm theo %', unit: '%', type: 3 },
  { id: 1, name: 'Giá cụ thể', unit: 'đ', type: 1 },
  { id: 2, name: 'Giảm so với giá gốc', unit: 'đ', type: 2 },
] as const;

export const [EVERYWHERE, BY_STRETCH] = scopes;
export const [PERCENT, FIXED_PRICE] = kinds;
export const ALL_CHANNELS = channels[3];

export type Scope = (typeof scopes)[number];
export type Channel = (typeof channels)[number];
export type Kind = (typeof kinds)[number];
