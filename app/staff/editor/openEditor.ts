import { makeAutoObservable, observableRef } from 'mobx';
import { AppSession } from '@/core/session';
import { phoneDigits, ValidateUtil } from '@/core/text';
import { strings } from '@/core/texts';
import { createHiring, writePerson, type PersonOutcome } from '@/data/staff';
import { EmployeeStore, SessionStore } from '@/data/stores';
import type { EmployeeRecord } from '@/domain/records';
import {
  editBody,
  hasAccount,
  newPersonBody,
  noStaffValues,
  optionsOf,
  suffixOf,
  valuesOf,
  type StaffLists,
  type StaffValues,
  type Writer,
} from '@/domain/staff';
import { createForm, newPasswordRules, type Errors, type Form, type Outcome } from '@/ui/form';

export type Mode = 'add' | 'view' | 'edit';

/** Which fields stand on which tab, and are asked together. */
export const tabFields: readonly (readonly (keyof StaffValues)[])[] = [
  ['fullName', 'phone', 'position', 'office', 'email'],
  ['username', 'roles', 'newPassword', 'confirmPassword'],
  [],
];

export const companyLists = (): StaffLists => ({
  offices: optionsOf(EmployeeStore.agent),
  roles: optionsOf(EmployeeStore.role),
  routes: optionsOf(SessionStore.routes),
  cities: optionsOf(EmployeeStore.cities1),
});

export const writer = (): Writer => ({
  companyId: AppSession.userInfo.companyId ?? '',
  suffix: suffixOf(AppSession.userUsername),
});

/**
 * A phone number has digits alone, and a licence class no "|", which parts it from its dates; what belongs to another city
 * or district goes with it.
 */
function follow(change: Partial<StaffValues>, before: StaffValues): Partial<StaffValues> {
  const isOther = (field: 'city' | 'district') => field in change && change[field]?.id !== before[field]?.id;
  return {
    ...(change.phone !== undefined && { phone: phoneDigits(change.phone) }),
    ...(change.licenceClass !== undefined && { licenceClass: change.licenceClass.replaceAll('|', '') }),
    ...(isOther('city') && { district: undefined }),
    ...((isOther('city') || isOther('district')) && { ward: undefined }),
  };
}

const { validatePhoneNumber, validateEmail, validateFirstCharacterUsername, validateRequireUsername } = ValidateUtil;

function wrongName(username: string): string | undefined {
  if (!username) return strings('error_empty_username');
  if (!validateFirstCharacterUsername(username) || !validateRequireUsername(username)) {
    return strings('error_valid_employee_username');
  }
  return writer().suffix ? undefined : strings('error_username_suffix');
}

/** Dates and what a new account is made of can be typed again at once. */
const unasked = new Set<keyof StaffValues>([
  ...(['birthday', 'issuedAt', 'expiresAt', 'worksAt', 'quitsAt'] as const),
  ...(['username', 'newPassword', 'confirmPassword'] as const),
]);
/** The same goes for the texts about somebody new. */
const unaskedOfNew = new Set<keyof StaffValues>([
  ...(['isActive', 'fullName', 'phone', 'email', 'note', 'licenceClass', 'address'] as const),
  ...(['providerName', 'callAgentId', 'callPassword', 'callExtension'] as const),
]);

/** What is typed about a new account, and is void once there is one. */
const accountFields = ['isActive', 'username', 'newPassword', 'confirmPassword', 'roles', 'scope', 'route'] as const;

const outcomes: Readonly<Record<PersonOutcome, Outcome>> = {
  written: 'saved',
  failed: 'failed',
  gone: 'failed',
  joined: 'refused',
};

export interface Editor {
  readonly form: Form<StaffValues>;
  mode: Mode;
  /** Who it is; nobody while somebody is added. */
  readonly person: EmployeeRecord | undefined;
  readonly isHolder: boolean;
  readonly isUnsaved: boolean;
  readonly isSending: boolean;
  /** The person worked for the company, and now no longer: whose account is open loses it. */
  readonly isLeaving: boolean;
  /** Takes over what a colleague has changed, but for what the user has touched. */
  follow(person: EmployeeRecord): void;
  create(): Promise<Outcome>;
  save(): Promise<Outcome>;
  /** The person has left: the account is locked, and its logins may be ended. */
  dismiss(endsLogins: boolean): Promise<Outcome>;
}

