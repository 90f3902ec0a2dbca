import { askUser, DialogAlertHolder } from '@/core/dialogs';
import { isInDoubt, overlayOnly, tellFailure, type Reply } from '@/core/http';
import { inTurn } from '@/core/latest/inTurn';
import { KWBAuth } from '@/core/services';
import { strings, type TextKey } from '@/core/texts';
import { EmployeeStore } from '@/data/stores';
import { KWBSync } from '@/data/sync';
import type { EmployeeRecord } from '@/domain/records';
import { hasAccount, isNewcomer, isWrittenOn, type Body } from '@/domain/staff';

/**
 * "failed": it is not known to be written. "gone": a colleague has deleted the person, and nothing was sent. Of both the
 * user was told. "joined": another write of this person is under way.
 */
export type PersonOutcome = 'written' | 'failed' | 'gone' | 'joined';

const tell = (message: TextKey) => DialogAlertHolder.alert(strings('title_alert_request'), strings(message));

const personNow = (id: string) => EmployeeStore.employee.find((person) => person.id === id);

/** The staff as they are now. A write builds on them, and a lost answer is looked up there. */
const readStaff = async () => (await EmployeeStore.fetchEmployee(overlayOnly)) === 'loaded';

/** The list, and the crews among which trips choose. */
function showWritten() {
  void EmployeeStore.reload();
  void KWBSync.syncMember();
}

/** Until this succeeds the person works on with a locked account. */
async function endLogins(person: EmployeeRecord): Promise<void> {
  const reply = await KWBAuth.setExpiredLogin({ id: person.id, username: person.account.username }, overlayOnly);
  if (!reply.ok && (await askUser('message_alert_open_logins', 'button_try_again'))) await endLogins(person);
}

interface PersonWrite {
  /** What to send, made from the person's newest record. */
  body: (now: EmployeeRecord) => Body;
  isDeletion?: boolean;
  /** Also signs the account out on all devices, where there is one. */
  endsLogins?: boolean;
}

/** Changes somebody of the staff. */
export async function writePerson(id: string, { body, isDeletion, endsLogins }: PersonWrite): Promise<PersonOutcome> {
  const outcome = await inTurn('staff', id, async (): Promise<PersonOutcome> => {
    if (!(await readStaff())) {
      if (EmployeeStore.failure) tellFailure(EmployeeStore.failure);
      return 'failed';
    }
    const person = personNow(id);
    if (!person) {
      tell('message_alert_gone_staff');
      return 'gone';
    }
    const sent = body(person);
    const reply: Reply<unknown> = await KWBAuth.putEmployee(sent, overlayOnly);
    const isDone = async () => {
      if (!isInDoubt(reply) || !(await readStaff())) return false;
      const now = personNow(id);
      return isDeletion ? !now : now !== undefined && isWrittenOn(now, sent);
    };
    if (!reply.ok && !(await isDone())) {
      tellFailure(reply);
      return 'failed';
    }
    if (endsLogins && hasAccount(person)) await endLogins(person);
    showWritten();
    return 'written';
  });
  return outcome ?? 'joined';
}

/**
 * Adds people, one at a time. When no answer came, the next try looks first whether the person is there by now: nobody
 * is created twice.
 */
export function createHiring() {
  let doubt: { sent: Body; known: ReadonlySet<string> } | undefined;
  const isThere = ({ sent, known }: NonNullable<typeof doubt>) =>
    EmployeeStore.employee.some((person) => !known.has(person.id) && isNewcomer(person, sent));

  async function hire(sent: Body): Promise<PersonOutcome> {
    if ((doubt || !EmployeeStore.loaded) && !(await readStaff())) {
      if (EmployeeStore.failure) tellFailure(EmployeeStore.failure);
      return 'failed';
    }
    if (doubt && isThere(doubt)) {
      if (JSON.stringify(doubt.sent) !== JSON.stringify(sent)) tell('message_alert_earlier_staff');
      return 'written';
    }
    doubt = undefined;
    const known = new Set(EmployeeStore.employee.map(({ id }) => id));
    const reply = await KWBAuth.setEmployee({ ...sent }, overlayOnly);
    if (reply.ok) return 'written';
    if (isInDoubt(reply)) {
      doubt = { sent, known };
      if ((await readStaff()) && isThere(doubt)) return 'written';
    }
    tellFailure(reply);
    return 'failed';
  }

  return async (sent: Body): Promise<PersonOutcome> => {
    const outcome = (await inTurn('staff', 'new', () => hire(sent))) ?? 'joined';
    if (outcome === 'written') showWritten();
    return outcome;
  };
}
