import { observer } from 'mobx-react-lite';
import { UNKNOWN } from '@/core/numbers';
import { strings } from '@/core/texts';
import { NewsStore } from '@/data/stores';
import { TabBar } from '@/ui/tabs';
import { lists } from './lists';

interface ListTabsProps {
  shown: number;
  onTurn: (index: number) => void;
}

/** The lists by name, each with the number of notices that nobody has read. */
export const ListTabs = observer(function ListTabs(props: ListTabsProps) {
  const { loaded } = NewsStore;
  const titles = lists.map(({ title, unread }) => `${strings(title)} (${loaded ? unread() : UNKNOWN})`);
  return <TabBar titles={titles} {...props} />;
});
