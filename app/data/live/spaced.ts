/**
 * Passes the first call on at once, and one more at the end of each window in which others came: a busy hour causes
 * few reloads, and the last change is never missed.
 */
export function spaced(run: () => void, window: number) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isMissed = false;
  const pass = () => {
    isMissed = false;
    timer = setTimeout(() => {
      timer = undefined;
      if (isMissed) pass();
    }, window);
    run();
  };
  return {
    call() {
      if (timer) isMissed = true;
      else pass();
    },
    stop: () => clearTimeout(timer),
  };
}
