import type { TokenReply } from '@/core/session';
import { AppEnvironment } from '@/core/settings';
import { client, get, post, put, type Data, type Params } from './endpoint';

type Items = { items?: unknown };

interface NewPassword {
  username: string;
  newPass: string;
  oldPass?: string;
  /** Whose password it is, when it is somebody else's. */
  id?: string;
}

const employee = { kept: ['id'], dropped: ['companyId'] };

export interface SubAccount {
  id: number | string;
  agent_name: string;
  agent_id?: number | string;
}

/** The account service: tokens, the user, sub-accounts, devices, staff and roles. */
export const KWBAuth = client(
  { baseUrl: AppEnvironment.ACCOUNT_SERVICE_URL },
  {
    connect: post<Params, TokenReply>('/v1/oauth/token', { isSignIn: true }),
    refresh: post<Params, TokenReply>('/v1/oauth/token', { isSignIn: true }),
    profile: get<{ access_token: string }, Data<Params>>('/v1/user'),
    password: put<NewPassword>('/v1/user/changepassword'),
    getAccount: get<Params, Data<Items>>('/v1/user/company/{companyId}'),
    getSubAccount: get<object, Data<SubAccount[]>>('/v1/user/subaccount'),
    getSwitchOfficeToken: post<{ subaccountId: number | string }, TokenReply>('/v1/user/switch-subaccount'),
    getDevice: get<Params, Data<Items>>('/v1/devices'),
    putDevice: put('/v1/devices/{id}?company_id={companyId}', { kept: ['id'] }),
    getEmployee: get<Params, Data<Data<unknown>>>('/v1/person'),
    putEmployee: put('/v1/person/{id}', employee),
    setEmployee: post('/v1/person'),
    getRole: get<Params, Data<Data<unknown>>>('/v1/role', { renamed: { companyId: 'comp_id' } }),
    setExpiredLogin: post('/v1/user/expire_login_session'),
    actionEmployee: put('/v1/person/{id}', employee),
  },
);
