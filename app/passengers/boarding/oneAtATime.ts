const PATIENCE = 2500;

/**
 * Takes one scan at a time. A new one may take the place of a scan that is looked up for too long; `isOvertaken` tells
 * the former one so when its answer comes.
 */
export function oneAtATime(take: (text: string, isOvertaken: () => boolean) => Promise<void>) {
  let current: object | undefined;
  let isLocked = false;
  return async (text: string) => {
    if (isLocked) return;
    const own = {};
    current = own;
    isLocked = true;
    const release = setTimeout(() => {
      isLocked = false;
    }, PATIENCE);
    const isOvertaken = () => {
      clearTimeout(release);
      if (current !== own) return true;
      isLocked = true;
      return false;
    };
    try {
      await take(text, isOvertaken);
    } finally {
      clearTimeout(release);
      if (current === own) isLocked = false;
    }
  };
}
