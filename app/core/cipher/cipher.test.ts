/*
 * Holds CryptoUtil against Node's own crypto, so the expected values come from a second
 * implementation. The cipher tests first set the shared app config, from which the key is read at
 * each call.
 */
import { createCipheriv, createHash } from 'node:crypto';
import { KWBCache } from '@/core/runtime';
import { CryptoUtil } from '.';

test('the web admin can decipher a sign-in', () => {
  const key = '0123456789abcdef';
  KWBCache.appConfigData = { keyAutoLoginOPX: key };
  const cipher = createCipheriv('aes-128-cbc', key, key);
  // Its UTF-8 bytes exceed 16, which exercises chaining and padding.
  const text = 'Mật khẩu dài hơn một khối';
  expect(CryptoUtil.encryptOPX(text)).toBe(cipher.update(text, 'utf8', 'base64') + cipher.final('base64'));
});

test.each([undefined, '', 'too short'])('the key "%s" enciphers nothing', (key) => {
  KWBCache.appConfigData = { keyAutoLoginOPX: key };
  expect(CryptoUtil.encryptOPX('text')).toBe('');
});

test('areas are known by a short hash of their name', () => {
  expect(CryptoUtil.shortHash('Đà Nẵng')).toBe(createHash('sha1').update('Đà Nẵng').digest('hex').slice(0, 7));
});
