const running = new Map<string, Promise<unknown>>();

/** Callers who ask for the same, known by its name, while it is under way share one answer: it is done once. */
export function shared<T>(name: string, run: () => Promise<T>): Promise<T> {
  const known = running.get(name);
  if (known) return known as Promise<T>;
  const own = run().finally(() => running.delete(name));
  running.set(name, own);
  return own;
}
