import { observer } from 'mobx-react-lite';
import { strings } from '@/core/texts';
import { TabBar } from '@/ui/tabs';
import { lists } from './lists';

interface ListTabsProps {
  shown: number;
  onTurn: (index: number) => void;
}

/** The lists by name, each with the number of notices that nobody has read. */
export const ListTabs = observer(function ListTabs(props: ListTabsProps) {
  return <TabBar titles={lists.map(({ title, unread }) => `${strings(title)} (${unread()})`)} {...props} />;
});
