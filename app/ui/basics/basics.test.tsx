/*
 * Checks the basic controls by what a user would see or set off, and the two placing functions by
 * plain numbers. Fake timers run in each test, so delays pass only when a test advances them.
 * Native answers that a test lacks, such as a picture's size or a view's place in the window, come
 * from mocks that call back at once. The tables hold inputs beside the expected outcome, and their
 * numbers follow from the constants in the code under test.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Image, Keyboard, StyleSheet, View } from 'react-native';
import { AppSession } from '@/core/session';
import { OverlayHost } from '../overlay';
import { SchemeContext } from '../theme';
import { offsetAbove } from './aboveKeyboard';
import { placeBubble } from './bubble';
import { KWBButton } from './KWBButton';
import { KWBChip } from './KWBChip';
import { KWBFloating, type FloatingHandle } from './KWBFloating';
import { KWBIcon } from './KWBIcon';
import { KWBScaleImage } from './KWBScaleImage';
import { KWBSkeleton } from './KWBSkeleton';
import { KWBText } from './KWBText';
import { KWBTooltip, type TooltipHandle } from './KWBTooltip';

/**
 * Hidden elements count too, so a text kept from screen readers is still found.
 */
const colorOf = (text: string) =>
  StyleSheet.flatten(screen.getByText(text, { includeHiddenElements: true }).props.style).color;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the theme colours what names a role; its own colour stays with "none"', () => {
  render(
    <SchemeContext value="dark">
      <KWBText define="text" style={{ color: 'red' }}>
        role
      </KWBText>
      <KWBText define="none" style={{ color: 'red' }}>
        own
      </KWBText>
      <KWBIcon name="unheard-of" />
    </SchemeContext>,
  );
  // The unknown icon name draws a question mark, which is how its colour can be looked up by text.
  expect([colorOf('role'), colorOf('own'), colorOf('?')]).toEqual(['#FAFAFC', 'red', '#FAFAFC']);
});

test('a button acts once, 300 ms after the last press, with the keyboard gone', () => {
  const order: string[] = [];
  // Both events go into one array, so the test proves their order and not just that they happened.
  jest.spyOn(Keyboard, 'dismiss').mockImplementation(() => void order.push('keyboard'));
  render(<KWBButton title="Lưu" onPress={() => order.push('press')} />);
  const press = () => fireEvent.press(screen.getByRole('button', { name: 'Lưu' }));
  press();
  // The second press comes at 200 ms and starts the wait anew: nothing may happen at 499 ms, and
  // the action is due at 500. A timer left from the first press would show up at 300.
  jest.advanceTimersByTime(200);
  press();
  jest.advanceTimersByTime(299);
  expect(order).toEqual([]);
  jest.advanceTimersByTime(1);
  expect(order).toEqual(['keyboard', 'press']);
});

test.each([
  ['ends with its screen', false, '101', 0],
  ['saves also after its screen has gone', true, '101', 1],
  ['saves nothing in another company', true, '102', 0],
])('a press %s', (_what, isSave, companyId, times) => {
  AppSession.userInfo = { companyId: '101' };
  const onPress = jest.fn();
  const { unmount } = render(<KWBButton title="Lưu" isSave={isSave} onPress={onPress} />);
  fireEvent.press(screen.getByRole('button', { name: 'Lưu' }));
  // The company changes while the press is still waiting, before the unmount that decides whether
  // it is made or dropped.
  AppSession.userInfo = { companyId };
  unmount();
  jest.advanceTimersByTime(1000);
  expect(onPress).toHaveBeenCalledTimes(times);
});

test('a press does what the button said then, whatever has come since', () => {
  const allow = jest.fn();
  const list = (waiting: number) => <KWBButton title={`Cho phép (${waiting})`} onPress={() => allow(waiting)} />;
  render(list(2));
  fireEvent.press(screen.getByRole('button'));
  // The new title and handler arrive within the 300 ms of waiting; the call must still carry the 2
  // that was on the button when it was pressed.
  screen.rerender(list(3));
  jest.advanceTimersByTime(300);
  expect(allow.mock.calls).toEqual([[2]]);
});

test('the remove button of a chip is not the chip', () => {
  const onPress = jest.fn();
  const onRemove = jest.fn();
  render(<KWBChip title="07:00" onPress={onPress} onRemove={onRemove} />);
  // The buttons come in the order of the tree, the chip before its remove button.
  const [chip, remove] = screen.getAllByRole('button');
  fireEvent.press(remove!);
  expect([onPress.mock.calls.length, onRemove.mock.calls.length]).toEqual([0, 1]);
  fireEvent.press(chip!);
  expect([onPress.mock.calls.length, onRemove.mock.calls.length]).toEqual([1, 1]);
});

