import feather from '@/assets/icons/feather.json';
import fontAwesome from '@/assets/icons/font-awesome.json';
import ionicon from '@/assets/icons/ionicon.json';
import materialCommunity from '@/assets/icons/material-community.json';
import material from '@/assets/icons/material.json';

const sets = new Map<string, ReadonlyMap<string, number>>(
  Object.entries({
    ionicon,
    feather,
    'material-community': materialCommunity,
    material,
    'font-awesome': fontAwesome,
  }).map(([set, codes]) => [set, new Map(Object.entries(codes))]),
);

/** The character that an icon font draws as the named icon; a question mark for names it lacks. */
export function glyphOf(type: string, name: string): string {
  const code = sets.get(type)?.get(name);
  return code === undefined ? '?' : String.fromCodePoint(code);
}
