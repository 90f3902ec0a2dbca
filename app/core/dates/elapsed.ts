/** So far the time of day may run ahead before it tells of a sleep, in milliseconds. */
const LAG = 1000;

const read = () => ({ ofDay: Date.now(), running: performance.now() });

let last = read();
let passed = last.running;

/**
 * Milliseconds, for the time between two moments. The time of day may be set back, and what measures the running program
 * may stand still while the device sleeps: this goes on all the same.
 */
export function elapsed(): number {
  const now = read();
  const ran = now.running - last.running;
  const slept = now.ofDay - last.ofDay - ran;
  passed += ran + (slept > LAG ? slept : 0);
  last = now;
  return passed;
}