/** Offsets the user scrolls through from the top, and where the buttons lie after each. */
test.each([
  ['small steps change nothing', [60], [15]],
  ['down hides, up shows, a small step back stays', [300, 220, 260], [-120, 15, 15]],
  ['far down, up by 80 shows', [400, 320], [-120, 15]],
  ['far down, up by 50 stays hidden', [400, 350], [-120, -120]],
])('floating buttons: %s', (_what, offsets, places) => {
  // The position of 15 is where shown buttons rest, so 15 in the table means shown and -120 means
  // hidden below the edge.
  const floating = createRef<FloatingHandle>();
  render(
    <KWBFloating ref={floating} position={15}>
      <View testID="inside" />
    </KWBFloating>,
  );
  const seen = offsets.map((y) => {
    act(() => {
      floating.current?.onScroll({ nativeEvent: { contentOffset: { x: 0, y } } } as never);
      // Lets the movement end before the place is read.
      jest.advanceTimersByTime(400);
    });
    // The moving box is looked up two levels above the child, so another layer of nesting would
    // break this line.
    return StyleSheet.flatten(screen.getByTestId('inside').parent?.parent?.props.style).bottom;
  });
  expect(seen).toEqual(places);
});

// 720 / 1280 of the width of 345 gives 194.0625; a failed load falls back to the given 90.
test.each([
  ['its own proportions', (_uri: string, done: (width: number, height: number) => void) => done(1280, 720), 194.0625],
  ['the given height when it cannot be loaded', (_uri: string, _done: unknown, fail: () => void) => fail(), 90],
])('a remote picture has %s', (_what, measure, height) => {
  jest.spyOn(Image, 'getSize').mockImplementation(measure as never);
  render(<KWBScaleImage testID="picture" source={{ uri: 'https://pictures.test/a.jpg' }} width={345} height={90} />);
  expect(StyleSheet.flatten(screen.getByTestId('picture').props.style)).toMatchObject({ width: 345, height });
});

test('a placeholder draws the shapes of its children without their content', () => {
  render(
    <KWBSkeleton>
      <KWBText style={{ height: 10 }}>secret</KWBText>
    </KWBSkeleton>,
  );
  // Searching hidden elements as well proves that the text is absent from the tree, not merely
  // concealed.
  expect(screen.queryByText('secret', { includeHiddenElements: true })).toBeNull();
});

test('a tooltip opens by a tap and closes from a button inside before that acts', () => {
  const tip = createRef<TooltipHandle>();
  const seen: boolean[] = [];
  // Opening waits for the anchor's measured place; the mock answers at once, so the bubble is
  // there right after the press.
  jest.spyOn(View.prototype, 'measureInWindow').mockImplementation((done) => done(10, 10, 20, 20));
  render(
    <>
      <KWBTooltip
        ref={tip}
        accessibilityLabel="menu"
        popover={
          <KWBText
            onPress={() => {
              tip.current?.toggleTooltip();
              seen.push(true);
            }}
          >
            Sửa
          </KWBText>
        }
      >
        <KWBIcon name="help-circle" />
      </KWBTooltip>
      <OverlayHost />
    </>,
  );
  expect(screen.queryByText('Sửa')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'menu' }));
  // Nothing reports a layout here, so the bubble still has an opacity of 0, which does not keep
  // the query from finding it.
  fireEvent.press(screen.getByText('Sửa'));
  expect(seen).toEqual([true]);
  expect(screen.queryByText('Sửa')).toBeNull();
});

const phone = { width: 390, height: 844 };

// The pointer of 8 and the gap of 4 make a distance of 12, so below is 100 + 20 + 12 = 132. At y
// 790 the bubble would end past 844 and goes to 790 - 12 - 60 = 718. One 560 high fits on neither
// side and is held at 844 - 560 - 10 = 274.
test.each([
  ['below, kept off the left edge', { x: 12, y: 100 }, { left: 10, top: 132 }],
  ['below, kept off the right edge', { x: 360, y: 100 }, { left: 180, top: 132 }],
  ['above where the window ends', { x: 185, y: 790 }, { left: 95, top: 718 }],
  ['over its anchor where neither side has room', { x: 185, y: 500, height: 560 }, { left: 95, top: 274 }],
])('a bubble stands %s', (_what, { x, y, height = 60 }: { x: number; y: number; height?: number }, place) => {
  const anchor = { x, y, width: 20, height: 20 };
  expect(placeBubble(anchor, { width: 200, height }, phone, 8)).toMatchObject(place);
});

// In the first two cases the keyboard covers 132, so 132 + 40 + 200 = 372 is wanted. The second
// list allows only 400 - 154 - 40 = 206. In the third the field ends at 290, above the keyboard at
// 308.
test.each([
  ['comes well above the keyboard', { top: 600, keyboardTop: 508, listTop: 104 }, 372],
  ['stays below the top of its list on a small phone', { top: 400, keyboardTop: 308, listTop: 154 }, 206],
  ['stays where it is when it can be seen', { top: 250, keyboardTop: 308, listTop: 154 }, undefined],
])('a field %s', (_case, places, offset) => {
  expect(offsetAbove({ ...places, height: 40, offset: 0, extraHeight: 200 })).toBe(offset);
});
