/*
 * Checks which cards of the booking list are drawn again when the store takes new records. The
 * real rules stay in use, but `receiptView` is wrapped so that each call leaves its booking code
 * in a shared array. `drawnBy` empties that array before it hands over bookings and reads it
 * afterwards.
 */
import { act, render } from '@testing-library/react-native';
import { FlatList as MockFlatList } from 'react-native';
import { SequenceStore } from '@/data/stores';
import type * as Rules from '@/domain/onlineBookings';
import { receiptWith } from '@/domain/onlineBookings/testing';
import type { OnlineReceipt } from '@/domain/records';
import { ReceiptList } from './ReceiptList';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory refer only to outer variables
 * whose names begin with `mock`.
 */
const mockDrawn: string[] = [];

jest.mock('@/domain/onlineBookings', () => {
  const rules = jest.requireActual<typeof Rules>('@/domain/onlineBookings');
  return {
    ...rules,
    receiptView(receipt: OnlineReceipt, placeName: (name: string) => string) {
      mockDrawn.push(receipt.code);
      return rules.receiptView(receipt, placeName);
    },
  };
});
// Under test no list has a height, and FlashList draws what fits into it.
jest.mock('@shopify/flash-list', () => ({ FlashList: MockFlatList }));

jest.useFakeTimers();

const focus = { code: '' };
const ignore = () => undefined;

/** The cards that are drawn when bookings come, each time as new records. */
function drawnBy(notes: Readonly<Record<string, string>>): string {
  mockDrawn.length = 0;
  const receipts = Object.entries(notes).map(([code, operatorNote]) => receiptWith({ id: code, code, operatorNote }));
  act(() => SequenceStore.take({ receipts, last: 1, codes: [], hasMore: false, total: receipts.length, uncalled: 0 }));
  act(() => void jest.advanceTimersByTime(100));
  return mockDrawn.join(' ');
}

test('only the cards of changed bookings are drawn again', () => {
  act(() => SequenceStore.setAsked(SequenceStore.query));
  render(<ReceiptList focus={focus} onAction={ignore} />);
  expect(drawnBy({ A: '', B: '', C: '' })).toContain('A B C');
  // The records are new objects with the same contents, so equality by reference alone would draw
  // all three again.
  expect(drawnBy({ A: '', B: '', C: '' })).toBe('');
  // B's note is the one difference from the delivery before.
  expect(drawnBy({ A: '', B: 'Gọi lại', C: '' })).toBe('B');
});
