/*
 * Checks how inspection groups and passenger list groups change as a user edits them, without
 * sending anything. Inspection cases start from the company's groups, edit the form's state and
 * compare the steps to be sent as short texts. A colleague's work is played by laying that state
 * over another company list. The functions return new states, so `open` can be shared between
 * cases.
 */
import {
  addGroup,
  afterStep,
  changeGroup,
  inspectionBody,
  inspectionSteps,
  isStepDone,
  laidOver,
  missingIn,
  putInOrder,
  noInspection,
  orderOf,
  removeGroup,
  shownGroup,
  shownGroups,
  turnGroup,
  turnInspection,
  type Inspection,
  type StoredGroup,
} from '.';

const stored = (id: number, routeIds: number[], checkpoints = 1): StoredGroup => ({ id, routeIds, checkpoints });
const company = [stored(1, [12, 13]), stored(2, [30])];
/**
 * Its groups take their ids as keys, '1' and '2', which the cases below use to change or remove
 * them.
 */
const open = laidOver(company, noInspection);
const told = ({ groups }: Inspection) =>
  groups.map(shownGroup).map(({ routeIds, checkpoints }) => [routeIds, checkpoints]);
const steps = (inspection: Inspection) =>
  inspectionSteps(inspection).map(
    ({ kind, group }) => `${kind} ${group.id ?? 'new'} ${shownGroup(group).routeIds.join()}`,
  );
/**
 * The new group is the last one, and its key comes from a running count, 'new 1' at first. The
 * count of checkpoints is text, as a form would give it.
 */
const added = (inspection: Inspection, routeIds: number[]) => {
  const more = addGroup(inspection);
  return changeGroup(more, more.groups.at(-1)?.key ?? '', { routeIds, checkpoints: '2' });
};

// Group 2 swaps 30 for 40 and so goes before group 1, which gains 30 and gives up nothing.
// Switching off appends to what was removed earlier, hence 2 before 1.
test.each([
  ['every group is written, edited or not', open, ['change 1 12,13', 'change 2 30']],
  ['a removed one goes first', added(removeGroup(open, '1'), [12]), ['remove 1 12,13', 'change 2 30', 'add new 12']],
  [
    'who gives up a route comes before who takes it',
    changeGroup(changeGroup(open, '1', { routeIds: [12, 13, 30] }), '2', { routeIds: [40] }),
    ['change 2 40', 'change 1 12,13,30'],
  ],
  ['what was never stored is not deleted', removeGroup(added(open, [40]), 'new 1'), ['change 1 12,13', 'change 2 30']],
  ['switched off', turnInspection(removeGroup(open, '2')), ['remove 2 30', 'remove 1 12,13']],
  ['switched on', turnInspection(noInspection), ['add new ']],
])('inspection groups: %s', (_, inspection, expected) => {
  expect(steps(inspection)).toEqual(expected);
});

test('what a colleague does to the groups stays, under what the user has changed', () => {
  const edited = changeGroup(removeGroup(open, '2'), '1', { checkpoints: '3' });
  // Group 1 takes the colleague's routes but keeps the typed 3, since changes hold just the fields
  // that were edited. Group 2 stays removed, and group 3 is new to the form.
  const now = laidOver([stored(1, [12]), stored(2, [30]), stored(3, [50], 5)], edited);
  expect(told(now)).toEqual([
    [[12], '3'],
    [[50], 5],
  ]);
  expect(steps(now)).toEqual(['remove 2 30', 'change 1 12', 'change 3 50']);
  // Somebody deleted both: the one that was changed here is made anew.
  expect(steps(laidOver([], edited))).toEqual(['add new 12,13']);
  // Without changes of the user's own, groups that a colleague deleted simply disappear.
  expect(steps(laidOver([], open))).toEqual([]);
});

test('a group that was sent is known by its routes, and neither made nor deleted twice', () => {
  const wanted = added(removeGroup(open, '1'), [12]);
  // Nothing is reloaded between the steps, so the new group is marked as sent but still has no id.
  const sent = inspectionSteps(wanted).reduce(afterStep, wanted);
  const after = [stored(2, [30]), stored(9, [12], 2)];
  // Routes [12] match the company's group 9, so the form takes over that id and changes the group
  // instead of adding it again.
  expect(steps(laidOver(after, sent))).toEqual(['change 2 30', 'change 9 12']);
  expect(steps(laidOver(after, removeGroup(sent, 'new 1')))).toEqual(['remove 9 12', 'change 2 30']);
});

test('a step without an answer was carried out when the groups show it', () => {
  // Routes match in whatever order they stand, and '2' equals 2, so group 9 proves that the new
  // group was added.
  const done = inspectionSteps(added(removeGroup(open, '1'), [13, 12])).map((step) =>
    isStepDone(step, [stored(2, [30]), stored(9, [12, 13], 2)]),
  );
  expect(done).toEqual([true, true, true]);
  // Group 1 is still there, so its removal is not done. Group 2 is absent, so its change cannot be
  // confirmed either.
  expect(inspectionSteps(removeGroup(open, '1')).map((step) => isStepDone(step, [stored(1, [12])]))).toEqual([
    false,
    false,
  ]);
});

test('only the first group that lacks something is judged', () => {
  const empty = addGroup(addGroup(noInspection));
  expect(missingIn(empty)).toEqual({ key: 'new 1', routes: true, checkpoints: true });
  const first = changeGroup(changeGroup(empty, 'new 1', { routeIds: [1] }), 'new 2', { checkpoints: '1' });
  expect(missingIn(first)).toEqual({ key: 'new 1', routes: false, checkpoints: true });
  expect(missingIn(changeGroup(first, 'new 1', { checkpoints: '5' }))).toEqual({
    key: 'new 2',
    routes: true,
    checkpoints: false,
  });
  expect(missingIn(open)).toBeUndefined();
});

test('an inspection group goes out with its routes as one text', () => {
  // The routes go out as text with brackets, not as an array.
  expect(open.groups.map((group) => inspectionBody(group, '101'))[0]).toEqual({
    comp_id: '101',
    id: 1,
    number_station_inspect: 1,
    route_ids: '[12,13]',
  });
});

const group = (index: number, isDisplay: string, value: string) => ({ index, text: `${index}`, isDisplay, value });

test('groups of the passenger list are hidden, shown again and put in order', () => {
  // Numbers 10 and 9 show that the order is numeric: compared as text, '10' would come first.
  const order = orderOf([group(0, '1', '10'), group(1, '0', '1'), group(2, '1', '9')]);
  const places = ({ shown, hidden }: typeof order) =>
    [shown, hidden].map((list) => list.map(({ index, value }) => `${index}:${value}`).join(' '));
  expect(places(order)).toEqual(['2:9 0:10', '1:1']);
  const again = turnGroup(order, order.hidden[0]!);
  // A group that is shown again is appended, not sorted in, so it stands last despite its number
  // 1.
  expect(places(again)).toEqual(['2:9 0:10 1:1', '']);
  // Its number was the lowest, and counts until the groups are put in order.
  expect(shownGroups(again.shown).map(({ index }) => index)).toEqual([1, 2, 0]);
  // Putting in order replaces the old numbers 1, 9 and 10 by 1, 2 and 3.
  expect(places(putInOrder(again, [1, 2, 0]))).toEqual(['1:1 2:2 0:3', '']);
  expect(places(turnGroup(order, order.shown[0]!))).toEqual(['0:10', '1:1 2:9']);
});
