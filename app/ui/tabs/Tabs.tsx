import { Pager, type Page, type PagerProps } from './Pager';
import { TabBar } from './TabBar';

export interface Tab extends Page {
  title: string;
}

interface TabsProps extends Omit<PagerProps, 'pages'> {
  tabs: readonly Tab[];
}

/** Pages under their titles, turned by touch, by swipe, or by whoever changes `shown`. */
export const Tabs = ({ tabs, ...turning }: TabsProps) => (
  <>
    <TabBar titles={tabs.map(({ title }) => title)} shown={turning.shown} onTurn={turning.onTurn} />
    <Pager pages={tabs} {...turning} />
  </>
);
