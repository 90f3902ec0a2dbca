import { ServiceCode } from '@/core/settings';
import { strings } from '@/core/texts';
import type { ServiceRecord } from '@/domain/records';

type BuiltIn = Pick<ServiceRecord, 'code' | 'refId' | 'defaultParam'>;

const quarters = ['00:00|05:59', '06:00|11:59', '12:00|17:59', '18:00|23:59'];

const statuses = () => [
  { id: 'closeStatus|0', name: strings('text_trip_close_status_0') },
  { id: 'closeStatus|1', name: strings('text_trip_close_status_1') },
  { id: 'closeStatus|2', name: strings('text_trip_close_status_2') },
  { id: 'infoStatus|3', name: strings('text_trip_info_status_3') },
];
const categories = () => [
  { id: 0, name: strings('text_category_customer') },
  { id: 1, name: strings('text_category_commodity') },
];
const times = () => quarters.map((id) => ({ id, name: id.replace('|', ' - ') }));

/** The screens behind the codes that the app itself opens, and the choices that these offer. */
const screens: Readonly<Record<string, [refId: string, param?: () => object]>> = {
  [ServiceCode.APP_CONFIG_MANAGE]: ['TripDiagram'],
  [ServiceCode.APP_CONFIG_UNIT]: ['TripUnit'],
  [ServiceCode.APP_CONFIG_SEARCH]: ['Search'],
  [ServiceCode.APP_CONFIG_DETAIL]: ['TripDetail'],
  [ServiceCode.APP_CONFIG_INFO]: ['TripInfo'],
  [ServiceCode.APP_CONFIG_ENHANCE]: ['TripEnhance'],
  [ServiceCode.APP_CONFIG_INTENSIFY]: ['TripIntensify'],
  [ServiceCode.APP_CONFIG_TIMER]: ['OperatorTimer'],
  [ServiceCode.APP_CONFIG_STATISTIC]: ['OperatorStatistic'],
  [ServiceCode.APP_CONFIG_GUIDE]: ['Guide'],
  [ServiceCode.APP_CONFIG_CLASSIFIER]: [
    'OperatorClassifier',
    () => ({ statuses: statuses(), categories: categories() }),
  ],
  [ServiceCode.APP_CONFIG_FILTER]: ['TripFilter', () => ({ statuses: statuses(), times: times() })],
};

/** For a code that the company's service list does not hold. */
export function builtInService(code: string): BuiltIn | undefined {
  const [refId, param] = screens[code] ?? [];
  return refId ? { code, refId, defaultParam: JSON.stringify(param?.() ?? {}) } : undefined;
}
