let acting: Promise<unknown> | undefined;

/** Resolves when nothing is being carried out, for a press that must not get lost. */
export async function untilFree() {
  while (acting) await acting.catch(() => undefined);
}

/** Carries out one press at a time: another one meanwhile does nothing, so that nobody holds, moves or pays twice. */
export const alone =
  <Args extends unknown[], Result>(act: (...args: Args) => Promise<Result>) =>
  async (...args: Args): Promise<Result | undefined> => {
    if (acting) return undefined;
    const own = act(...args);
    acting = own;
    try {
      return await own;
    } finally {
      acting = undefined;
    }
  };
