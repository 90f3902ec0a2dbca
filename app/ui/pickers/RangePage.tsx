import { useState, type ReactNode } from 'react';
import { strings } from '@/core/texts';
import { calendarProps } from '@/data/control';
import { extendRange, type DateRange } from '@/domain/dates';
import { ButtonFooter, KWBContainer } from '../basics';
import { MonthList } from './MonthList';

interface RangePageProps {
  /** What was chosen before. */
  range?: Partial<DateRange>;
  /** Stands between the calendar and its button: other ways to choose. */
  children?: (range: DateRange) => ReactNode;
  onApply: (range: DateRange) => void;
}

const nothing: DateRange = { fromDate: '', toDate: '' };

/** The body of a screen on which a day or a range of days is chosen, as far as the company opens its calendar. */
export function RangePage({ range: before, children, onApply }: RangePageProps) {
  const [window] = useState(() => calendarProps());
  const [range, setRange] = useState<DateRange>({ ...nothing, ...before });
  return (
    <KWBContainer>
      <MonthList
        range={range}
        window={window}
        onPick={(day) => setRange((chosen) => extendRange(chosen, day, window) ?? chosen)}
      />
      {children?.(range)}
      <ButtonFooter
        primary={{ title: strings('button_apply'), disabled: !range.fromDate, onPress: () => onApply(range) }}
      />
    </KWBContainer>
  );
}
