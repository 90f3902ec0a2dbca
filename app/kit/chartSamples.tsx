import { Bars } from '@/ui/charts/Bars';
import { LabelledRing } from '@/ui/charts/LabelledRing';
import { Stacks } from '@/ui/charts/Stacks';
import { colors, metrics } from '@/ui/theme';
import { LONG_NAME, type Sample } from './sample';

const ring = (...values: number[]) => (
  <LabelledRing
    size={164}
    slices={values.map((value, index) => ({
      value,
      label: `${value}%`,
      color: colors.pieColor[index] ?? colors.hideColor,
    }))}
  />
);

const bars = (...values: number[]) => (
  <Bars
    color={colors.rankColor}
    bars={values.map((value, index) => ({
      value,
      label: `${value} triệu đ`,
      name: index === 1 ? LONG_NAME : `Văn phòng ${index + 1}`,
    }))}
  />
);

const stacks = (count: number) => (
  <Stacks
    width={metrics.widthScreen - 50}
    colors={colors.stackedBarColor}
    stacks={Array.from({ length: count }, (_, index) => ({
      name: index === 1 ? LONG_NAME : `Tuyến ${index + 1}`,
      values: [count - index, 3],
    }))}
  />
);

/** Drawings of figures. */
export const chartSamples: Record<string, Sample> = {
  LabelledRing: { usual: ring(45, 30, 15, 10), thin: ring(96, 1, 1, 1, 1), empty: ring(0, 0, 0) },
  Bars: { usual: bars(90, 60, 20), uneven: bars(900, 80, 70, 3), empty: bars(0, 0) },
  Stacks: { few: stacks(3), some: stacks(9), many: stacks(40) },
};
