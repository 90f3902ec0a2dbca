/** A group of the passenger list in the drivers' app. */
export interface DisplayOrderItem {
  /** Its place in the stored text, by which it is known. */
  index: number;
  text: string;
  /** "1": shown */
  isDisplay: string;
  /** Groups stand by this number. */
  value: string;
}

const names = ['Tất cả', 'Đón', 'TC đón', 'Trả', 'TC trả'];

/** Stored as whether it is shown and its number: "1|1~0|2". */
export const groupsIn = (stored: string): DisplayOrderItem[] =>
  (stored ? stored.split('~') : []).map((record, index) => {
    const [isDisplay = '', value = ''] = record.split('|');
    return { index, text: names[index] ?? '', isDisplay, value };
  });

export const storedGroups = (groups: readonly DisplayOrderItem[]): string =>
  [...groups]
    .sort((one, other) => one.index - other.index)
    .map(({ isDisplay, value }) => `${isDisplay}|${value}`)
    .join('~');

const isShown = ({ isDisplay }: DisplayOrderItem) => Number(isDisplay) === 1;

export const shownGroups = (groups: readonly DisplayOrderItem[]) =>
  groups.filter(isShown).sort((one, other) => Number(one.value) - Number(other.value));

/** The groups as the screen has them: what is shown in its order, then what is hidden. */
export interface GroupOrder {
  shown: readonly DisplayOrderItem[];
  hidden: readonly DisplayOrderItem[];
}

export const orderOf = (groups: readonly DisplayOrderItem[]): GroupOrder => ({
  shown: shownGroups(groups),
  hidden: groups.filter((group) => !isShown(group)),
});

/** Shows a hidden group, or hides one that is shown. It comes last there and keeps its number. */
export function turnGroup({ shown, hidden }: GroupOrder, group: DisplayOrderItem): GroupOrder {
  const others = (list: readonly DisplayOrderItem[]) => list.filter(({ index }) => index !== group.index);
  return isShown(group)
    ? { shown: others(shown), hidden: [...hidden, { ...group, isDisplay: '0' }] }
    : { shown: [...shown, { ...group, isDisplay: '1' }], hidden: others(hidden) };
}

/** The shown groups as the user has put them, known by their `index`. They are counted anew, from 1. */
export const putInOrder = ({ shown, hidden }: GroupOrder, order: readonly number[]): GroupOrder => ({
  shown: [...shown]
    .sort((one, other) => order.indexOf(one.index) - order.indexOf(other.index))
    .map((group, place) => ({ ...group, value: String(place + 1) })),
  hidden,
});
