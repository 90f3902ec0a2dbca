import { registerRootComponent } from 'expo';
import { runInAction } from 'mobx';
import { useState, type ReactNode } from 'react';
import { flushSync } from 'react-dom';
import { View } from 'react-native';
import { DateUtil } from '@/core/dates';
import { KWBConfiguration, KWBOpx, KWBReport, KWBSearch, KWBUser } from '@/core/services';
import { SecondClock } from '@/data/stores';
import OverviewPage from '@/reports/overview/OverviewPage';
import { OverlayHost } from '@/ui/overlay';
import { Phone, redrawn, timed } from './phone';
import { stillOf } from './still';

const answer = (data: unknown) => () => Promise.resolve({ ok: true, status: 200, data });

const incidents = ['16512', '16513', '16514', '16515', '16516', '16517'].map((type) => ({
  'JiraIssue.incident_id_1': type,
  'JiraIssue.incident_path_1': `Sự cố ${type}`,
  'JiraIssue.level': 3,
}));
const row = { 'Ticket.total_revenue': 17_310_000, 'Ticket.count': 97, 'Ticket.total_booking': 120 };

/** Companies may join until today: the countdown of the first one runs. */
const campaigns = Array.from({ length: 7 }, (_, id) => ({
  id: id + 1,
  name: `Ưu đãi mùa lễ hội ${id + 1}`,
  start_date: '2024-03-01',
  end_date: '2024-04-30',
  start_registration_date: '2024-01-01',
  end_registration_date: DateUtil.getNext(id, 'days'),
}));

/** Every answer is at hand when somebody asks. */
Object.assign(KWBReport, { getReport: answer({ records: [...incidents, row] }) });
Object.assign(KWBSearch, { getStatus: answer({ data: { total_count: 27 } }) });
Object.assign(KWBConfiguration, { getCouponGroup: answer({ data: { items: campaigns } }) });
Object.assign(KWBOpx, { getDealRegistration: answer({ data: { data: [] } }) });
Object.assign(KWBUser, {
  getReview: answer({ data: { items: [1, 2, 3] } }),
  getCompany: answer({
    data: {
      overall: { rv_main_value: 4.3 },
      statisticsReview: { 5: 16, 4: 7, 3: 11, 2: 3, 1: 3 },
      rating: ['safety', 'information', 'staff', 'amenity'].map((rv_main_name) => ({
        rv_main_name,
        label: rv_main_name,
        rv_main_value: 4.1,
      })),
    },
  }),
});

Object.assign(window, { fetch: () => Promise.resolve(new Response('{"values":[]}')) });

type Shown = 'none' | 'page' | 'still';
let show: (next: Shown) => void = () => undefined;
let still: ReactNode;

function Page() {
  const [shown, setShown] = useState<Shown>('none');
  show = setShown;
  return (
    <Phone>
      <View testID="page" style={{ height: 844 }}>
        {shown === 'page' && <OverviewPage />}
        {shown === 'still' && still}
      </View>
      <OverlayHost />
    </Phone>
  );
}

const page = () => document.querySelector('[data-testid=page]');
const isReading = () => page()?.querySelector('[role=progressbar]') !== null;
const turn = () => new Promise<void>((resolve) => setTimeout(resolve));

const bench = {
  show: (next: Shown) => timed(() => show(next)),
  /** Until the last figure stands. */
  async open() {
    const start = performance.now();
    flushSync(() => show('page'));
    while (isReading()) await turn();
    document.body.getBoundingClientRect();
    return performance.now() - start;
  },
  /** Takes what is drawn as the measure. */
  keep() {
    const drawn = page()?.firstElementChild;
    if (drawn) still ??= stillOf(drawn, 0);
    return 0;
  },
  /** How many texts a second changes: hours, minutes and seconds of one countdown at most. */
  redrawnBySecond: () => redrawn('[dir=auto]', () => runInAction(() => (SecondClock.now += 1))),
};

export type OverviewBench = typeof bench;

Object.assign(window, { bench });
registerRootComponent(Page);
