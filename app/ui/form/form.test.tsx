/*
 * Exercises forms at three levels: the bare model with its changes, loads, rules and requests; the
 * frame that brings refusals into view; and rendered rows with the list sheet they share. `open`
 * makes a fresh form, so no values pass from one test to the next. The toast mock is shared, and
 * `beforeEach` empties it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Profiler, type ReactElement } from 'react';
import type { View } from 'react-native';
import { Toast } from '@/core/dialogs';
import { Right } from '@/core/rights';
import { vi } from '@/core/texts/vi';
import type { ScrollHandle } from '../basics';
import { renderLayers } from '../overlay/renderLayers';
import { ChoiceRow, createForm, createFormFrame, FormBody, MoneyRow, TextRow, type ChoiceList } from '.';

interface Driver {
  id: number;
  name: string;
}

const drivers: readonly Driver[] = ['An', 'Bình', 'Cúc'].map((name, id) => ({ id, name }));
const buses = [{ id: 1, plate: '51B-123.45', drivers: [drivers[0] as Driver] }];
type Bus = (typeof buses)[number];

interface Departure {
  note: string;
  fee: number;
  bus: Bus | undefined;
  crew: readonly Driver[];
}

/**
 * A chosen bus brings its drivers as the crew; without a bus nothing follows. Just `note` and
 * `crew` have rules, so an untouched form is refused for these two.
 */
const open = () =>
  createForm<Departure>({
    values: { note: '', fee: 0, bus: undefined, crew: [] },
    follow: ({ bus }) => (bus ? { crew: bus.drivers } : {}),
    rules: {
      note: ({ note }) => (note ? undefined : 'no note'),
      crew: ({ crew }) => (crew.length > 0 ? undefined : 'no crew'),
    },
  });

const busList: ChoiceList<Bus> = { title: 'text_select_vehicle', source: () => buses, text: 'plate' };
const crewList: ChoiceList<Driver> = { title: 'text_select_driver', source: () => drivers, text: 'name', count: 2 };

const toast = jest.fn();
beforeAll(() => Toast.setShowFunc(toast));
beforeEach(() => {
  jest.useFakeTimers();
  toast.mockReset();
});
/**
 * Moves the fake clock on inside `act`, so that what timers change is drawn before the next look.
 */
const settle = () => act(() => jest.advanceTimersByTime(1000));

test('a change brings what follows from it, marks both and takes their refusals away', async () => {
  const form = open();
  await form.save(async () => 'saved');
  expect(form.errors).toEqual({ note: 'no note', crew: 'no crew' });
  form.change({ bus: buses[0] });
  // The bus has An alone as its driver, so `crew` is filled and marked though just `bus` was set.
  // Nothing touched `note`, whose refusal stays.
  expect([form.values.crew, [...form.changed], form.errors]).toEqual([
    [drivers[0]],
    ['bus', 'crew'],
    { note: 'no note' },
  ]);
});

test('a load fills in what the user has left alone, and what can no longer be changed', () => {
  const form = open();
  form.change({ note: 'typed' });
  // `note` was typed and keeps its text; `fee` was left alone and takes 5.000 without being
  // marked. `settle` then overrules even the typed note.
  form.fill({ note: 'stored', fee: 5_000 });
  expect([form.values.note, form.values.fee, [...form.changed]]).toEqual(['typed', 5_000, ['note']]);
  form.settle({ note: 'final' });
  expect([form.values.note, form.isUnsaved]).toEqual(['final', false]);
});

test('one request at a time, and what is typed meanwhile is not saved yet', async () => {
  const form = open();
  form.change({ note: 'first', bus: buses[0] });
  let answer: () => void = () => undefined;
  const sent: Departure[] = [];
  const saving = form.save(async (values) => {
    sent.push(values);
    await new Promise<void>((resolve) => (answer = resolve));
    return 'saved';
  });
  form.change({ note: 'second' });
  // The first request must still hang here, so `answer` is called afterwards. The second save gets
  // `refused`, not the `saved` that its own callback would return.
  expect([form.isSending, await form.save(async () => 'saved')]).toEqual([true, 'refused']);
  answer();
  expect([await saving, form.isSending, sent.map(({ note }) => note)]).toEqual(['saved', false, ['first']]);
  // `bus` and the crew it brought were sent and lose their marks. `note` went out as `first` but
  // is `second` by now.
  expect([...form.changed]).toEqual(['note']);
});

test('a request that breaks off leaves the form ready for another press', async () => {
  const form = open();
  await expect(form.send(() => Promise.reject(new Error('broken')))).rejects.toThrow('broken');
  expect(await form.send(async () => 'failed')).toBe('failed');
});

test('refusals that are shown again stay', () => {
  const form = open();
  form.check();
  // The form gets its own errors back: emptying them before reading the argument would lose both.
  form.refuse(form.errors);
  expect(form.errors).toEqual({ note: 'no note', crew: 'no crew' });
});

test('the topmost refusal comes into view; one that is not shown is told', async () => {
  const frame = createFormFrame();
  const scrollToOffset = jest.fn();
  const rowAt = (y: number) =>
    ({ measureLayout: (_content: View, tell: (x: number, y: number) => void) => tell(0, y) }) as unknown as View;
  // No view is attached to the frame yet, so the refusal is told in a toast. The undefined one is
  // passed over.
  await frame.showRefusal({ note: undefined, crew: 'no crew' });
  expect(toast.mock.calls).toEqual([['no crew']]);
  frame.scroll.current = { scrollToOffset } as unknown as ScrollHandle;
  frame.content.current = rowAt(0);
  frame.rowOf('note').current = rowAt(400);
  frame.rowOf('crew').current = rowAt(300);
  await frame.showRefusal({ note: 'no note', crew: 'no crew', bus: 'no bus' });
  // The crew's row at 300 stands above the note's at 400, though it is named later. The scroll
  // stops 15 before it, and `bus`, which has no row, does not disturb this.
  expect(scrollToOffset.mock.calls).toEqual([[285]]);
});

