import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { FlatList, Text } from 'react-native';
import type { Failure } from '@/core/http';
import { vi } from '@/core/texts/vi';
import type { LoadFlags } from '@/data/stores';
import { LoadedList } from './LoadedList';
import { loadedOf } from './loadedOf';

const failure: Failure = { ok: false, kind: 'server', status: 500, code: '', message: 'Máy chủ bận' };
const reload = jest.fn();

jest.useFakeTimers();
beforeEach(() => reload.mockClear());

interface Case extends Partial<Pick<LoadFlags, 'refreshing' | 'loaded' | 'failure'>> {
  items?: string[];
  sees: string[];
}

test.each<[string, Case]>([
  ['the first load is under way', { sees: ['skeleton'] }],
  ['the first load has failed', { failure, sees: [failure.message, vi.button_try_again] }],
  ['there is nothing', { loaded: true, sees: ['Không có chuyến'] }],
  ['there are items', { loaded: true, items: ['07:00', '09:00'], sees: ['07:00', '09:00'] }],
  ['a reload has failed', { loaded: true, items: ['07:00'], failure, sees: ['07:00', failure.message] }],
  ['it is tried again', { loaded: true, items: ['07:00'], failure, refreshing: true, sees: ['07:00'] }],
  ['another day is being read', { loaded: true, refreshing: true, sees: ['skeleton'] }],
  ['another day could not be read', { loaded: true, failure, sees: [failure.message, vi.button_try_again] }],
])('%s', (_name, { items = [], sees, ...flags }) => {
  const store = { refreshing: false, loaded: false, reload, ...flags };
  render(
    <LoadedList loaded={loadedOf(store, items)} skeleton={<Text>skeleton</Text>} empty={{ text: 'Không có chuyến' }}>
      {(list) => <FlatList {...list} renderItem={({ item }) => <Text>{item}</Text>} />}
    </LoadedList>,
  );
  expect(screen.getAllByText(/./).map(({ props }) => String(props.children).replace(/\s/g, ' '))).toEqual(sees);
  if (!flags.failure || flags.refreshing) return;
  fireEvent.press(screen.getByText(sees.at(-1) ?? ''));
  act(() => jest.runOnlyPendingTimers());
  expect(reload).toHaveBeenCalledTimes(1);
});
