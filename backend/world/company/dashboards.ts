/** What shows the figures of a chart, and of what type they are. */
export interface Chart {
  id: number;
  dashboard_id: number;
  name: string;
  type: number;
  chart_type: string;
  status: number;
  layout: unknown;
}

/** The charts that a company has chosen to see. */
export interface Dashboard {
  id: number;
  companyId: number;
  name: string;
  position: number;
  charts: Chart[];
}

const charts: readonly [type: number, chartType: string][] = [
  [14, 'number'],
  [3, 'number'],
  [33, 'number'],
  [29, 'number'],
  [30, 'number'],
  [23, 'number'],
  [22, 'pie'],
  [21, 'bar'],
  [17, 'number'],
  [16, 'number'],
  [19, 'number'],
  [26, 'number'],
  [31, 'stacked-bar'],
  [25, 'bar'],
];

export const FIRST_DASHBOARD = 7001;

/** The second company makes its own when somebody first opens it. */
export const seedDashboards = (): Dashboard[] => [
  {
    id: FIRST_DASHBOARD,
    companyId: 101,
    name: 'ORN',
    position: 1,
    charts: charts.map(([type, chartType], index) => ({
      id: FIRST_DASHBOARD * 100 + index,
      dashboard_id: FIRST_DASHBOARD,
      name: '',
      type,
      chart_type: chartType,
      status: 1,
      layout: { x: 0, y: 0, w: 10, h: 10 },
    })),
  },
];
