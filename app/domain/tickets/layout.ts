import { JsonUtil } from '@/core/json';
import type { TicketMark } from './view';

/** What a seat or card can show of its ticket, by the names of the company's layout. */
export const ticketElements = [
  'SeatCode',
  'PickUp',
  'Departed',
  'Arrived',
  'BookByAppTX',
  'TicketWithVoucher',
  'TicketWithDiscount',
  'EatingFare',
  'IssuedUser',
  'DropOff',
  'Customer',
  'SeatCount',
  'Phone',
  'StageCode',
  'Price',
  'Serial',
  'TicketCode',
  'TicketNote',
  'TicketSNote',
  'SeatLockedBy',
  'CustomerBookingHistory',
  'CallerPhone',
  'UserActions',
  'PaymentOffice',
] as const;

export type TicketElement = (typeof ticketElements)[number];

export type DisplayFlags = Readonly<Partial<Record<`isDisplay${TicketElement}`, boolean>>>;

/** A part of the company's layout, as the service sends it. One without a list of children is an element. */
export interface LayoutNode {
  is_default?: unknown;
  is_selected?: unknown;
  children?: readonly LayoutNode[] | null;
  component?: string;
  properties?: { is_show?: unknown } | null;
}

const leavesOf = (nodes: readonly LayoutNode[]): LayoutNode[] =>
  nodes.flatMap((node) => (Array.isArray(node.children) ? leavesOf(node.children) : [node]));

/** The elements of the layout in force: the first one that is the default or was chosen. */
export const layoutInForce = (roots: readonly LayoutNode[]): LayoutNode[] =>
  leavesOf(JsonUtil.recordsIn(roots.find(({ is_default, is_selected }) => is_default || is_selected)?.children));

/** What shows where the company has no layout, or none was read yet: nobody could tell the seats apart without. */
const indispensable: readonly TicketElement[] = ['SeatCode', 'Customer', 'SeatCount', 'Phone'];

/** Of two elements of one name the first decides. */
export const displayFlags = (leaves: readonly LayoutNode[]): DisplayFlags =>
  Object.fromEntries(
    ticketElements.map((name) => [
      `isDisplay${name}`,
      leaves.length > 0
        ? leaves.find(({ component }) => component === name)?.properties?.is_show === true
        : indispensable.includes(name),
    ]),
  );

/** Marks that a company can do without. */
const markElements: Readonly<Partial<Record<TicketMark, TicketElement>>> = {
  printed: 'IssuedUser',
  boarded: 'Departed',
  gotOff: 'Arrived',
  bookedByDriver: 'BookByAppTX',
  voucher: 'TicketWithVoucher',
  discount: 'TicketWithDiscount',
  meal: 'EatingFare',
};

export const isDisplayed = (flags: DisplayFlags, element: TicketElement) => flags[`isDisplay${element}`] === true;

export const displayedMarks = (marks: readonly TicketMark[], flags: DisplayFlags) =>
  marks.filter((mark) => {
    const element = markElements[mark];
    return !element || isDisplayed(flags, element);
  });
