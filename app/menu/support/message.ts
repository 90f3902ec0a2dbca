import { strings, type TextKey } from '@/core/texts';

export interface Category {
  id: number;
  text: TextKey;
  icon: string;
}

/** What a call for help is about. */
export const categories: readonly Category[] = [
  { id: 0, text: 'text_questioned', icon: 'help' },
  { id: 1, text: 'text_idea', icon: 'bulb' },
  { id: 2, text: 'text_praise', icon: 'heart' },
  { id: 3, text: 'text_complain', icon: 'alert' },
];

interface Call {
  category: Category | undefined;
  message: string;
  /** Where the picture of the screen can be seen. */
  picture: string | undefined;
  username: string;
}

const section = (text: string, rest?: object) => ({ type: 'section', text: { type: 'mrkdwn', text }, ...rest });

/** The message as a chat shows it. One with a picture that has no address would be refused. */
export const supportMessage = ({ category, message, picture, username }: Call) => ({
  text: message,
  blocks: [
    section(`${category ? strings(category.text) : 'Category'}:`),
    section(`${message}\n${picture ?? ''}`, {
      block_id: 'section567',
      ...(picture && { accessory: { type: 'image', image_url: picture, alt_text: 'screenshot' } }),
    }),
    { type: 'section', block_id: 'section789', fields: [{ type: 'mrkdwn', text: `*Account*\n${username}` }] },
  ],
});
