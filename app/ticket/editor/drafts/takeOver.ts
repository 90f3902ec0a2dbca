import { isHeld } from '@/domain/tickets';
import { isSame, surcharges, type TicketDraft } from './draft';

type Field = keyof TicketDraft;

/** A choice that fills several fields is taken over as a whole, or not at all. */
const choices: readonly (readonly Field[])[] = [
  ['fromArea', 'toArea'],
  ['pickUp', 'isTransitPickUp', 'transitPickUp', 'pickUpOther'],
  ['dropOff', 'isTransitDropOff', 'transitDropOff', 'dropOffOther'],
  ['payment', 'office', 'agent', 'status', 'originalAmount', 'depositAmount'],
];

/** The form finds the point of a stored place by itself. */
const found: ReadonlySet<Field> = new Set(['pickUpOther', 'dropOffOther']);

/** They belong to the ticket itself, or to what was typed. */
const followed: ReadonlySet<Field> = new Set(['ticket', 'booked', 'typed']);

const money: ReadonlySet<Field> = new Set([
  ...(['price', 'discount', 'eatingFare', 'payment'] as const),
  ...surcharges,
]);

/**
 * A draft after somebody else has changed its ticket: `before` and `now` are the form as it opens on the ticket of
 * then and of now. What the seller has entered stays, all else follows the ticket. Money is the colleague's: what
 * they asked for or took must not be undone by somebody who has not seen it.
 */
export function takeOver(draft: TicketDraft, before: TicketDraft, now: TicketDraft): TicketDraft {
  // Sold, paid or freed meanwhile.
  const isSold = isHeld(before.ticket) !== isHeld(now.ticket) || before.ticket.status !== now.ticket.status;
  const typed: Partial<Record<Field, number>> = { ...draft.typed };
  const next = { ...draft, ticket: now.ticket, booked: now.booked, typed };
  const follow = <Name extends Field>(name: Name) => {
    next[name] = now[name];
    delete typed[name];
  };
  const single = (Object.keys(now) as Field[]).filter((name) => !choices.some((fields) => fields.includes(name)));
  for (const fields of [...choices, ...single.map((name) => [name])]) {
    if (fields.some((name) => followed.has(name))) continue;
    const isKept = (other: TicketDraft) => fields.every((name) => found.has(name) || isSame(other[name], before[name]));
    const isMoney = fields.some((name) => money.has(name));
    if (isMoney ? isSold || !isKept(now) : isKept(draft) && !isKept(now)) fields.forEach(follow);
  }
  return next;
}
