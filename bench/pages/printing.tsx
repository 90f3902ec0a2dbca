import { decode } from 'jpeg-js';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { Text, View } from 'react-native';
import { spoken } from '@/platform/printer/languages';
import { printedValues, receiptRows, type Printed, type Row } from '@/domain/printouts';
import type { TicketRecord, TripRecord } from '@/domain/records';
import { Printout } from '@/printing/paper/Printout';

const [WIDTH, HEIGHT] = [576, 2000];

/** As much black as a receipt has. */
function picture(): string {
  const canvas = Object.assign(document.createElement('canvas'), { width: WIDTH, height: HEIGHT });
  const brush = canvas.getContext('2d') as CanvasRenderingContext2D;
  brush.fillStyle = 'white';
  brush.fillRect(0, 0, WIDTH, HEIGHT);
  brush.fillStyle = 'black';
  brush.font = '28px sans-serif';
  for (let line = 1; line < HEIGHT / 34; line += 1)
    brush.fillText('Quý khách vui lòng có mặt trước giờ', 20, line * 34);
  return canvas.toDataURL('image/jpeg', 0.5).replace(/^.*,/, '');
}

const uri = picture();

const seats = Array.from({ length: 10 }, (_, index) => `A${index + 1}|1|${index + 1}|1`);
const tickets = seats.map(
  (seatInfo, index) =>
    ({
      id: String(index),
      seatInfo,
      code: `V${index}`,
      customerInfo: `1|0|${index}|Nguyễn Văn ${index}|090${index}||||`,
      fare: 320_000,
      discount: 0,
      couponValue: 0,
      totalTickets: 1,
      couponCode: '',
      note: '',
      pickUpUser: 'lan',
      userCharge: '',
      fromArea: '1~1|1|MD|Miền Đông',
      toArea: '1~4|1|DL|Đà Lạt',
      pickUpInfo: '',
      pickUpTransitInfo: '',
      pickUpPointArea: '',
      dropOffInfo: '',
      dropOffTransitInfo: '',
      dropOffPointArea: '',
      onBoardingTime: '',
    }) as TicketRecord,
);
const trip = {
  baseId: '12',
  name: 'Sài Gòn - Đà Lạt',
  description: '',
  date: '2026-12-25',
  time: '07:30',
  fromId: '1',
  license: '',
  routeInfo: '1~1|1|MD|MD||0|0|0|1111~4|1|DL|DL||300|7|0|1111',
  templateInfo: '',
  vehicleInfo: '',
  teamInfo: '',
} as TripRecord;

const rowsOf = (index: number, isGrouped: boolean) => {
  const printed: Printed = {
    tickets,
    seats: tickets,
    seat: tickets[index],
    isGrouped,
    trip,
    userName: 'lan',
    company: {},
    now: Date.now(),
    lists: { templates: [], vehicles: [], areas: [], areaAlias: new Map(), transitAlias: new Map() },
    user: { companyName: 'Hoàng Lan An', agentName: 'VP', agentPhone: '028', agentAddress: 'Đinh Bộ Lĩnh' },
  };
  return receiptRows(printedValues(printed), {}, '101', { id: 2 });
};

const root = createRoot(document.body.appendChild(document.createElement('div')));

const timed = (work: () => unknown) => {
  const start = performance.now();
  work();
  return performance.now() - start;
};

const drawn = (element: React.ReactNode) =>
  timed(() => {
    flushSync(() => root.render(element));
    document.body.getBoundingClientRect();
  });

/** Ready rows: what is left is drawing them. */
const ready = new Map<string, Row[]>();
const keyOf = (index: number, isGrouped: boolean) => `${index} ${isGrouped}`;
for (const index of seats.keys())
  for (const isGrouped of [true, false]) ready.set(keyOf(index, isGrouped), rowsOf(index, isGrouped));

const bench = {
  commands: () => timed(() => spoken('HPRT', { width: WIDTH, height: HEIGHT, uri })),
  decoding: () =>
    timed(() =>
      decode(
        Uint8Array.from(atob(uri), (sign) => sign.charCodeAt(0)),
        { useTArray: true },
      ),
    ),
  receipt: (index: number, isGrouped: boolean) => drawn(<Printout rows={rowsOf(index, isGrouped)} />),
  fixed: (index: number, isGrouped: boolean) => drawn(<Printout rows={ready.get(keyOf(index, isGrouped)) ?? []} />),
  clear: () =>
    drawn(
      <View>
        <Text />
      </View>,
    ),
};

export type PrintingBench = typeof bench;

Object.assign(window, { bench });
