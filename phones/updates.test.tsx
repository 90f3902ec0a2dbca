import { updates } from '@/platform/updates';

const mockReload = jest.fn(async () => undefined);
let mockDownload = 0;
jest.mock('expo-updates', () => ({
  isEnabled: true,
  isEmbeddedLaunch: true,
  checkForUpdateAsync: async () => ({ isAvailable: true }),
  fetchUpdateAsync: () => new Promise((done) => setTimeout(() => done({ isNew: true }), mockDownload)),
  reloadAsync: () => mockReload(),
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  { seconds: 2, restarts: 1 },
  { seconds: 40, restarts: 0 },
])('a newer bundle that took $seconds s restarts the app $restarts times', async ({ seconds, restarts }) => {
  mockReload.mockClear();
  mockDownload = seconds * 1000;
  void updates.checkAtStart();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(mockReload).toHaveBeenCalledTimes(restarts);
});
