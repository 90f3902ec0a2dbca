import { registerRootComponent } from 'expo';
import { useState, type ReactNode } from 'react';
import { flushSync } from 'react-dom';
import { ScrollView, View } from 'react-native';
import { KWBReport } from '@/core/services';
import { routeSales, tripSales, type ReportRow } from '@/domain/reports';
import { cards } from '@/reports/dashboard/cards';
import { MetricCard } from '@/reports/dashboard/MetricCard';
import { RouteCard } from '@/reports/sale/RouteCard';
import SalePage from '@/reports/sale/SalePage';
import { TripRows } from '@/reports/sale/TripRows';
import { OverlayHost } from '@/ui/overlay';
import { Phone, timed } from './phone';
import { stillOf } from './still';

const seats = (sold: number) => ({
  'Trip.sum_total_seats': '40',
  'Trip.sum_total_sold_seats': String(sold),
  'Trip.sum_total_available_seats': String(40 - sold),
  'Trip.sum_total_booked_seats': '5',
  'Trip.sum_total_paid_seats': String(sold - 5),
});

const list = <Row,>(count: number, row: (index: number) => Row) => Array.from({ length: count }, (_, at) => row(at));

const reports: Readonly<Record<string, object[]>> = {
  6436: [seats(20)],
  4266: list(60, (at) => ({
    'Trip.name': `Bến xe Miền Đông mới - Buôn Ma Thuột ${at}`,
    'Trip.route_id': at,
    'Trip.total_trips': '40',
    ...seats(5 + (at % 30)),
  })),
  4267: list(40, (at) => ({ 'Trip.time': `${10 + (at % 14)}:${10 + at}`, ...seats(5 + (at % 30)) })),
};

const routes = routeSales(reports[4266] as ReportRow[]);
const trips = tripSales(reports[4267] as ReportRow[]);

const offices = list(30, (at) => ({ name: `Văn phòng ${at}`, value: 30 - at, revenue: 3_000_000 - at * 90_000 }));
const ranking = list(40, (at) => ({ name: `Tuyến ${at}`, ticket_revenue: 1e6 * (40 - at), good_revenue: 9e6 }));
const units = ['value', 'revenue', 'ticket_revenue', 'good_revenue'].map((key) => ({ key, unit: 'đ', label: 'Vé' }));

const answer = <Data,>(data: Data) => Promise.resolve({ ok: true, status: 200, data });

/** Every answer is at hand when somebody asks. */
Object.assign(KWBReport, {
  getReport: ({ id }: { id: string }) => answer({ records: reports[id] }),
  getInfo: () => answer({ label: 'Xếp hạng Tổng doanh thu', description: 'Tiền đã thu', unit: 'đ' }),
  getData: ({ id }: { id: number }) => answer({ data: id === 31 ? ranking : offices, metadata: { units } }),
});

const dashboard = {
  id: 1,
  name: 'ORN',
  Charts: cards.map(({ type, kind }) => ({ id: type, type, chart_type: kind })),
};

const Cards = () => (
  <ScrollView contentContainerStyle={{ flexDirection: 'row', flexWrap: 'wrap', gap: 12, padding: 15 }}>
    {cards.map((card) => (
      <MetricCard key={card.type} card={card} dashboard={dashboard} fromDate="2024-05-01" toDate="2024-05-30" />
    ))}
  </ScrollView>
);

type Subject = 'seats' | 'cards';
type Shown = Subject | 'none' | 'still' | 'routes' | 'trips';
let show: (next: Shown) => void = () => undefined;
const stills = new Map<Subject, ReactNode>();
let last: Subject = 'seats';

function Page() {
  const [shown, setShown] = useState<Shown>('none');
  show = setShown;
  return (
    <Phone>
      <View testID="page" style={{ height: 844 }}>
        {shown === 'seats' && <SalePage date="2099-05-14" />}
        {shown === 'cards' && <Cards />}
        {(shown === 'routes' || shown === 'trips') && (
          <ScrollView>
            {shown === 'trips' && <TripRows trips={trips} date="2099-05-14" />}
            {routes.map((route) => (
              <RouteCard key={route.routeId} route={route} date="2099-05-14" />
            ))}
          </ScrollView>
        )}
        {shown === 'still' && stills.get(last)}
      </View>
      <OverlayHost />
    </Phone>
  );
}

const page = () => document.querySelector('[data-testid=page]');
const turn = () => new Promise<void>((resolve) => setTimeout(resolve));
const buttons = () => Array.from(document.querySelectorAll<HTMLElement>('[aria-label="Xem chi tiết"]'));

/** Until nothing waits for an answer any more. */
async function settled(start: () => void): Promise<number> {
  const begun = performance.now();
  flushSync(start);
  while (page()?.querySelector('[role=progressbar], [aria-hidden=true] [aria-hidden=true]')) await turn();
  document.body.getBoundingClientRect();
  return performance.now() - begun;
}

const bench = {
  none: () => timed(() => show('none')),
  async open(subject: Subject) {
    last = subject;
    const time = await settled(() => show(subject));
    const drawn = page()?.firstElementChild;
    if (drawn && !stills.has(subject)) stills.set(subject, stillOf(drawn, 0));
    return time;
  },
  still: () => timed(() => show('still')),
  /** The rows of a table between the cards of the routes. */
  fold: () => timed(() => show('routes')),
  unfold: () => timed(() => show('trips')),
  /** How many cards beside its own change when a table unfolds. */
  async others() {
    const [first, ...rest] = buttons().map((button) => button.parentElement);
    const changed = new Set<Node>();
    const watch = new MutationObserver((records) => records.forEach(({ target }) => changed.add(target)));
    document.querySelectorAll('[data-testid=page]').forEach((one) => {
      watch.observe(one, { subtree: true, childList: true, attributes: true, characterData: true });
    });
    first?.querySelector<HTMLElement>('[role=button]')?.click();
    for (let pause = 0; pause < 30; pause += 1) await turn();
    watch.disconnect();
    return rest.filter((card) => card && [...changed].some((node) => card.contains(node))).length;
  },
};

export type FiguresBench = typeof bench;

Object.assign(window, { bench });
registerRootComponent(Page);
