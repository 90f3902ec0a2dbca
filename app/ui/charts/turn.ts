/** The height of the strip below standing bars in which their names stand. */
export const NAMES_HEIGHT = 60;

const LINE = 11;

export interface Turn {
  /** By how many degrees the names are turned upward. */
  angle: number;
  /** How long a name may be before it leaves the strip. */
  length: number;
  /** Only each so many-th name is drawn: the bands of the others are narrower than a line. */
  step: number;
}

/** The more names there are, the steeper they stand, upright at most. */
export function turnOf(count: number, width: number): Turn {
  const band = width / Math.max(count, 1);
  const angle = Math.min(NAMES_HEIGHT / band, Math.PI / 2);
  return {
    angle: (angle * 180) / Math.PI,
    length: NAMES_HEIGHT / Math.sin(angle),
    step: Math.max(Math.ceil(LINE / band), 1),
  };
}
