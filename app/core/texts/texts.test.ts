import { plainStore } from '@/platform/storage';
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
    expect(plainStore.get('@user_language')).toBe(language);
  });

  test('an empty text stays empty, an unknown key is shown itself', () => {
    expect(strings('text_unknown_error')).toBe('');
    expect(remoteText('text_vip_type_9')).toBe('text_vip_type_9');
    expect(remoteText('constructor')).toBe('constructor');
  });

  test('values go into their places once, whatever they hold', () => {
    expect(fill('{0} and {1}, {0}', '$&', 7)).toBe('$& and 7, {0}');
  });

  test('both tables hold the same places for values', () => {
    const places = (text: string) => (text.match(/\{\d\}/g) ?? []).sort().join();
    const differing = Object.entries(vi).filter(([key, text]) => places(text) !== places(en[key as keyof typeof en]));
    expect(differing).toEqual([]);
  });
});
