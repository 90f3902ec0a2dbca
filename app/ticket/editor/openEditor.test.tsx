import { AppSession } from '@/core/session';
import { OfficeHandler } from '@/data/database';
import { SessionStore, TicketStore } from '@/data/stores';
import type { OfficeRecord } from '@/domain/records';
import { ticketWith, trip } from './drafts/testing';
import { openEditor } from './openEditor';

const office: OfficeRecord = { id: '8', type: 2, code: 'VP8', name: 'VP 8', address: '', phone: '' };

test.each([
  ['where no list of offices came', 'lan', [], '7'],
  ['but not where the company has others', 'lan', [office], undefined],
  ['but not that of staff of the maker, which is another company’s', 'lan.kwb', [], undefined],
])('the form knows the user’s own office %s', (_where, userUsername, offices, expected) => {
  Object.assign(AppSession, { userUsername, userInfo: { type: 1, agentId: '7', agentType: 2, agentName: 'VP 7' } });
  jest.spyOn(OfficeHandler, 'getOffice').mockReturnValue(offices);
  SessionStore.assign({ trip });
  TicketStore.assign({ target: ticketWith() });
  expect(openEditor({ mode: 'pay' })?.editor.view().first.office?.id).toBe(expected);
});
