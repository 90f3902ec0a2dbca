/** Of a deal, and of a company's registration for it. */
export const DEAL_STATUS = { APPROVED: 1, REJECTED: 2 } as const;

export const DEAL_TYPE = {
  FLASH_SALE: 1,
  /** Lowers the price of the way back. */
  RETURN: 2,
  NEW_USER: 3,
  DISCOUNT: 4,
  LAST_MINUTE: 5,
  EARLY_BIRD: 6,
  VOUCHER: 7,
  GROUP: 8,
} as const;

interface DealStyle {
  /** Names of pictures among the maker's files: the one behind, and the tag that lies over it. */
  background: string;
  tag: string;
  name: string;
}

const styled = (picture: string, name = ''): DealStyle => ({
  background: `${picture}_bg.png`,
  tag: `${picture}_bottom_tag.png`,
  name,
});

/** How a deal looks, by its type. */
export const DEAL_TYPE_STYLE: Readonly<Record<number, DealStyle | undefined>> = {
  [DEAL_TYPE.FLASH_SALE]: styled('flash_sale', 'FLASHSALE'),
  [DEAL_TYPE.RETURN]: styled('round_trip', 'Khứ hồi'),
  [DEAL_TYPE.NEW_USER]: styled('new_user', 'Bạn mới'),
  [DEAL_TYPE.DISCOUNT]: styled('discount', 'Giàm giá trực tiếp'),
  [DEAL_TYPE.LAST_MINUTE]: styled('last_min', 'Ưu đãi giờ chót'),
  [DEAL_TYPE.EARLY_BIRD]: styled('early_bird', 'Ưu đãi đặt sớm'),
  [DEAL_TYPE.VOUCHER]: styled('default'),
  [DEAL_TYPE.GROUP]: styled('default'),
};

/** What a registration's status says about a deal that neither runs nor is over. */
export const DEAL_TAG: Readonly<Record<number, string | undefined>> = {
  0: 'Đã hủy bởi NX',
  1: 'KWB đã duyệt',
  2: '-',
};

export const COUPON_UNIT_TYPE = { VND: 1, PERCENT: 2 } as const;

export const COUPON_UNIT: Readonly<Record<number, string | undefined>> = {
  [COUPON_UNIT_TYPE.VND]: 'đ',
  [COUPON_UNIT_TYPE.PERCENT]: '%',
};

/** The price falls to the value (1), or by it (2). */
export const COUPON_TYPE = { COUPON_TYPE_1: 1, COUPON_TYPE_2: 2 } as const;

export const DISCOUNT_TYPE: Readonly<Record<number, string | undefined>> = {
  [COUPON_TYPE.COUPON_TYPE_1]: 'Mã giảm cố định',
  [COUPON_TYPE.COUPON_TYPE_2]: 'Mã giảm giá',
};
