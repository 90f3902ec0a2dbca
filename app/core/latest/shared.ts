const running = new Map<string, Promise<unknown>>();

/** Whoever asks for the same, known by its name, while it is under way gets the same answer: it is done once. */
export function shared<T>(name: string, run: () => Promise<T>): Promise<T> {
  const known = running.get(name);
  if (known) return known as Promise<T>;
  const own = run().finally(() => running.delete(name));
  running.set(name, own);
  return own;
}
