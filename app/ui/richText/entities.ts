/** The characters 160 to 255 by their names, in their order: whoever writes Vietnamese in an editor sends them so. */
const latin =
  'nbsp iexcl cent pound curren yen brvbar sect uml copy ordf laquo not shy reg macr ' +
  'deg plusmn sup2 sup3 acute micro para middot cedil sup1 ordm raquo frac14 frac12 frac34 iquest ' +
  'Agrave Aacute Acirc Atilde Auml Aring AElig Ccedil Egrave Eacute Ecirc Euml Igrave Iacute Icirc Iuml ' +
  'ETH Ntilde Ograve Oacute Ocirc Otilde Ouml times Oslash Ugrave Uacute Ucirc Uuml Yacute THORN szlig ' +
  'agrave aacute acirc atilde auml aring aelig ccedil egrave eacute ecirc euml igrave iacute icirc iuml ' +
  'eth ntilde ograve oacute ocirc otilde ouml divide oslash ugrave uacute ucirc uuml yacute thorn yuml';

/**
 * The place in `latin` gives the code: `nbsp` is 0 and becomes 160, `aacute` is 65 and becomes
 * 225. A name left out or added there would shift all that follow. Names are case-sensitive, as
 * `Aacute` and `aacute` differ.
 */
const entities: ReadonlyMap<string, string> = new Map([
  ...latin.split(' ').map((name, index): [string, string] => [name, String.fromCharCode(160 + index)]),
  ['amp', '&'],
  ['lt', '<'],
  ['gt', '>'],
  ['quot', '"'],
  ['apos', "'"],
  ['ndash', '–'],
  ['mdash', '—'],
  ['lsquo', '‘'],
  ['rsquo', '’'],
  ['ldquo', '“'],
  ['rdquo', '”'],
  ['bull', '•'],
  ['hellip', '…'],
  ['rarr', '→'],
  ['euro', '€'],
]);

/**
 * The last code point of Unicode; `String.fromCodePoint` throws above it.
 */
const LAST_CODE = 0x10ffff;

/**
 * Replaces in a single pass, so `&amp;lt;` becomes `&lt;` and not `<`. Unknown names stay as
 * written.
 */
export const decode = (text: string) =>
  text.replace(/&(?:#(\d+|x[\da-f]+)|(\w+));/gi, (whole, number?: string, name?: string) => {
    if (!number) return entities.get(name ?? '') ?? whole;
    // `x26` becomes `0x26`, which `Number` reads as 38, the `&`; decimal digits are read as they
    // are.
    const code = Number(/^x/i.test(number) ? `0${number}` : number);
    return code <= LAST_CODE ? String.fromCodePoint(code) : whole;
  });
