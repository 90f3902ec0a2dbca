import { createRoot } from 'react-dom/client';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { strings } from '@/core/texts';
import { TripStore } from '@/data/stores';
import type { TripRecord } from '@/domain/records';
import TripPart from '@/tripForms/part/TripPart';

const trip = {
  id: '5',
  baseId: '12',
  date: '2026-03-10',
  time: '07:00',
  name: 'Sài Gòn - Đà Lạt',
  infoStatus: 1,
  closeStatus: 0,
  isCustomerTrip: true,
  isCommodityTrip: false,
  description: 'Tài 1',
  note: '',
  templateInfo: '41~1|0|0|1|R|Giường nằm 40 chỗ',
  vehicleInfo: '1~9|1|51B-123.45||0905|',
  teamInfo: '1~2|1|Nguyễn Văn Hùng|0901~2|2|Đặng Thanh Sơn|0902~4|3|Đỗ Anh Tuấn|0903',
} as TripRecord;

TripStore.setTarget(trip);
const holder = document.body.appendChild(document.createElement('div'));
holder.style.cssText = 'position: absolute; inset: 0; display: flex';
createRoot(holder).render(
  <SafeAreaProvider>
    <TripPart getDefaultParam={() => ({})} />
  </SafeAreaProvider>,
);

const write = Object.getOwnPropertyDescriptor(HTMLTextAreaElement.prototype, 'value')?.set;
const letters = 'Khách đoàn lên ở Bảo Lộc, chừa hai ghế đầu';

const bench = {
  noteButton: `${strings('action_edit')}: ${strings('input_note')}`,
  /** Types a note; the milliseconds that each letter took. */
  type(): number[] {
    const input = holder.querySelector('textarea');
    if (!input) throw new Error('There is no note to type');
    return Array.from(letters, (_, index) => {
      const start = performance.now();
      write?.call(input, letters.slice(0, index + 1));
      input.dispatchEvent(new Event('input', { bubbles: true }));
      return performance.now() - start;
    });
  },
};

export type TripPartBench = typeof bench;

Object.assign(window, { bench });
