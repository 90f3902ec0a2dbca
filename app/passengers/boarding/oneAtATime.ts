const PATIENCE = 2500;

/**
 * Takes one scan at a time; of another one it says `false` until then. A new one may take the place of a scan that is
 * looked up for too long; `isOvertaken` tells the former one so when its answer comes.
 */
export function oneAtATime(take: (text: string, isOvertaken: () => boolean) => Promise<void>) {
  let current: { text: string } | undefined;
  let isLocked = false;

  async function run(text: string) {
    const own = { text };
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
  }

  return (text: string): boolean => {
    // The ticket that is being dealt with moves before the camera: that is no other scan.
    if (isLocked) return current?.text === text;
    void run(text);
    return true;
  };
}
