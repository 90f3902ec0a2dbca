import { answer, ask, RootNavigation, type Navigator } from '.';

let went: unknown[][] = [];
const go =
  (verb: string) =>
  (...target: unknown[]) =>
    void went.push([verb, ...target]);
const navigator = Object.fromEntries(
  ['navigate', 'push', 'popTo', 'replace', 'pop', 'goBack'].map((verb) => [verb, go(verb)]),
) as unknown as Navigator;

const showScreen = (name: string) => RootNavigation.setRoute({ key: `${name}-1`, name });

beforeEach(() => {
  RootNavigation.setRoutes(['Home', 'Report', 'RoutePicker']);
  RootNavigation.setTabs(['TripDiagram', 'Report']);
  RootNavigation.setNavigation(navigator);
  showScreen('Home');
  went = [];
});

test.each([
  ['TripDiagram', 'Report', ['navigate', 'Home', { screen: 'Report', params: undefined }]],
  ['RoutePicker', 'Report', ['navigate', 'Report', undefined]],
  ['RoutePicker', 'TripDiagram', ['navigate', 'Home', { screen: 'TripDiagram', params: undefined }]],
  ['TripDiagram', 'constructor', undefined],
])('from %s to %s', (from, to, way) => {
  showScreen(from);
  RootNavigation.openNamed(to);
  expect(went).toEqual(way ? [way] : []);
});

test('a screen that is asked hands its answer back, or nothing when it closes without one', async () => {
  const first = ask('RoutePicker');
  showScreen('RoutePicker');
  answer<'RoutePicker'>([{ id: '12', name: 'Sài Gòn - Đà Lạt' }]);
  RootNavigation.forget('RoutePicker-1');
  const second = ask('RoutePicker');
  showScreen('RoutePicker');
  RootNavigation.forget('RoutePicker-1');
  expect([await first, await second, await ask('Deal')]).toEqual([
    [{ id: '12', name: 'Sài Gòn - Đà Lạt' }],
    undefined,
    undefined,
  ]);
});

test('one that was left before it was there answers nothing', async () => {
  const missed = ask('RoutePicker');
  RootNavigation.navigate('Report');
  expect(await missed).toBeUndefined();
});
