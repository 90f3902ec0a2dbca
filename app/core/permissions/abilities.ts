import { makeAutoObservable, observableRef } from 'mobx';
import { Right } from '@/core/rights';

export interface AbilityRule {
  action: string;
  subject: string;
}

const ticket = (action: string): AbilityRule => ({ action, subject: 'Ticket' });
const trip = (action: string): AbilityRule => ({ action, subject: 'Trip' });

const updateTicket = ticket('update');
const moveTicket = ticket('move');
const cancelTicket = ticket('cancel');

export const PERMISSION_ABILITIES: ReadonlyMap<string, AbilityRule> = new Map<string, AbilityRule>([
  [Right.ADD_TICKETS, ticket('add')],
  [Right.PRINT_TICKETS, ticket('print')],
  [Right.EXCHANGE_TICKETS, ticket('exchange')],
  [Right.TAKE_PAYMENTS, ticket('pay')],
  [Right.UPDATE_TICKETS, updateTicket],
  [Right.MOVE_TICKETS, moveTicket],
  [Right.CANCEL_TICKETS, cancelTicket],
  [Right.SELL_TICKETS_ONLINE, ticket('online')],
  [Right.PRINT_AGAIN, ticket('open')],
  [Right.CONFIRM_TICKETS, ticket('confirm')],
  [Right.SELL_WITHOUT_SEATS, { action: 'booking', subject: 'QuicklyTicket' }],
  [Right.DEPART_TRIP, trip('export')],
  [Right.UNDO_DEPARTURE, trip('import')],
  [Right.OPEN_TRIP_UNIT, trip('view')],
  [Right.DEPART_TRIP_AS_DISPATCHER, trip('export')],
  [Right.CANCEL_TRIP, trip('cancel')],
  [Right.CHANGE_TRIP_TIME, trip('update')],
  [Right.DISCOUNT_TRIP, trip('discount')],
  [Right.ADD_TRIP, { action: 'create', subject: 'EnhanceOrIntensify' }],
  [Right.JOIN_CAMPAIGNS, { action: 'approve', subject: 'TolCamp' }],
  [Right.SELL_TRIP_ONLINE, { action: 'change', subject: 'Online' }],
  [Right.ADD_STAFF, { action: 'add', subject: 'Employee' }],
  [Right.CHANGE_VIEW_MODE, { action: 'change', subject: 'ViewMode' }],
]);

const whole = (rule: AbilityRule, codes: readonly string[]) => codes.map((code) => [`1|${code}|1`, rule] as const);

/** Single rights that open an action by themselves, where the entry reads exactly so. Some have no meaning of their own here. */
const GROUPED_ABILITIES: ReadonlyMap<string, AbilityRule> = new Map([
  ...whole(updateTicket, [
    Right.VIEW_BEFORE_DEPARTURE,
    Right.VIEW_DEPARTED,
    Right.VIEW_CONFIRMED,
    '5037',
    Right.VIEW_OTHER_AGENTS,
    Right.SEES_OWN_TICKETS_ONLY,
    Right.SEES_NO_HIDDEN_CUSTOMERS,
  ]),
  ...whole(moveTicket, [
    Right.UPDATE_BEFORE_DEPARTURE,
    Right.UPDATE_AFTER_TIME,
    Right.UPDATE_BOOKED_FARE,
    Right.UPDATE_PAID_FARE,
    Right.MOVE_BEFORE_DEPARTURE,
    Right.MOVE_DEPARTED,
    Right.MOVE_TO_DEPARTED,
    '11031',
    Right.MOVE_WITH_CANCEL_FEE,
    '11086',
  ]),
  ...whole(cancelTicket, [
    Right.CANCEL_BOOKED,
    Right.CANCEL_PAID,
    Right.CANCEL_BOOKED_DEPARTED,
    Right.CANCEL_PAID_DEPARTED,
    Right.CANCEL_WITH_FEE,
    '50481',
  ]),
]);

const nameOf = ({ action, subject }: AbilityRule) => `${action} ${subject}`;

/** What a permission text allows. Here only an entry's last flag counts. */
export function abilitiesOf(info: string): AbilityRule[] {
  const rules = new Map<string, AbilityRule>();
  const add = (rule: AbilityRule | undefined) => {
    if (rule && !rules.has(nameOf(rule))) rules.set(nameOf(rule), rule);
  };
  for (const entry of info.split('~')) {
    const [, code = '', flag] = entry.split('|');
    if (Number(flag) > 0) add(PERMISSION_ABILITIES.get(code));
    add(GROUPED_ABILITIES.get(entry));
  }
  return [...rules.values()];
}

/** What the signed-in user may do. Everything drawn from it follows an update. */
export const appAbility = makeAutoObservable(
  {
    names: new Set<string>() as ReadonlySet<string>,
    update(rules: readonly AbilityRule[]) {
      this.names = new Set(rules.map(nameOf));
    },
    can(action: string, subject: string) {
      return this.names.has(nameOf({ action, subject }));
    },
  },
  { names: observableRef, can: false },
);
