import { device } from '@/platform/device';
import { sessionStore } from '@/platform/storage';
import { selectTable } from './strings';

const KEY = '@user_language';

/** A detected "en_US" means "en"; "en-US" stays whole and finds the English table by its first part. */
const languageOf = (identifier: string) => identifier.split('_')[0] || identifier.split('-')[0] || 'vi';

const stored = () => {
  try {
    return sessionStore.get(KEY);
  } catch {
    return undefined;
  }
};

export const I18n = {
  language: undefined as string | undefined,

  changeLanguage(code: string) {
    I18n.language = code;
    selectTable(code);
    try {
      sessionStore.set({ [KEY]: code });
    } catch {
      // The language holds until the app ends.
    }
  },
};

I18n.changeLanguage(stored() || languageOf(device.locale()));
