/*
 * Packs a quick discount into one fare text, with one fare for each stage. The type picks the
 * function that gives a stage its amount and groups.
 */
import { writeFares, type Fare } from '@/domain/packed';

interface StageDiscount {
  from: { id: string };
  to: { id: string };
  unit: string;
  prices: { code: string; discount: number }[];
}

export interface QuickDiscount {
  /** 0 one discount for all, 1 one for each stretch and seat group */
  type: { id: number };
  config: { discount: number; fares: StageDiscount[] };
}

const same = (discount: number) => (): Pick<Fare, 'amount' | 'groups'> => ({ amount: discount, groups: [] });

/** The stretch itself gets the smallest discount of its groups. */
function detailed({ prices }: StageDiscount): Pick<Fare, 'amount' | 'groups'> {
  const groups = prices.map(({ code, discount }) => ({ code, amount: discount }));
  const amount = prices.length > 0 ? Math.min(...prices.map(({ discount }) => discount)) : 0;
  // One price without a code drops all groups, so discounts of 20 and 50 leave just the amount 20.
  return { amount, groups: groups.every(({ code }) => code) ? groups : [] };
}

export function buildFareInfo({ type, config }: QuickDiscount): string {
  const discountOf = [same(config.discount), detailed][type.id];
  // An id other than 0 or 1 picks no function and ends as an empty text.
  if (!discountOf) return '';
  return writeFares(
    config.fares.map((stage) => ({
      fromId: stage.from.id,
      toId: stage.to.id,
      unit: stage.unit,
      ...discountOf(stage),
    })),
  );
}
