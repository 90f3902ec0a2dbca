/*
 * Joins the handlers of this folder into one service under `/account`. The token request alone
 * stands in `open`, since whoever sends it has no session yet; the handlers in `signedIn` work
 * with a `caller`. A part after a colon reaches its handler in `path`, as `path.id` does for
 * devices.
 */
import type { Service } from '../http/service';
import { answerDevice, devices } from './devices';
import { changePassword } from './password';
import { profile, subAccounts } from './profile';
import { endSessions, giveTokens, switchOffice } from './signIn';
import { accounts, createPerson, people, readRoles, writePerson } from './staff';

export const accountService: Service = {
  prefix: '/account',
  open: { 'POST /v1/oauth/token': giveTokens },
  signedIn: {
    'GET /v1/user': profile,
    'GET /v1/user/subaccount': subAccounts,
    'POST /v1/user/switch-subaccount': switchOffice,
    'POST /v1/user/expire_login_session': endSessions,
    'PUT /v1/user/changepassword': changePassword,
    'GET /v1/user/company/:companyId': accounts,
    'GET /v1/person': people,
    'POST /v1/person': createPerson,
    'PUT /v1/person/:id': writePerson,
    'GET /v1/role': readRoles,
    'GET /v1/devices': devices,
    'PUT /v1/devices/:id': answerDevice,
  },
};
