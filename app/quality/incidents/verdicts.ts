import { bandOf, penaltyNames, penaltyOf, type ScoreBand } from '@/domain/quality';

interface Verdict {
  icon: string;
  heading: string;
  text: string;
}

const verdicts: Readonly<Record<ScoreBand, Verdict>> = {
  danger: { icon: 'warning', heading: 'Nguy hiểm', text: '' },
  warning: { icon: 'thumbs-down', heading: 'Cần chú ý', text: 'Mức độ vi phạm của nhà xe đang tăng cao' },
  good: { icon: 'thumbs-up', heading: 'Rất tốt', text: 'Chúc mừng ! Nhà xe của bạn đang hoạt động tốt' },
};

/** What a score says about the company, and what it brings in the next half month. */
export function verdictOf(percent: number) {
  const band = bandOf(percent);
  const penalty = penaltyOf(percent);
  const coming = penalty && `${penaltyNames[penalty]} tới`;
  return { ...verdicts[band], band, coming, text: coming ?? verdicts[band].text };
}
