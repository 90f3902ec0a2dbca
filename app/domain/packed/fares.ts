import { number, partsOf, record, text } from '@/core/packed';

export interface GroupFare {
  /** The seat group's code. */
  code: string;
  amount: number;
}

/** The price of one stretch, or the discount on it. */
export interface Fare {
  fromId: string;
  toId: string;
  amount: number;
  groups: GroupFare[];
  unit: string;
}

const stage = record('|', { fromId: [0, text], toId: [1, text], amount: [2, number], unit: [3, text] });
const group = record(':', { code: [0, text], amount: [1, number] });

/** The version in front names no stretch and drops out with all that does not. */
export function getFares(packed: string): Fare[] {
  return partsOf(packed, '~')
    .map((part) => {
      const [left, groups] = part.split('||');
      return { ...stage.read(left), groups: groups?.split('|').map((entry) => group.read(entry)) ?? [] };
    })
    .filter((fare) => fare.fromId && fare.toId);
}

export const writeFares = (fares: readonly Fare[]): string =>
  [
    '1',
    ...fares.map((fare) => `${stage.write(fare)}||${fare.groups.map((entry) => group.write(entry)).join('|')}`),
  ].join('~');
