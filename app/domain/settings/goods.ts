import { goodsIn, goodsSwitches, writtenSwitches, type Settings, type SystemConfig } from '@/domain/company';

export type Goods = Record<keyof typeof goodsSwitches, boolean>;

export const goodsOf = ({
  isAllowCreateOrder,
  isAllowManageShipping,
  isAutomaticRevenueReport,
}: SystemConfig): Goods => ({
  isAllowCreateOrder,
  isAllowManageShipping,
  isAutomaticRevenueReport,
});

export const goodsBody = (stored: Settings, changed: Partial<Goods>): Settings =>
  writtenSwitches(goodsSwitches, { ...goodsIn(stored), ...changed });
