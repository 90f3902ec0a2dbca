/*
 * Opens the one picker screen under three route names and checks what each hands back: a list of
 * records, a list of times, and a single period. Stores are filled before the screen opens, and
 * fake timers let the tests step through delayed work by hand.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { vi } from '@/core/texts/vi';
import { CompanyStore, TemplateStore } from '@/data/stores';
import type { JourneyRecord, TemplateRecord } from '@/domain/records';
import { openScreen } from '@/ui/screen/openScreen';
import type { PickerName } from './kinds';
import RecordPicker from './RecordPicker';

const open = (name: PickerName, param?: object) => openScreen(RecordPicker, param, name);

jest.useFakeTimers();
/**
 * The second of fake time lets work scheduled by the press finish before the next step.
 */
const press = (text: string) => {
  fireEvent.press(screen.getByText(text));
  act(() => void jest.advanceTimersByTime(1000));
};

test('several records are handed back in the order of their ticks, "not assigned" among them', async () => {
  const [bed, van] = [
    { id: '41', name: 'Giường nằm' },
    { id: '46', name: 'Limousine' },
  ] as TemplateRecord[];
  TemplateStore.setTemplates([bed, van] as TemplateRecord[]);
  const answers = await open('TemplatePicker', { templates: [{ id: '46', name: 'Limousine' }] });
  press('Giường nằm');
  // Limousine was passed in as chosen, so this press unticks it. What remains is 41, then the
  // entry with id -1, in the order of their presses.
  press('Limousine');
  press('Chưa gán loại xe');
  press(vi.button_apply);
  await act(async () => undefined);
  expect(answers()).toEqual([[bed, { id: -1, name: 'Chưa gán loại xe' }]]);
});

test('times of departure come from the timetables, and one of them is found by its digits', async () => {
  // The timetable is JSON text in which a time may also sit in a nested list. 07:30 occurs twice
  // but must be shown once, as getByText fails on two matches.
  CompanyStore.setJourneys([{ id: '1', times: '["07:30","06:00",["07:30"]]' } as JourneyRecord]);
  const answers = await open('TripV3Picker');
  fireEvent.changeText(screen.getByPlaceholderText(vi.input_search_trip), '0730');
  act(() => void jest.advanceTimersByTime(100));
  expect(screen.queryByText('06:00')).toBeNull();
  press('07:30');
  press(vi.button_apply);
  await act(async () => undefined);
  expect(answers()).toEqual([[{ id: '07:30', name: '07:30' }]]);
});

test('a tap on a half month is the choice', async () => {
  // Months count from 0, so this is 16 March 2024. February has 29 days that year, which is where
  // its second half ends.
  jest.setSystemTime(new Date(2024, 2, 16, 1));
  const answers = await open('PeriodPicker', { period: { fromDate: '2024-02-16', toDate: '2024-02-29' } });
  fireEvent.changeText(screen.getByPlaceholderText(vi.input_search_period), '16/02');
  press('Kỳ 2 - 02.2024');
  await act(async () => undefined);
  expect(answers()).toEqual([{ id: 2, name: 'Kỳ 2 - 02.2024', fromDate: '2024-02-16', toDate: '2024-02-29' }]);
});
