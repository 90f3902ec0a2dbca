import { printedValues, receiptRows, transitSlip, type Printed } from '@/domain/printouts';
import type { TicketRecord, TripRecord } from '@/domain/records';
import { Printout } from '@/printing';
import { papers } from '@/ui/printer';
import type { Sample } from './sample';
import { LONG_NAME, people } from './sample';

const seats = Array.from({ length: 10 }, (_, index) => `A${String(index + 1).padStart(2, '0')}|1|${index + 1}|1`);

const tickets = seats.map((seatInfo, index) => {
  const { name = LONG_NAME, phone = '' } = people[index % people.length] ?? {};
  return {
    id: String(index),
    seatInfo,
    code: `V1000${index}`,
    customerInfo: `1|0|${index}|${name}|${phone}||||`,
    fare: 320_000,
    surcharge: 20_000,
    discount: 0,
    couponValue: 0,
    totalTickets: 1,
    couponCode: '',
    note: 'Khách đi cùng trẻ nhỏ',
    pickUpUser: 'lan.nguyen',
    fromArea: '1~1|1|MD|BX Miền Đông mới',
    toArea: '1~4|1|DL|BX liên tỉnh Đà Lạt',
    userCharge: 'lan.nguyen',
    pickUpInfo: '',
    pickUpTransitInfo: '|270 Võ Nguyên Giáp||||',
    pickUpPointArea: '',
    onBoardingTime: '06:45',
    dropOffInfo: '',
    dropOffTransitInfo: '',
    dropOffPointArea: '',
  } as TicketRecord;
});

const trip = {
  baseId: '12',
  name: 'Sài Gòn - Đà Lạt',
  description: 'Giường nằm 34 chỗ',
  date: '2026-12-25',
  time: '07:30',
  fromId: '1',
  routeInfo: '1~1|1|MD|BX Miền Đông mới||0|0|0|1111~4|1|DL|BX liên tỉnh Đà Lạt||300|7|0|1111',
  templateInfo: '8~1',
  vehicleInfo: '1~9||51B-123.45',
  teamInfo: '1~2|5|Phúc|0905122001~4|6|Đức|0905122002',
  license: '',
} as TripRecord;

const printed: Printed = {
  tickets,
  seats: tickets,
  seat: tickets[5],
  isGrouped: false,
  trip,
  lists: { templates: [], vehicles: [], areas: [], areaAlias: new Map(), transitAlias: new Map() },
  user: {
    companyName: 'Hoàng Lan An',
    agentName: 'VP Điều Hành',
    agentPhone: '02838991234',
    agentAddress: '292 Đinh Bộ Lĩnh, Phường 26, Quận Bình Thạnh, TP. Hồ Chí Minh',
  },
  userName: 'lan.nguyen',
  company: { policy: 'Mỗi khách mang theo tối đa 20 kg hành lý.' },
  now: Date.parse('2026-12-20T09:05:00'),
};

const nothing: Printed = { ...printed, tickets: [], seats: [], seat: undefined, trip: undefined };

const everything = {
  enabledEachFare: true,
  enabledNote: true,
  showOnBoardingTime: true,
  enabledLogo: true,
  isSeparator: true,
  enabledName: true,
  enabledStaff: true,
  label: 'VÉ TẾT',
  note: 'Giữ vé đến hết hành trình.',
  info: '<p><b>Tổng đài</b> 1900 1234</p><p>Phục vụ cả ngày</p>',
};

const operators = { common: '101', bilingual: '202', legal: '321', app: '331', invoice: '341' };

const receipt = (values: Printed, companyId: string, paper = papers[1], settings = {}) =>
  paper && <Printout rows={receiptRows(printedValues(values), settings, companyId, paper)} />;

/** What comes out of printers, in the light and the dark scheme alike. */
export const paperSamples: Record<string, Sample> = {
  ...Object.fromEntries(
    Object.entries(operators).map(([name, companyId]) => [
      `Receipt ${name}`,
      {
        ...Object.fromEntries(papers.map((paper) => [paper.text, receipt(printed, companyId, paper)])),
        'ten seats': receipt({ ...printed, isGrouped: true }, companyId),
        'all that settings can add': receipt(printed, companyId, papers[0], everything),
        'nothing selected': receipt(nothing, companyId),
      },
    ]),
  ),
  'Transit slip': {
    'one seat': <Printout rows={transitSlip(printedValues(printed), {})} />,
    'ten seats': <Printout rows={transitSlip(printedValues({ ...printed, isGrouped: true }), {})} />,
    'nothing selected': <Printout rows={transitSlip(printedValues(nothing), {})} />,
  },
};
