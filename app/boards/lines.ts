interface Line {
  key: string;
  kind: string;
}

// A list that has become shorter may ask once more about lines that it no longer has.

export const keyOf = (line: Line | undefined) => line?.key ?? '';
export const kindOf = (line: Line | undefined) => line?.kind;
