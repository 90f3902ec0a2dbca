import { AppSession } from '@/core/session';
import { hidesCustomers } from './hidden';

const departed = { date: '2024-05-01', time: '07:00' };

test.each([
  ['a device that has just started', { appComplete: false }, true],
  ['a company that the user has just changed to', { appAwaitsCompany: true }, true],
  ['a company whose record never comes', {}, false],
  ['a company that hides nobody', { appAwaitsCompany: true, companyInfo: { id: '101' } }, false],
])('%s hides the customers of departed trips: %s', (_what, state, isHidden) => {
  Object.assign(
    AppSession,
    { appInitialize: true, appComplete: true, appAwaitsCompany: false, companyInfo: {} },
    state,
  );
  expect(hidesCustomers(departed)).toBe(isHidden);
});
