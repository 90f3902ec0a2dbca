import { act } from '@testing-library/react-native';
import { DialogAlertHolder } from '@/core/dialogs';
import { AppSession, keyStore } from '@/core/session';
import { lifecycle } from '@/platform/lifecycle';
import { location, type Place } from '@/platform/location';
import type { MapViewProps } from '@/platform/map';
import { openScreen } from '@/ui/screen/openScreen';
import { plateKey, plateTitle, readPosition } from './positions';
import TripTracking from './TripTracking';

const mockMap = jest.fn<null, [MapViewProps]>(() => null);
jest.mock('@/platform/map', () => ({ MapView: (props: MapViewProps) => mockMap(props) }));

const here: Place = { latitude: 0, longitude: 106.25 };
const seen = { bks: '51b12345', latitude: 10.5, longitude: 106.7 };

/** Answers of the service, in the order of the questions; each comes when the test says. */
let answers: ((body: string) => void)[] = [];

beforeEach(() => {
  answers = [];
  jest.useFakeTimers();
  jest.spyOn(lifecycle, 'subscribe').mockReturnValue(() => undefined);
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(() => new Promise((resolve) => answers.push((body) => resolve(new Response(body)))));
});

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const device = (isGranted: boolean, found?: Place) => {
  jest.spyOn(location, 'isGranted').mockResolvedValue(isGranted);
  jest.spyOn(location, 'ask').mockResolvedValue('blocked');
  return jest.spyOn(location, 'find').mockResolvedValue(found);
};

const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const marker = () => {
  const { marker: at, title } = mockMap.mock.lastCall?.[0] ?? {};
  return [at?.latitude, at?.longitude, title];
};

test.each([
  ['51B-123.45', '51b12345', '51B-123.45'],
  ['abc', 'abc', 'ABC-.'],
  ['', '', ''],
])('the plate %s is known as %s, and read as %s', (license, key, title) => {
  expect([plateKey(license), plateTitle(key)]).toEqual([key, title]);
});

test.each([
  ['{"51b12345":{"lat":"10.5","lon":106.25}}', { latitude: 10.5, longitude: 106.25 }],
  ['{"51b12345":{"lat":"N/A","lon":106.25}}', undefined],
  ['{"50f00001":{"lat":10.5,"lon":106.25}}', undefined],
  ['', undefined],
  ['<html>', undefined],
])('the answer %s gives the position %s', async (body, place) => {
  const reading = readPosition('51b12345');
  answers[0]?.(body);
  expect(await reading).toEqual(place);
});

test('the marker follows the bus, and no late answer takes it back', async () => {
  device(true, here);
  await openScreen(TripTracking, seen, 'TripTracking');
  await pass(900);
  expect(mockMap).not.toHaveBeenCalled();
  await pass(100);
  expect(marker()).toEqual([10.5, 106.7, '']);
  expect([AppSession.appLocation, keyStore.get('@app_lasted_location')]).toEqual([here, '0,106.25']);

  await pass(9000);
  const at = (lat: number) => JSON.stringify({ [seen.bks]: { lat, lon: 106.8 } });
  await act(async () => answers[1]?.(at(10.7)));
  await act(async () => answers[0]?.(at(10.6)));
  expect(marker()).toEqual([10.7, 106.8, '51B-123.45']);
});

test.each([
  ['the position is refused', false, false],
  ['there is no position', true, true],
])('the map closes when %s', async (_case, isGranted, isTold) => {
  device(isGranted);
  const tell = jest.spyOn(DialogAlertHolder, 'alert');
  const answer = await openScreen(TripTracking, seen, 'TripTracking');
  await pass(1000);
  expect(answer()).toEqual([undefined]);
  expect(tell).toHaveBeenCalledTimes(isTold ? 1 : 0);
});
