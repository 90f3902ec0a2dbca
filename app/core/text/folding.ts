const VIETNAMESE = {
  a: 'àáạảãâầấậẩẫăằắặẳẵ',
  e: 'èéẹẻẽêềếệểễ',
  i: 'ìíịỉĩ',
  o: 'òóọỏõôồốộổỗơờớợởỡ',
  u: 'ùúụủũưừứựửữ',
  y: 'ỳýỵỷỹ',
  d: 'đ',
};

/** Just above "ỹ", the last of the Vietnamese letters. */
const END = 0x1f00;

/** What remains of a character, by its code. Without gaps, or the engine makes a slow dictionary of it. */
const folded = Array.from({ length: END }, (_, code) => (code < 128 ? String.fromCharCode(code) : ''));
for (const [base, letters] of Object.entries(VIETNAMESE)) {
  for (const letter of letters) {
    folded[letter.charCodeAt(0)] = base;
    folded[letter.toUpperCase().charCodeAt(0)] = base.toUpperCase();
  }
}

/** Vietnamese letters without their accents; everything else outside ASCII disappears, combining accents too. */
export function removeAlias(text?: string | null): string {
  let result = '';
  for (let i = 0; text && i < text.length; i++) result += folded[text.charCodeAt(i)] ?? '';
  return result;
}

/** The form in which texts are compared by every search. */
export const fold = (text?: string | null) => removeAlias(text).toLowerCase();
