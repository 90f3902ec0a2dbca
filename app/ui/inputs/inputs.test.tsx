/*
 * Renders the inputs with owners that pass the text back, or do not do so yet, and checks what is
 * reported and when. Code entry is tested twice, through its boxes and as a plain function. Two
 * tests run on fake timers, because handing over a code and placing the caret are both delayed.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { enterCode } from './codeEntry';
import { KWBCodeInput } from './KWBCodeInput';
import { KWBSpaceInput } from './KWBSpaceInput';
import { KWBTextInput } from './KWBTextInput';

test('the owner holds the text, and the heading comes with the first character', () => {
  const typed = jest.fn();
  render(<KWBTextInput title="Ghi chú" value="" onChangeText={typed} />);
  fireEvent.changeText(screen.getByLabelText('Ghi chú'), 'a');
  expect(typed).toHaveBeenCalledWith('a');
  // The owner has not passed the "a" back, so the value is still empty and the heading with it;
  // the field is found by its label all the same.
  expect(screen.queryByText('Ghi chú')).toBeNull();

  screen.rerender(<KWBTextInput title="Ghi chú" value="a" onChangeText={typed} />);
  expect(screen.getByText('Ghi chú')).toBeTruthy();
  fireEvent.press(screen.getByRole('button'));
  expect(typed).toHaveBeenLastCalledWith('');

  screen.rerender(<KWBTextInput title="Ghi chú" value="a" editable={false} onChangeText={typed} />);
  expect(screen.queryByRole('button')).toBeNull();
});

test('a submitted field names the next one before it reports itself', () => {
  const order: string[] = [];
  render(
    <KWBTextInput
      title="Tên"
      action="inputNote"
      onAction={(name) => order.push(name)}
      onSubmitEditing={() => order.push('submitted')}
    />,
  );
  fireEvent(screen.getByLabelText('Tên'), 'submitEditing', {});
  expect(order).toEqual(['inputNote', 'submitted']);
});

test('a pasted code fills every box and is handed over once', () => {
  jest.useFakeTimers();
  const filled = jest.fn();
  function Owner() {
    const [code, setCode] = useState('');
    return <KWBCodeInput count={6} value={code} onChangeCode={setCode} onFillCode={filled} />;
  }
  const view = render(<Owner />);
  const boxes = () => view.UNSAFE_getAllByProps({ keyboardType: 'number-pad', maxFontSizeMultiplier: 1.5 });
  // Seven characters in an empty box are more than the six that fit, so they replace the whole
  // code and the seventh is cut off.
  fireEvent.changeText(boxes()[0]!, '1234567');
  act(() => jest.advanceTimersByTime(300));
  expect(filled.mock.calls).toEqual([['123456']]);
});

// In the fourth case box 0 already holds "1", so the first character of "15678" is dropped and the
// other four make up the whole code. `toEqual` treats a missing `focus` like an undefined one.
test.each([
  ['a third digit', '12', 2, '3', { code: '123', focus: 3, isComplete: false }],
  ['the last digit', '123', 3, '4', { code: '1234', isComplete: true }],
  ['a deletion', '123', 2, '', { code: '12', focus: 1, isComplete: false }],
  ['a code over an old one', '1', 0, '15678', { code: '5678', isComplete: true }],
  ['a deletion in the first box', '1', 0, '', { code: '', focus: undefined, isComplete: false }],
])('%s', (_name, value, box, typed, entry) => {
  expect(enterCode(value, 4, box, typed)).toEqual(entry);
});

test('an amount keeps its groups together, and the caret goes to the end of the text as it is then', () => {
  jest.useFakeTimers();
  const typed = jest.fn();
  render(<KWBSpaceInput title="Giá vé" value="250 000" onChangeText={typed} />);
  const field = () => screen.getByLabelText('Giá vé');
  expect(field().props.value).toBe('250\u00a0000');
  fireEvent.changeText(field(), '1\u00a0250\u00a0000');
  expect(typed).toHaveBeenCalledWith('1 250 000');

  fireEvent(field(), 'focus', {});
  // The text grows from 7 to 9 characters between the focus and its timer, so an end remembered at
  // the focus would give 7.
  screen.rerender(<KWBSpaceInput title="Giá vé" value="1 250 000" onChangeText={typed} />);
  act(() => jest.advanceTimersByTime(100));
  expect(field().props.selection).toEqual({ start: 9, end: 9 });
  // A second delay of the same length lifts the selection, which would otherwise keep holding the
  // caret at 9.
  act(() => jest.advanceTimersByTime(100));
  expect(field().props.selection).toBeUndefined();
});
