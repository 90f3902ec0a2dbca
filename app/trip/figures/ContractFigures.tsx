import { DateUtil } from '@/core/dates';
import { FormatUtil } from '@/core/numbers';
import { strings, type TextKey } from '@/core/texts';
import { RouteInfoUtil } from '@/domain/packed';
import type { TripRecord } from '@/domain/records';
import { KWBText, KWBTextInput, ReadText } from '@/ui';
import { useColors } from '@/ui/theme';

interface Figure {
  title: TextKey;
  read: (trip: TripRecord) => string;
  kind?: 'money' | 'due';
}

const money = (amount: number) => FormatUtil.formatNumberShortCurrency(amount);

/** The two points are shown as they were typed: what the company calls the area is another name. */
const figures: readonly Figure[] = [
  { title: 'input_contract_to_date', read: ({ contractToDate }) => DateUtil.convertLocal(contractToDate) },
  { title: 'input_contract_money', kind: 'money', read: ({ contractMoney }) => money(contractMoney) },
  { title: 'input_contract_revenue', kind: 'money', read: ({ contractRevenue }) => money(contractRevenue) },
  {
    title: 'input_contract_pay',
    kind: 'due',
    read: ({ contractMoney, contractRevenue }) => money(contractMoney - contractRevenue),
  },
  { title: 'input_contract_from_area', read: ({ fromArea }) => RouteInfoUtil.getName(fromArea) },
  { title: 'input_contract_to_area', read: ({ toArea }) => RouteInfoUtil.getName(toArea) },
  { title: 'input_contract_note', read: ({ contractNote }) => contractNote },
];

/** What was agreed on a chartered trip, and what is still to be paid. */
export function ContractFigures({ trip }: { trip: TripRecord }) {
  const { danger } = useColors();
  return figures.map(({ title, read, kind }) => (
    <KWBTextInput
      key={title}
      header
      title={strings(title)}
      editable={false}
      renderInput={<ReadText text={read(trip)} color={kind === 'due' ? danger : undefined} />}
      renderPredicate={(kind === 'money' || kind === 'due') && <KWBText as="text">đ</KWBText>}
    />
  ));
}
