import { cbc } from '@noble/ciphers/aes.js';
import { sha1 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { KWBCache } from '@/core/runtime';

const KEY_LENGTH = 16;

const toBase64 = (bytes: Uint8Array) => btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));

export const CryptoUtil = {
  /** The form in which the operators' web admin takes a sign-in from this app; "" without a usable key. */
  encryptOPX(text?: string | null): string {
    const key = utf8ToBytes(String(KWBCache.appConfigData.keyAutoLoginOPX ?? ''));
    if (!text || key.length !== KEY_LENGTH) return '';
    return toBase64(cbc(key, key).encrypt(utf8ToBytes(text)));
  },

  shortHash(text: string): string {
    return bytesToHex(sha1(utf8ToBytes(text))).slice(0, 7);
  },
};
