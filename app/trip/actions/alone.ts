let isActing = false;

/** Carries out one press at a time: another one meanwhile does nothing, so that nobody holds, moves or pays twice. */
export const alone =
  <Args extends unknown[], Result>(act: (...args: Args) => Promise<Result>) =>
  async (...args: Args): Promise<Result | undefined> => {
    if (isActing) return undefined;
    isActing = true;
    try {
      return await act(...args);
    } finally {
      isActing = false;
    }
  };
