/** What a newer build of the app offers, in the words of the remote record. */
export interface NewerBuild {
  /** A picture of the app, or the address of one. */
  uri: string;
  title: string;
  label: string;
  messages: string[];
  note: string;
  /** The captions: "update" alone, or "later" before it. */
  buttons: string[];
}

type Fields = Record<string, unknown>;

const fieldsIn = (value: unknown) => (typeof value === 'object' ? (value as Fields | null) : null);
const textIn = (value: unknown) => (typeof value === 'string' ? value : '');
const textsIn = (value: unknown) => (Array.isArray(value) ? value.map(textIn) : []);
/** An empty text is no number. */
const numberIn = (value: unknown) => Number(value || NaN);

/** Nothing when the app is new enough, or when the record does not say so in a way that can be read. */
export function newerBuild(record: Readonly<Fields>, os: string, build: string): NewerBuild | undefined {
  const newest = fieldsIn(record[os]);
  const data = fieldsIn(record.data);
  if (!data || !(numberIn(build) < numberIn(newest?.buildVersion))) return undefined;
  return {
    uri: textIn(data.uri),
    title: textIn(data.title),
    label: textIn(data.label),
    messages: textsIn(data.messages),
    note: textIn(data.note),
    buttons: textsIn(data.buttons),
  };
}
