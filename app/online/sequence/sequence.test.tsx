/*
 * Renders the picker in Vietnamese and checks which texts its buttons carry for a filter and which
 * callback each button calls. Buttons are found by role in the order in which they are drawn, so
 * the expected lists keep that order.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { I18n } from '@/core/texts';
import { KWBSequencePicker, type OrderFilter } from './KWBSequencePicker';

I18n.changeLanguage('vi');

const named = (...names: string[]) => names.map((name) => ({ name }));

// The first case has a trip but no route: the trip button is missing, and three texts remain
// instead of four.
test.each<[OrderFilter, string[]]>([
  [
    { condition: 'trip_date', classifier: { routes: [], trips: named('07:00') } },
    ['Chọn tuyến', 'Ngày đi', 'Chọn ngày'],
  ],
  [
    {
      condition: 'created_date',
      fromDate: '2024-06-01',
      toDate: '2024-06-01',
      classifier: { routes: named('Đà Lạt') },
    },
    ['Đà Lạt', 'Chọn chuyến', 'Ngày đặt vé', '01/06/2024'],
  ],
  [
    {
      condition: 'canceled_date',
      fromDate: '2024-06-01',
      toDate: '2024-06-07',
      classifier: { routes: named('a', 'b', 'c'), trips: named('d', 'e') },
    },
    ['Tuyến (3)', 'Chuyến (2)', 'Ngày hủy', '01/06/2024 - 07/06/2024'],
  ],
])('%j reads %j', (value, texts) => {
  render(<KWBSequencePicker value={value} />);
  const shown = screen.getAllByRole('button');
  expect(texts.every((text, index) => shown[index]?.findByProps({ children: text }))).toBe(true);
  // `every` looks at no more buttons than there are texts, so a surplus one at the end is noticed
  // only here.
  expect(shown).toHaveLength(texts.length);
});

test('each part asks its owner for its own choice', () => {
  // All callbacks write into one array, so the comparison also shows that no press calls two of
  // them.
  const asked: unknown[] = [];
  const ask = (...what: unknown[]) => asked.push(what);
  render(
    <KWBSequencePicker
      value={{ condition: 'trip_date', classifier: { routes: named('Đà Lạt') } }}
      onClassifier={(mode) => ask(mode)}
      onFilter={() => ask('condition')}
      onTimer={() => ask('dates')}
    />,
  );
  screen.getAllByRole('button').forEach((part) => fireEvent.press(part));
  expect(asked).toEqual([['route'], ['trip'], ['condition'], ['dates']]);
});
