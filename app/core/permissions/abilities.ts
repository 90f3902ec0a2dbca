import { makeAutoObservable, observableRef } from 'mobx';

export interface AbilityRule {
  action: string;
  subject: string;
}

const ticket = (action: string): AbilityRule => ({ action, subject: 'Ticket' });
const trip = (action: string): AbilityRule => ({ action, subject: 'Trip' });

const updateTicket = ticket('update');
const moveTicket = ticket('move');
const cancelTicket = ticket('cancel');

export const PERMISSION_ABILITIES: ReadonlyMap<string, AbilityRule> = new Map([
  ['5020', ticket('add')],
  ['5021', ticket('print')],
  ['5022', ticket('exchange')],
  ['5024', ticket('pay')],
  ['5041', updateTicket],
  ['5045', moveTicket],
  ['5048', cancelTicket],
  ['5049', ticket('online')],
  ['10070', ticket('open')],
  ['11037', ticket('confirm')],
  ['60004', { action: 'booking', subject: 'QuicklyTicket' }],
  ['5009', trip('export')],
  ['11027', trip('import')],
  ['11055', trip('view')],
  ['11056', trip('export')],
  ['11057', trip('cancel')],
  ['11059', trip('update')],
  ['11200', trip('discount')],
  ['11077', { action: 'create', subject: 'EnhanceOrIntensify' }],
  ['11134', { action: 'approve', subject: 'TolCamp' }],
  ['11150', { action: 'change', subject: 'Online' }],
  ['120002', { action: 'add', subject: 'Employee' }],
  ['1200036', { action: 'change', subject: 'ViewMode' }],
]);

const whole = (rule: AbilityRule, codes: number[]) => codes.map((code) => [`1|${code}|1`, rule] as const);

/** Single rights that open an action by themselves, where the entry reads exactly so. */
const GROUPED_ABILITIES: ReadonlyMap<string, AbilityRule> = new Map([
  ...whole(updateTicket, [5004, 5031, 5030, 5037, 5051, 11065, 10063]),
  ...whole(moveTicket, [5035, 5044, 11181, 11082, 5007, 5032, 11094, 11031, 11096, 11086]),
  ...whole(cancelTicket, [5006, 11080, 5033, 5034, 11095, 50481]),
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
