/*
 * Turns the stored goods switches into booleans for a form, and writes the form's changes back
 * over them.
 */
import { goodsIn, goodsSwitches, writtenSwitches, type Settings, type SystemConfig } from '@/domain/company';

export type Goods = Record<keyof typeof goodsSwitches, boolean>;

export const goodsOf = (stored: Partial<SystemConfig>): Goods => ({
  isAllowCreateOrder: Boolean(stored.isAllowCreateOrder),
  isAllowManageShipping: Boolean(stored.isAllowManageShipping),
  isAutomaticRevenueReport: Boolean(stored.isAutomaticRevenueReport),
});

/**
 * A switch given as undefined in `changed` still replaces the stored one, so leave it out.
 */
export const goodsBody = (stored: Settings, changed: Partial<Goods>): Settings =>
  writtenSwitches(goodsSwitches, { ...goodsIn(stored), ...changed });
