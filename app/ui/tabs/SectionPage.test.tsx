import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useRef } from 'react';
import { ScrollView, Text } from 'react-native';
import { SectionPage, type SectionHandle } from './SectionPage';

const drawn: string[] = [];
let jump: (key: string) => void;

function Card({ name }: { name: string }) {
  drawn.push(name);
  return <Text>{`thẻ ${name}`}</Text>;
}

const names = { sales: 'Kinh doanh', banners: undefined, todo: 'Việc cần làm', rating: 'Điểm đánh giá' };
const sections = Object.entries(names).map(([key, title]) => ({
  key,
  title,
  hasBadge: key === 'todo',
  content: <Card name={key} />,
}));

function Page() {
  const page = useRef<SectionHandle>(null);
  jump = (key) => page.current?.scrollTo(key);
  return <SectionPage ref={page} sections={sections} />;
}

const grow = (key: string, height: number) =>
  fireEvent(screen.getByText(`thẻ ${key}`), 'layout', { nativeEvent: { layout: { height } } });
const chips = () => screen.getAllByRole('button').map((chip) => chip.findByType(Text).props.children);
const shown = () => screen.getByRole('button', { selected: true });
const page = () => screen.UNSAFE_getAllByType(ScrollView).at(-1) as ReturnType<typeof screen.UNSAFE_getByType>;
/** What runs beside the script on phones follows a moment later. */
const scroll = (y: number) =>
  act(async () => {
    fireEvent.scroll(page(), { nativeEvent: { contentOffset: { x: 0, y } } });
    await new Promise((resolve) => setTimeout(resolve, 50));
  });

test('chips stand in order, follow the page, and lead to their cards', async () => {
  render(<Page />);
  expect(screen.queryAllByRole('button')).toHaveLength(0);
  grow('rating', 900);
  grow('banners', 0);
  grow('todo', 200);
  grow('sales', 300);
  expect(chips()).toEqual(['Kinh doanh', 'Việc cần làm', 'Điểm đánh giá']);
  expect(shown()).toHaveTextContent('Kinh doanh');
  await scroll(5000);
  expect(shown()).toHaveTextContent('Điểm đánh giá');

  const { scrollTo } = page().instance as { scrollTo: jest.Mock };
  drawn.length = 0;
  fireEvent.press(screen.getByText('Điểm đánh giá'));
  expect(scrollTo.mock.lastCall).toEqual([{ y: 500, animated: true }]);
  await scroll(500);
  expect(shown()).toHaveTextContent('Điểm đánh giá');

  // Pictures come late, and push what lies below them down.
  grow('banners', 120);
  act(() => jump('todo'));
  expect(scrollTo.mock.lastCall).toEqual([{ y: 420, animated: true }]);
  await scroll(420);
  expect(shown()).toHaveTextContent('Việc cần làm');
  expect(drawn).toEqual([]);
});
