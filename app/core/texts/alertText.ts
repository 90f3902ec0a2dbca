import { strings, type TextKey } from './strings';

type Titled = TextKey extends infer Key ? (Key extends `title_alert_${infer Name}` ? Name : never) : never;
type Told = TextKey extends infer Key ? (Key extends `message_alert_${infer Name}` ? Name : never) : never;

/** Title and message of a dialog, whose texts share a name. */
export const alertText = (name: Titled & Told): [title: string, message: string] => [
  strings(`title_alert_${name}`),
  strings(`message_alert_${name}`),
];
