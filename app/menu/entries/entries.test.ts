import { Right } from '@/core/rights';
import { AppSession } from '@/core/session';
import { ServiceHandler } from '@/data/database';
import type { ServiceRecord } from '@/domain/records';
import { readProgram } from './program';
import { permittedSections } from './sections';

const everybody = [
  ['action_manage', 'action_manage_passenger'],
  ['action_app_setting', 'action_setting'],
  ['action_guide_application', 'action_rating'],
  ['action_change_password', 'action_logout'],
];

test.each<[title: string, rights: Right[], more: string[]]>([
  ['nothing special', [Right.VIEW_OVERVIEW], []],
  ['reports', [Right.VIEW_REPORTS], ['action_report', 'action_dynamic_report']],
  ['staff', [Right.MANAGE_STAFF], ['action_manage_employee']],
  ['customers', [Right.VIEW_CUSTOMERS], ['action_manage_customer']],
  ['reviews', [Right.VIEW_REVIEWS], ['action_manage_rating']],
  ['settings', [Right.CHANGE_SYSTEM_SETTINGS], ['action_system_setting']],
  ['new devices', [Right.ANSWER_LOGIN_REQUESTS], ['action_request_login']],
  ['new devices as a manager', [Right.ANSWER_LOGIN_REQUESTS_AS_MANAGER], ['action_request_login']],
])('what the menu offers to whom may see %s', (_title, rights, more) => {
  AppSession.userInfo = { info: rights.map((right) => `1|${right}|1`).join('~') };
  const shown = permittedSections().map(({ entries }) => entries.map(({ text }) => text as string));
  expect(shown.map((entries) => entries.filter((text) => !more.includes(text)))).toEqual(everybody);
  expect(shown.flat()).toHaveLength(everybody.flat().length + more.length);
});

const whole = { text: 'Ưu đãi', refId: 'Campaign', defaultParam: '{"a":1}' };

test.each<[title: string, program: unknown, texts: string[][]]>([
  [
    'entries that lead nowhere',
    { manager: [{ title: 'A', items: [null, { text: 'B' }, { refId: 'Web' }, whole] }] },
    [['A', 'Ưu đãi']],
  ],
  [
    'sections without entries',
    { manager: [{ title: 'A' }, { title: 'B', items: 'x' }, null, { items: [whole] }] },
    [['', 'Ưu đãi']],
  ],
  ['another spelling of the role', { Manager: [{ title: 'A', items: [whole] }] }, []],
  ['no list', { manager: 'soon' }, []],
  ['no JSON', undefined, []],
])('what the service list adds, with %s', (_title, program, texts) => {
  const defaultParam = program === undefined ? '{broken' : JSON.stringify(program);
  jest.spyOn(ServiceHandler, 'getServiceByCode').mockReturnValue([{ defaultParam } as ServiceRecord]);
  expect(readProgram().map(({ title, items }) => [title, ...items.map(({ text }) => text)])).toEqual(texts);
});
