import { displayedMarks, displayFlags, layoutInForce } from '.';

const leaf = (component: string, is_show: unknown = true) => ({ component, properties: { is_show } });

test('the first tree in force is flattened, and an empty branch is no element', () => {
  const roots = [
    { children: [leaf('Phone')] },
    { is_default: 1, children: [{ children: [leaf('Price'), { component: 'Phone', children: [] }] }, leaf('Serial')] },
    { is_selected: 1, children: [leaf('Customer')] },
  ];
  expect(layoutInForce(roots).map(({ component }) => component)).toEqual(['Price', 'Serial']);
  expect(layoutInForce([{ children: [leaf('Phone')] }])).toEqual([]);
});

const shownBy = (flags: object) => Object.entries(flags).flatMap(([flag, isOn]) => (isOn ? [flag] : []));

test('seats of a company without a layout can be told apart', () => {
  expect(shownBy(displayFlags([]))).toEqual([
    'isDisplaySeatCode',
    'isDisplayCustomer',
    'isDisplaySeatCount',
    'isDisplayPhone',
  ]);
});

test('only what is plainly true shows, and the first of a name decides', () => {
  const flags = displayFlags([
    leaf('Price', 'true'),
    leaf('Price'),
    leaf('Phone', 1),
    leaf('Departed'),
    { component: 'PickUp' },
  ]);
  expect(shownBy(flags)).toEqual(['isDisplayDeparted']);
  expect(displayedMarks(['printed', 'confirmed', 'boarded', 'gotOff'], flags)).toEqual(['confirmed', 'boarded']);
});
