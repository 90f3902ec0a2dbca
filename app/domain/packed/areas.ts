import { number, record, text } from '@/core/packed';

export interface Area {
  id: string;
  code: string;
  name: string;
}

const areaInfo = record(
  '~',
  { area: [1, record('|', { id: [0, text], type: [1, number], code: [2, text], name: [3, text] }, '|||')] },
  '1~',
);

/** An area or stop as trips and tickets refer to it. */
export function getArea(packed: string): Area {
  const { id, code, name } = areaInfo.read(packed).area;
  return { id, code, name };
}

/** A stop as tickets name it; none is an empty text. */
export const writeArea = (stop: (Area & { type: number }) | undefined) => (stop ? areaInfo.write({ area: stop }) : '');

/** What the company calls an area, else its common name. */
export const displayArea = (areaAlias: ReadonlyMap<string, string>, areaId = '', name = '') =>
  areaAlias.get(areaId) || name;

/** Transit places are known by their name alone. */
export const displayTransit = (transitAlias: ReadonlyMap<string, string>, name = '') => transitAlias.get(name) || name;
