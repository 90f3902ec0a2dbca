export interface Ratio {
  title: string;
  /** Milliseconds, the app's way and the bare minimum that does the same work. */
  app: number;
  bare: number;
  /** None where the ratio is only told, and milliseconds are the goal. */
  goal?: number;
  /** Why a missed goal is missed, when it is known. */
  because?: string;
}

const ROUNDS = 31;

/** The time below which such a part of all lies. */
function timeAt(part: number, times: readonly number[]) {
  const time = [...times].sort((a, b) => a - b)[Math.floor(times.length * part)];
  // No time at all would meet every goal.
  if (time === undefined) throw new Error('Nothing was measured');
  return time;
}

/** A quarter of the rounds is faster: what else the machine does only ever adds time. */
export const undisturbed = (times: readonly number[]) => timeAt(0.25, times);

/** Of times taken in turn: the app's way, and the bare minimum. */
export const undisturbedPair = (times: readonly (readonly [app: number, bare: number])[]) => ({
  app: undisturbed(times.map(([app]) => app)),
  bare: undisturbed(times.map(([, bare]) => bare)),
});

const timed = (work: () => unknown) => {
  const start = performance.now();
  work();
  return performance.now() - start;
};

const timedAsync = async (work: () => Promise<unknown>) => {
  const start = performance.now();
  await work();
  return performance.now() - start;
};

/** Both ways in turn, so that whatever else the machine does strikes both alike. */
export function compare(title: string, goal: number, app: () => unknown, bare: () => unknown, because?: string): Ratio {
  const times: [number, number][] = [];
  for (let round = 0; round < ROUNDS + 3; round += 1) times.push([timed(app), timed(bare)]);
  return { title, goal, because, ...undisturbedPair(times.slice(3)) };
}

export async function compareAsync(
  title: string,
  goal: number,
  app: () => Promise<unknown>,
  bare: () => Promise<unknown>,
  because?: string,
): Promise<Ratio> {
  const times: [number, number][] = [];
  for (let round = 0; round < 12; round += 1) times.push([await timedAsync(app), await timedAsync(bare)]);
  return { title, goal, because, ...undisturbedPair(times.slice(2)) };
}

export function report(heading: string, ratios: Ratio[]) {
  console.log(`\n${heading}`);
  for (const { title, app, bare, goal, because } of ratios) {
    const ratio = app / bare;
    const isMissed = goal !== undefined && ratio > goal;
    const mark = goal === undefined ? ' ' : isMissed ? '✗' : '✓';
    const aim = goal === undefined ? '' : ` (goal ${goal})`;
    const times = `${app.toFixed(2)} ms against ${bare.toFixed(2)} ms`;
    console.log(`${mark} ${ratio.toFixed(2).padStart(6)}${aim}  ${title}: ${times}`);
    if (isMissed && because) console.log(`           ${because}`);
  }
}

const FRAME = 16.7;
/** A whole list may take so long to be drawn, and nobody feels it. */
const LIST = 50;

function within(limit: number, what: string, time: number, because?: string) {
  const mark = time < limit ? '✓' : '✗';
  console.log(`${mark} ${time.toFixed(1).padStart(6)} ms (goal ${limit})  ${what}`);
  if (time >= limit && because) console.log(`           ${because}`);
}

/** Work that the user waits for fits between two pictures of the screen. */
export function inFrame(title: string, times: readonly number[], because?: string) {
  within(FRAME, `${title}, 95 of 100 times`, timeAt(0.95, times), because);
}

/** How long a list takes to be drawn, besides its ratio to the same views and texts. */
export function drawnList(
  heading: string,
  title: string,
  times: readonly number[],
  still: readonly number[],
  because?: string,
) {
  const drawn = {
    title: `${title}, against the same views and texts`,
    app: undisturbed(times),
    bare: undisturbed(still),
  };
  report(heading, [drawn]);
  within(LIST, title, drawn.app, because);
}
