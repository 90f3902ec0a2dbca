import feather from '@/assets/icons/feather.json';
import fontAwesome from '@/assets/icons/font-awesome.json';
import ionicon from '@/assets/icons/ionicon.json';
import materialCommunity from '@/assets/icons/material-community.json';
import material from '@/assets/icons/material.json';

type Codes = ReadonlyMap<string, number>;

export interface Glyph {
  fontFamily: string;
  character: string;
}

const glyphsOf = (codes: Record<string, number>): Codes => new Map(Object.entries(codes));
const ionicons = glyphsOf(ionicon);

const sets: ReadonlyMap<string, Codes> = new Map([
  ['ionicon', ionicons],
  ['feather', glyphsOf(feather)],
  ['material-community', glyphsOf(materialCommunity)],
  ['material', glyphsOf(material)],
  ['font-awesome', glyphsOf(fontAwesome)],
]);

/** Two icons are no reason for one more font: these of the ionicon set look alike. */
const standIns: ReadonlyMap<string, string> = new Map([
  ['like1', 'thumbs-up'],
  ['dislike1', 'thumbs-down'],
]);

/** The character that draws the named icon, and its font. Names that the app lacks draw a question mark. */
export function glyphOf(type: string, name: string): Glyph {
  const standIn = type === 'antdesign' ? ionicons.get(standIns.get(name) ?? '') : undefined;
  if (standIn !== undefined) return { fontFamily: 'ionicon', character: String.fromCodePoint(standIn) };
  const code = sets.get(type)?.get(name);
  return { fontFamily: type, character: code === undefined ? '?' : String.fromCodePoint(code) };
}
