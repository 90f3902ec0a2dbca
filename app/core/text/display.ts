import { removeAlias } from './folding';

type Text = string | null | undefined;

export const capitalizeFirstLetter = (text: Text) => (text ? text.charAt(0).toUpperCase() + text.slice(1) : '');

/** What a card has room for: a text that reaches the limit ends in dots. */
export const shorten = (text: string, limit: number) => (text.length < limit ? text : `${text.slice(0, limit - 1)}...`);

/** Keeps the last two words together, so that no line holds the last one alone. */
export const joinEnd = (text: string) => text.replace(/ (?=\S+$)/, '\u00a0');

/** Customer data for people who may not read it: one star for each character. */
export const isSecure = (text: Text, visible: boolean) => (visible ? (text ?? '') : (text ?? '').replace(/./gsu, '*'));

export const isAlias = (text: Text, keepAccents: boolean) => (keepAccents ? (text ?? '') : removeAlias(text));

/** Where the matches of a global pattern start. */
export const indexesOf = (text: string, pattern: RegExp) => Array.from(text.matchAll(pattern), (match) => match.index);
