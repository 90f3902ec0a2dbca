/*
 * Checks the rules of the staff editor through its public face: a test puts a person into the
 * store, opens an editor, types into its form and looks at errors, values or flags. The target has
 * to be set before an editor is opened for editing, because the form takes its first values from
 * it then. Nothing is saved in these tests.
 */
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { EmployeeStore } from '@/data/stores';
import type { EmployeeAccount, EmployeeRecord } from '@/domain/records';
import { positions, type StaffValues } from '@/domain/staff';
import { openEditor, refusedTab } from './openEditor';

/**
 * The part of the username after the dot is the company's ending; the form holds 3thuky alone, as
 * the test about the colleague shows.
 */
const account = { username: '3thuky.hoanglan', accountId: '19', is_prg_status: 1, roles: [] as unknown, phone: '' };
const holder = {
  id: '7',
  fullName: 'Lan',
  type: '1',
  agentId: '1101',
  isWorking: true,
  licenseInfo: '',
  phone: '',
  account: account as EmployeeAccount,
} as EmployeeRecord;
/**
 * The same person without an account: the record still carries an account object, but with an
 * empty username.
 */
const driver = { ...holder, account: { username: '', accountId: 'undefined', phone: '' } as EmployeeAccount };

const office = { id: '1101', name: 'VP' };
const known: Partial<StaffValues> = { fullName: 'Mai', position: positions[0], office };

// Set anew before each test, because one of them takes the ending away and the name would
// otherwise stay so for those after it.
beforeEach(() => {
  AppSession.userUsername = 'manager.demo';
});

// The last two columns are the first tab with an error, or -1 when nothing is refused, and the
// refused fields in order. Both cases of a holder have an empty role list; it is refused only
// where roles was touched.
test.each<[string, 'add' | 'edit', EmployeeRecord | undefined, Partial<StaffValues>, number, string[]]>([
  ['somebody new without anything', 'add', undefined, {}, 0, ['fullName', 'position', 'office']],
  ['somebody new without an account', 'add', undefined, known, -1, []],
  ['a new account left empty', 'add', undefined, { ...known, isActive: true }, 1, newFields()],
  ['an old name and no role, untouched', 'edit', holder, { note: 'Ca tối' }, -1, []],
  ['the last role taken out', 'edit', holder, { roles: [] }, 1, ['roles']],
  ['an account for a driver, left empty', 'edit', driver, { isActive: true }, 1, newFields()],
  ['a phone number that is too short', 'edit', driver, { phone: '0905-12' }, 0, ['phone']],
])('%s: what is refused, and on which tab', (_name, mode, target, typed, tab, fields) => {
  EmployeeStore.setTarget(target);
  const { form } = openEditor(mode);
  form.change(typed);
  const errors = form.wrong();
  expect([refusedTab(errors), Object.keys(errors)]).toEqual([tab, fields]);
});

/**
 * A function declaration is hoisted, so the table above can call it while the module is still
 * loading.
 */
function newFields() {
  return ['username', 'roles', 'newPassword', 'confirmPassword'];
}

// The ending is looked at last, so the name typed here has to pass the checks on its form first.
// Asking about username alone keeps the other empty fields out of the result.
test('no account is made by a user whose own name has no end', () => {
  AppSession.userUsername = 'manager';
  const { form } = openEditor('add');
  form.change({ isActive: true, username: 'moi' });
  expect(form.wrong(['username'])).toEqual({ username: strings('error_username_suffix') });
});

// A full name can be typed again for somebody new, but is asked about when an existing person is
// edited.
test.each<['add' | 'edit', Partial<StaffValues>, boolean]>([
  ['add', { fullName: 'Mai', birthday: '2000-01-01', isActive: true }, false],
  ['add', { position: positions[0] }, true],
  ['edit', { worksAt: '2020-01-01' }, false],
  ['edit', { fullName: 'Mai' }, true],
])('to leave "%s" after %j asks: %s', (mode, typed, isAsked) => {
  // Without effect on the rows that add somebody, as the editor then ignores the target.
  EmployeeStore.setTarget(driver);
  const editor = openEditor(mode);
  editor.form.change(typed);
  expect(editor.isUnsaved).toBe(isAsked);
});

test('a licence class has no sign that would shift its dates', () => {
  const { form } = openEditor('add');
  form.change({ licenceClass: 'D|E' });
  expect(form.values.licenceClass).toBe('DE');
});

test('another city takes district and ward along, the same one neither', () => {
  EmployeeStore.setTarget({ ...driver, cityId: '68', districtId: '6803', wardId: '680302' });
  const { form } = openEditor('edit');
  const places = () => [form.values.city, form.values.district, form.values.ward].map((place) => place?.id);
  // A new object with the same id: places are compared by id, so this counts as no change of city.
  form.change({ city: { id: '68', name: 'Lâm Đồng' } });
  expect(places()).toEqual(['68', '6803', '680302']);
  form.change({ city: { id: '79', name: 'Hồ Chí Minh' } });
  expect(places()).toEqual(['79', undefined, undefined]);
});

test('an account that a colleague has made meanwhile takes the place of the one typed here', () => {
  EmployeeStore.setTarget(driver);
  const editor = openEditor('edit');
  editor.form.change({ isActive: true, username: 'lan', newPassword: 'Matkhau1', note: 'Ca tối', roles: [office] });
  EmployeeStore.setTarget(holder);
  // The note was touched and stays; the account's fields are overwritten and settled although they
  // were touched too, so the note alone is left as changed.
  editor.follow(holder);
  const { username, newPassword, roles, note } = editor.form.values;
  expect([username, newPassword, roles, note]).toEqual(['3thuky', '', [], 'Ca tối']);
  expect([...editor.form.changed]).toEqual(['note']);
});

// Each call opens an editor of its own, so nothing typed in one case reaches the next.
test('only whoever has an open account and worked until now is asked about when leaving', () => {
  const asks = (target: EmployeeRecord, typed: Partial<StaffValues>) => {
    EmployeeStore.setTarget(target);
    const editor = openEditor('edit');
    editor.form.change(typed);
    return editor.isLeaving;
  };
  const left = { isWorking: false };
  expect([asks(holder, left), asks(holder, { ...left, isActive: false }), asks(driver, left)]).toEqual([
    true,
    false,
    false,
  ]);
  // Somebody who had already left is not leaving now, and neither is somebody about whom nothing
  // was typed.
  expect([asks({ ...holder, isWorking: false }, left), asks(holder, {})]).toEqual([false, false]);
});
