/** The incidents that count against a company, in the order in which they are shown. */
export const incidentTypes = [
  { id: '16515', title: 'Liên quan đón trả' },
  { id: '16512', title: 'Giá tiền thay đổi' },
  { id: '16513', title: 'Không có vé' },
  { id: '16514', title: 'Sai giờ' },
  { id: '16517', title: 'Chất lượng nhà xe' },
  { id: '16516', title: 'Quá trình di chuyển' },
] as const;

export type IncidentType = (typeof incidentTypes)[number]['id'];

/** Something that went wrong for a passenger, as the tracker of the maker's support keeps it. */
export interface Incident {
  key: string;
  type: string;
  /** The tracker's path to the type, such as "Nhà xe/Sai giờ" */
  path: string;
  /** How severe it was, 1 to 5; 0 where nobody has judged it. */
  level: number;
  routeId: string;
  routeName: string;
  /** Of the trip, as the device's zone has them */
  date: string;
  time: string;
  /** What happened, in words */
  mass: string;
  ticketCode: string;
  customerName: string;
  customerPhone: string;
}

const counted = new RegExp(incidentTypes.map(({ id }) => id).join('|'));

/** Whether an incident counts against the company. The type's id may stand among other characters. */
export const filterFunc = ({ type, path }: Pick<Incident, 'type' | 'path'>) => counted.test(type) && path !== '';

const MOST = 4;

/** The penalty points of one incident: the most severe ones weigh no more than those before. */
export const totalLevelIterateeFunc = ({ level }: Pick<Incident, 'level'>) => Math.min(level, MOST);
