const PATIENCE = 4000;

/**
 * An answer that the start can do without, or nothing when it does not come soon: a phone may call a dead line
 * connected, and whoever has worked on it before gets in all the same.
 */
export async function ifSoon<T>(answer: Promise<T>): Promise<T | undefined> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<undefined>((resolve) => {
    timer = setTimeout(() => resolve(undefined), PATIENCE);
  });
  return Promise.race([answer, late]).finally(() => clearTimeout(timer));
}
