import { KWBCache } from '@/core/runtime';

export interface Contact {
  name: string;
  phone: string;
}

/** Whom to call for the service: as the newest list of remote values has them. */
export function gpsContacts(): readonly Contact[] {
  const { gpsContacts: contacts } = KWBCache.appConfigData;
  return Array.isArray(contacts) ? (contacts as Contact[]) : [];
}

export const contactText = ({ name, phone }: Contact) => `${name}: ${phone}`;
