import { DateUtil } from '@/core/dates';
import { toPercent } from '@/core/numbers';
import { readPeriod } from '@/data/quality';
import { readProfile } from '@/data/reports';
import { load, MarketingStore } from '@/data/stores';

const readRating = () =>
  load('rating', { read: readProfile, write: ({ rating }) => MarketingStore.setRvMainValue(rating) });

const readScore = () =>
  load('incident score', {
    read: () => readPeriod(DateUtil.getCurrent()),
    write: ({ total_penalty_score }) => MarketingStore.setTotalPenaltyScore(toPercent(total_penalty_score)),
  });

/** Conditions ask for the company's rating and incident score. The overview has read them already. */
export async function readFigures() {
  const { rvMainValue, totalPenaltyScore } = MarketingStore;
  await Promise.all([rvMainValue === undefined && readRating(), totalPenaltyScore === undefined && readScore()]);
}
