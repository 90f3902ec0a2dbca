import { JsonUtil } from '@/core/json';
import { KWBCache } from '@/core/runtime';

export interface Contact {
  name: string;
  phone: string;
}

/** Whom to call for a service, by the name that they have in the remote values, as the newest ones list them. */
export const contactsOf = (service: string): readonly Contact[] =>
  JsonUtil.recordsIn<Contact>(KWBCache.appConfigData[service]);

export const contactText = ({ name, phone }: Contact) => `${name}: ${phone}`;
