import { sessionStore } from '@/platform/storage';
import { en } from './en';
import { fill, I18n, remoteText, strings } from '.';
import { vi } from './vi';

describe('strings', () => {
  test.each([
    ['vi', 'Đồng ý'],
    ['en', 'OK'],
    ['en-US', 'OK'],
    ['fr', 'Đồng ý'],
  ])('in the language %s', (language, text) => {
    I18n.changeLanguage(language);
    expect(strings('button_ok')).toBe(text);
    expect(sessionStore.get('@user_language')).toBe(language);
  });

  test('an empty text stays empty, an unknown key is shown itself', () => {
    expect(strings('text_unknown_error')).toBe('');
    expect(remoteText('text_vip_type_9')).toBe('text_vip_type_9');
    expect(remoteText('constructor')).toBe('constructor');
  });

  test('both tables hold the same places for values', () => {
    const places = (text: string) => (text.match(/\{\d\}/g) ?? []).sort().join();
    const differing = Object.entries(vi).filter(([key, text]) => places(text) !== places(en[key as keyof typeof en]));
    expect(differing).toEqual([]);
  });
});

test.each([
  ['{0} and {1}, {0}', ['$&', 7], '$& and 7, {0}'],
  ['{0} and {1}', ['{1}', 'b'], '{1} and b'],
  ['{0} and {1}', ['a'], 'a and {1}'],
])('"%s" is filled with %j', (text, values, filled) => {
  expect(fill(text, ...values)).toBe(filled);
});

test.each([
  ['en_US', undefined, 'en'],
  ['en-US', undefined, 'en-US'],
  ['', undefined, 'vi'],
  ['fr_FR', 'en', 'en'],
])('a device in "%s" that remembers %s starts in %s', (locale, stored, language) => {
  sessionStore.remove(['@user_language']);
  if (stored) sessionStore.set({ '@user_language': stored });
  jest.resetModules();
  jest.doMock('@/platform/device', () => ({ device: { locale: () => locale } }));
  const fresh = jest.requireActual<{ I18n: typeof I18n }>('./i18n');
  expect(fresh.I18n.language).toBe(language);
});
