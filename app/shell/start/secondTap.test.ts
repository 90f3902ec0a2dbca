import { nextSurface } from '@/ui/overlay';
import { isMeantForFormer } from './secondTap';

test.each([
  ['at once', 100, 0, true],
  ['a while later', 1000, 0, false],
  ['a while later, on a device whose clock was set back meanwhile', 1000, -3_600_000, false],
  ['after a sleep, during which nothing ran', 0, 600_000, false],
])(
  'a tap %s on what a tap has opened was meant for what stood there before: %s ms, %s',
  (_when, ran, shifted, isIt) => {
    jest.useFakeTimers();
    isMeantForFormer(10, 10);
    nextSurface();
    jest.advanceTimersByTime(ran);
    jest.setSystemTime(Date.now() + shifted);
    expect(isMeantForFormer(10, 10)).toBe(isIt);
    jest.useRealTimers();
  },
);