test('a key press draws its own row and no other', () => {
  const form = open();
  const drawn: string[] = [];
  const watched = (id: string, row: ReactElement) => (
    <Profiler id={id} onRender={() => drawn.push(id)}>
      {row}
    </Profiler>
  );
  renderLayers(
    <FormBody form={form}>
      {watched('note', <TextRow form={form} field="note" title="Note" />)}
      {watched('fee', <MoneyRow form={form} field="fee" title="Fee" />)}
      {watched('bus', <ChoiceRow form={form} field="bus" list={busList} title="Bus" />)}
    </FormBody>,
  );
  drawn.length = 0;
  fireEvent.changeText(screen.getByLabelText('Fee'), '15');
  expect([form.values.fee, drawn]).toEqual([15_000, ['fee']]);
  fireEvent.changeText(screen.getByLabelText('Note'), 'late');
  expect(drawn).toEqual(['fee', 'note']);
});

test('a digit typed before the 0 of an empty amount is that digit', () => {
  const form = open();
  renderLayers(
    <FormBody form={form}>
      <MoneyRow form={form} field="fee" title="Fee" />
    </FormBody>,
  );
  // The key has to come first, as the field compares the text with it: after `5`, the text `50`
  // over an amount of 0 is cut to `5`, which makes 5.000.
  fireEvent(screen.getByLabelText('Fee'), 'keyPress', { nativeEvent: { key: '5' } });
  fireEvent.changeText(screen.getByLabelText('Fee'), '50');
  expect(form.values.fee).toBe(5000);
});

const crewRow = (list: ChoiceList<Driver>) => {
  const form = open();
  renderLayers(
    <FormBody form={form}>
      <ChoiceRow form={form} field="crew" list={list} title="Crew" />
    </FormBody>,
  );
  fireEvent.press(screen.getByRole('button', { name: /^Crew/ }));
  const tick = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
  return { form, tick };
};

// The last column is what the form holds before "done": ticks reach it at once, or wait in the
// sheet if `isConfirmed` is set.
test.each([
  ['at each tap', false, ['An', 'Cúc']],
  ['with "done"', true, []],
])('several are chosen %s', (_name, isConfirmed, before) => {
  const { form, tick } = crewRow({ ...crewList, isConfirmed });
  // Bình is a third tick where `count` allows two, and changes nothing.
  ['An', 'Cúc', 'Bình'].forEach(tick);
  const chosen = () => form.values.crew.map(({ name }) => name);
  expect(chosen()).toEqual(before);
  tick('Xong');
  settle();
  expect(chosen()).toEqual(['An', 'Cúc']);
  expect(screen.getByText('An, Cúc')).toBeTruthy();
});

test('a list that opens while another one closes shows its own records', () => {
  const form = open();
  renderLayers(
    <FormBody form={form}>
      <ChoiceRow form={form} field="bus" list={busList} title="Bus" />
      <ChoiceRow form={form} field="crew" list={crewList} title="Crew" />
    </FormBody>,
  );
  fireEvent.press(screen.getByRole('button', { name: /^Bus/ }));
  fireEvent.press(screen.getByRole('button', { name: '51B-123.45' }));
  // The clock has not moved since the bus was chosen, so the shared sheet opens again before any
  // timer of its closing has run. Cúc is looked for because An, who came with the bus, may already
  // stand in the row.
  fireEvent.press(screen.getByRole('button', { name: /^Crew/ }));
  expect(screen.getByText('Cúc')).toBeTruthy();
});

test('a list without records reads them as it opens', async () => {
  let known: readonly Driver[] = [];
  const read = async () => void (known = drivers);
  crewRow({ ...crewList, source: () => known, read });
  // Lets `read` finish, after which the sheet opens without another press and asks `source` again.
  await act(async () => undefined);
  expect(screen.getByText('Bình')).toBeTruthy();
});

test('a list that has nothing to choose from says so', () => {
  crewRow({ ...crewList, source: () => [] });
  expect(screen.getByText(vi.text_empty_information)).toBeTruthy();
});

test('a list that needs a right stays closed without it', () => {
  crewRow({ ...crewList, needs: { right: Right.ASSIGN_DRIVERS, refusal: 'error_assign_driver' } });
  // The crew is empty, so Bình could be found in the list alone.
  expect([toast.mock.calls.length, screen.queryByText('Bình')]).toEqual([1, null]);
});

test('a row is bound to a field that holds what it writes', () => {
  const form = open();
  // The type checker does the work here: an expected error that does not occur is an error itself.
  // The rows are not rendered.
  const rows = [
    // @ts-expect-error -- there is no such field
    <TextRow key="1" form={form} field="notes" />,
    // @ts-expect-error -- a fee is no text
    <TextRow key="2" form={form} field="fee" />,
    // @ts-expect-error -- a bus is no driver
    <ChoiceRow key="3" form={form} field="bus" list={crewList} />,
  ];
  expect(rows).toHaveLength(3);
});
