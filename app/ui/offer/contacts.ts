import { KWBCache } from '@/core/runtime';

export interface Contact {
  name: string;
  phone: string;
}

/** Whom to call for a service, by the name that they have in the remote values, as the newest ones list them. */
export function contactsOf(service: string): readonly Contact[] {
  const contacts = KWBCache.appConfigData[service];
  return Array.isArray(contacts) ? (contacts as Contact[]) : [];
}

export const contactText = ({ name, phone }: Contact) => `${name}: ${phone}`;
