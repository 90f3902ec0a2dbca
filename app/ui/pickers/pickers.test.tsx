/*
 * Checks the wheel, list and range pickers from the outside: a test renders a picker among the
 * layers, opens the sheet through its ref, turns wheels or presses what is on the screen, and
 * compares what `onPicked` was given. The clock is faked, so nothing that waits for a timer
 * happens until `settle` moves the time on; a check placed before `settle` sees the sheet still at
 * work. The last block needs no screen and tests the count on the filter badge alone.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef, useState, type Ref } from 'react';
import type { DateRange } from '@/domain/dates';
import { renderLayers } from '../overlay/renderLayers';
import type { SheetHandle } from '../sheets';
import { KWBDateMultiplePicker } from './KWBDateMultiplePicker';
import { KWBDatePicker } from './KWBDatePicker';
import { KWBItemPicker } from './KWBItemPicker';
import { countFilters } from './KWBPeriodPicker';
import { KWBPhasePicker } from './KWBPhasePicker';
import { KWBTimePicker } from './KWBTimePicker';
import type { WheelSheetHandle } from './WheelSheet';

// Months count from zero here, so this is 15 March 2024, 07:30. The expected '2000-03-15' and the
// times raised to '08:00' depend on it.
jest.useFakeTimers({ now: new Date(2024, 2, 15, 7, 30) });
const settle = () => act(() => jest.advanceTimersByTime(1000));

const ROW = 41;
/**
 * Scrolls a wheel so that the row at `place`, counted from zero, is the chosen one: place 9 is an
 * offset of 9 * 41 = 369. The clock then moves on, so that a report made with a delay has arrived
 * before the test looks.
 */
function turn(wheel: string, place: number) {
  fireEvent.scroll(screen.getByTestId(`wheel-${wheel}`), {
    nativeEvent: { contentOffset: { y: place * ROW } },
  });
  settle();
}

describe('wheels', () => {
  const wheels = createRef<WheelSheetHandle>();

  test('an empty date shows today and is reported only once a wheel has turned', () => {
    const picked = jest.fn();
    renderLayers(<KWBDatePicker ref={wheels} max="2024-06-30" onPicked={picked} />);
    act(() => wheels.current?.show({ title: 'Ngày sinh' }));
    settle();
    expect(picked).not.toHaveBeenCalled();
    // Row 100 is the year 2000, so the rows count from 1900; month and day stay those of today.
    turn('Năm', 100);
    expect(picked.mock.calls).toEqual([['2000-03-15']]);
    // Row 130 would be 2030, past `max`. The report is the limit itself, 30 June, and not 15 March
    // of the last year allowed.
    turn('Năm', 130);
    expect(picked).toHaveBeenLastCalledWith('2024-06-30');
  });

  test('a wheel moved by its value reports nothing', () => {
    const picked = jest.fn();
    renderLayers(<KWBTimePicker ref={wheels} value="09:30" min="08:00" onPicked={picked} />);
    act(() => wheels.current?.show());
    // The value is 09:30, so row 9 is where the wheel already belongs: a scroll that ends there is
    // no choice of the user.
    turn('HH', 9);
    expect(picked).not.toHaveBeenCalled();
    // 07:30 lies before `min`, and the whole time is raised to 08:00, minutes included, rather
    // than to 08:30.
    turn('HH', 7);
    expect(picked.mock.calls).toEqual([['08:00']]);
  });

  test('an empty time is the current one at once, within the limits', () => {
    const picked = jest.fn();
    renderLayers(<KWBTimePicker ref={wheels} min="08:00" onPicked={picked} />);
    act(() => wheels.current?.show());
    // Unlike the date wheels, these report on opening, before any turn: 07:30 by the faked clock,
    // raised to `min`.
    expect(picked.mock.calls).toEqual([['08:00']]);
  });
});