/** The form about one person, with every rule about it. */
export function openEditor(mode: Mode): Editor {
  const hire = createHiring();
  const target = mode === 'add' ? undefined : EmployeeStore.target;
  let isKnownHolder = target !== undefined && hasAccount(target);
  const wantsAccount = ({ isActive }: StaffValues) => isActive && !editor.isHolder;
  const ofNewAccount = (rule: (values: StaffValues) => string | undefined) => (values: StaffValues) =>
    wantsAccount(values) ? rule(values) : undefined;

  const form: Form<StaffValues> = createForm<StaffValues>({
    values: target ? valuesOf(target, companyLists()) : noStaffValues,
    follow,
    rules: {
      fullName: ({ fullName }) => (fullName.trim() ? undefined : strings('error_empty_full_name')),
      phone: ({ phone }) => (!phone || validatePhoneNumber(phone) ? undefined : strings('error_valid_phone_number')),
      position: ({ position }) => (position ? undefined : strings('error_empty_position')),
      office: ({ office }) => (office ? undefined : strings('error_empty_agent')),
      email: ({ email }) => (!email || validateEmail(email) ? undefined : strings('error_valid_email')),
      username: ofNewAccount(({ username }) => wrongName(username)),
      roles: (values) => {
        // Somebody who has had no role for years keeps their account all the same.
        const isAsked = wantsAccount(values) || (values.isActive && form.changed.has('roles'));
        return isAsked && values.roles.length === 0 ? strings('error_empty_role') : undefined;
      },
      newPassword: ofNewAccount(({ newPassword }) =>
        newPassword.trim() ? undefined : strings('error_empty_password'),
      ),
      confirmPassword: ofNewAccount(newPasswordRules.confirmPassword),
    },
  });

  const write = (leaves: boolean, endsLogins: boolean) =>
    form.save(async (values) => {
      const { person } = editor;
      if (!person) return 'refused';
      const changed = new Set(form.changed);
      if (leaves) changed.add('isActive').add('isWorking');
      const sent = leaves ? { ...values, isActive: false, isWorking: false } : values;
      const isNewAccount = wantsAccount(sent);
      const outcome = await writePerson(person.id, {
        body: (now) => editBody({ person: now, values: sent, changed, lists: companyLists(), isNewAccount }, writer()),
        endsLogins,
      });
      // Of somebody whom a colleague has deleted nothing can be kept: to leave the form asks nothing.
      if (outcome === 'gone') form.settle(values);
      return outcomes[outcome];
    });
  async function saved(saving: Promise<Outcome>, settled: Partial<StaffValues> = {}) {
    const outcome = await saving;
    if (outcome === 'saved') {
      isKnownHolder = editor.isHolder || form.values.isActive;
      form.settle({ newPassword: '', confirmPassword: '', ...settled });
      editor.mode = 'view';
    }
    return outcome;
  }

  const editor: Editor = makeAutoObservable(
    {
      form,
      mode,
      get person() {
        return mode === 'add' ? undefined : EmployeeStore.target;
      },
      get isHolder(): boolean {
        return this.person !== undefined && hasAccount(this.person);
      },
      get isSending(): boolean {
        return form.isSending;
      },
      get isUnsaved(): boolean {
        return Array.from(form.changed).some(
          (field) => !unasked.has(field) && !(mode === 'add' && unaskedOfNew.has(field)),
        );
      },
      get isLeaving(): boolean {
        const { isWorking, isActive } = form.values;
        return this.isHolder && isActive && !isWorking && this.person?.isWorking === true;
      },
      follow(person: EmployeeRecord) {
        const values = valuesOf(person, companyLists());
        form.fill(values);
        if (isKnownHolder || !hasAccount(person)) return;
        // A colleague was faster: the account has another name than the one that was typed here.
        isKnownHolder = true;
        form.settle(Object.fromEntries(accountFields.map((field) => [field, values[field]])));
      },
      create: () => form.save(async (values) => outcomes[await hire(newPersonBody(values, writer()))]),
      save: () => saved(write(false, false)),
      dismiss: (endsLogins: boolean) => saved(write(true, endsLogins), { isActive: false }),
    },
    { form: observableRef },
  );
  return editor;
}

/** The first tab on which something is wrong. */
export const refusedTab = (errors: Errors<StaffValues>) =>
  tabFields.findIndex((fields) => fields.some((field) => errors[field]));
