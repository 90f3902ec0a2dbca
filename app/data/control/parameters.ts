import { JsonUtil } from '@/core/json';
import { AppEnvironment } from '@/core/settings';
import { ServiceHandler } from '@/data/database';

/** What the record of a service says, as far as the signed-in user sees it; empty where there is none. */
export const parametersOf = (code: string) => JsonUtil.recordIn(ServiceHandler.getServiceByCode(code)[0]?.defaultParam);

/** Its part for the role of this app. */
export const roleParameters = (code: string): unknown => parametersOf(code)[AppEnvironment.ROLE_APP.toLowerCase()];