describe('lists', () => {
  // The ids are all 0 and only `code` differs, so a picker that compared ids would take the three
  // drivers for one.
  const drivers = ['Đặng An', 'Bùi Bình', 'Trần Cúc'].map((name, index) => ({ id: 0, code: index, name }));
  type Driver = (typeof drivers)[number];
  const sheet = createRef<SheetHandle>();
  const nameOf = (names: readonly Driver[]) => names.map(({ name }) => name);

  test('two may be picked but not a third, and the marks follow the field that tells records apart', () => {
    const picked = jest.fn();
    // Keeps the choice as a screen would. Without handing the reported list back as `value`, the
    // second press would start again from an empty choice.
    function Owner({ ref }: { ref: Ref<SheetHandle> }) {
      const [value, setValue] = useState<Driver[]>([]);
      const onPicked = (list: Driver[]) => {
        picked(nameOf(list));
        setValue(list);
      };
      const map = { value: 'code', text: 'name' } as const;
      return <KWBItemPicker ref={ref} count={2} source={drivers} map={map} value={value} onPicked={onPicked} />;
    }
    renderLayers(<Owner ref={sheet} />);
    act(() => sheet.current?.show());
    const press = (...names: string[]) => names.forEach((name) => fireEvent.press(screen.getByText(name)));
    press('Đặng An', 'Trần Cúc');
    expect(screen.getAllByRole('button', { disabled: true }).length).toBeGreaterThan(0);
    // With two picked, the third name changes nothing and makes no report; pressing a picked one
    // takes it out. Four presses therefore give three reports.
    press('Bùi Bình', 'Đặng An');
    expect(picked.mock.calls.map(([names]) => names)).toEqual([['Đặng An'], ['Đặng An', 'Trần Cúc'], ['Trần Cúc']]);
    expect(screen.getAllByRole('button', { selected: true })).toHaveLength(1);
  });

  test('one is reported once, after the sheet has closed, and the next opening starts without a search', () => {
    const picked = jest.fn();
    renderLayers(<KWBItemPicker ref={sheet} source={drivers} map={{ text: 'name' }} onPicked={picked} />);
    act(() => sheet.current?.show());
    // The plain 'd' has to find 'Đặng An', so the search looks past the Vietnamese letter and the
    // capital; 'Trần Cúc' has no such letter and goes.
    fireEvent.changeText(screen.getByLabelText('Tìm kiếm'), 'd');
    settle();
    expect(screen.queryByText('Trần Cúc')).toBeNull();
    // Both presses come before the clock moves on, as a quick double tap would, and the second
    // must not report again.
    const row = screen.getByText('Đặng An');
    fireEvent.press(row);
    fireEvent.press(row);
    expect(picked.mock.calls).toEqual([[drivers[0]]]);
    settle();
    act(() => sheet.current?.show());
    // This name was filtered out by 'd', so seeing it proves that the old search is gone.
    expect(screen.getByText('Trần Cúc')).toBeTruthy();
  });
});

describe('ranges', () => {
  // Both limits belong to the window: 5 March can be pressed below, 4 March cannot.
  const window = { minDate: '2024-03-05', maxDate: '2024-04-20' };
  const sheet = createRef<SheetHandle>();

  test('the second day ends a range and closes the sheet; days outside the window cannot be chosen', () => {
    const picked = jest.fn();
    // An empty `toDate` marks a range still waiting for its second day.
    const value = { fromDate: '2024-03-10', toDate: '' };
    renderLayers(<KWBDateMultiplePicker ref={sheet} value={value} calendarProps={window} onPicked={picked} />);
    act(() => sheet.current?.show());
    fireEvent.press(screen.getByLabelText('04/03/2024'));
    expect(picked).not.toHaveBeenCalled();
    // The second day lies before the first, so the two change places in the report: from the 5th
    // to the 10th.
    fireEvent.press(screen.getByLabelText('05/03/2024'));
    expect(picked.mock.calls).toEqual([[{ fromDate: '2024-03-05', toDate: '2024-03-10' }]]);
    settle();
    expect(screen.queryByLabelText('05/03/2024')).toBeNull();
  });

  // Columns are the name, the value, the place of the arrow and the expected reports. Arrows are
  // counted as they appear: from 10 March place 1 moves a single day on, but on 5 March, the first
  // day of the window, there is no way back and the arrow that moves on stands at place 0.
  test.each<[string, DateRange, number, DateRange[]]>([
    ['an end that would meet the start stays', { fromDate: '2024-03-10', toDate: '2024-03-11' }, 1, []],
    [
      'the start moves back',
      { fromDate: '2024-03-10', toDate: '2024-03-11' },
      0,
      [{ fromDate: '2024-03-09', toDate: '2024-03-11' }],
    ],
    ['a single day moves on', { fromDate: '2024-03-10', toDate: '' }, 1, [{ fromDate: '2024-03-11', toDate: '' }]],
    [
      'the first day only moves on',
      { fromDate: '2024-03-05', toDate: '' },
      0,
      [{ fromDate: '2024-03-06', toDate: '' }],
    ],
  ])('%s', (_name, value, arrow, reported) => {
    const picked = jest.fn();
    renderLayers(<KWBPhasePicker value={value} calendarProps={window} title="Khoảng ngày" onPicked={picked} />);
    // The first button is not an arrow and is left out, so places in the table start after it.
    const [, ...arrows] = screen.getAllByRole('button');
    fireEvent.press(arrows[arrow]!);
    expect(picked.mock.calls.map(([range]) => range)).toEqual(reported);
  });
});

// Statuses count one apiece. A range from 0 to 1439 adds nothing, while one from 360 does, and no
// classifier at all counts as 0.
test.each([
  [{ ranges: [0, 1439] }, 0],
  [{ ranges: [360, 1439], routes: [1, 2] }, 4],
  [{ statuses: [1, 2, 3] }, 3],
  [undefined, 0],
])('the badge counts %j as %i', (classifier, count) => {
  expect(countFilters(classifier)).toBe(count);
});
