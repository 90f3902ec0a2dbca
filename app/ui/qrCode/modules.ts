import { toQR } from 'toqr';

/** A code as the outline of its dark squares, on a grid of `side` squares. */
export function outlineOf(text: string): { side: number; path: string } {
  const modules = toQR(text);
  const side = Math.sqrt(modules.length);
  const rows = Array.from({ length: side }, (_, y) => modules.subarray(y * side, (y + 1) * side).join(''));
  // Neighbours are drawn in one piece: between single squares a screen would show light seams.
  const path = rows.flatMap((row, y) =>
    Array.from(row.matchAll(/1+/g), ({ index, 0: run }) => `M${index} ${y}h${run.length}v1h-${run.length}z`),
  );
  return { side, path: path.join('') };
}
