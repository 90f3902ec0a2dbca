import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

/** A busy machine is no fault of the app. */
const PATIENCE = 30_000;

/** What somebody does who holds the phone: they look for something until it is there. */
export const find = <Found>(look: () => Found) => waitFor(look, { timeout: PATIENCE, interval: 100 });
export const see = (text: string | RegExp) => find(() => screen.getAllByText(text)[0]);

export async function press(look: () => Parameters<typeof fireEvent.press>[0]) {
  const found = await find(look);
  await act(async () => fireEvent.press(found));
}
export const tap = (name: string | RegExp) =>
  press(() => {
    const [button] = screen.getAllByRole('button', { name });
    if (!button) throw new Error(`There is no button ${String(name)}`);
    return button;
  });

export async function type(input: string, text: string) {
  const found = await find(() => screen.getByTestId(input));
  await act(async () => fireEvent.changeText(found, text));
}

type Drawn = ReturnType<typeof screen.toJSON> | string;

/** Words that stand outside of a text: a browser shows them, and they end the app on phones. */
export function strayWords(drawn: Drawn | Drawn[] = screen.toJSON()): string[] {
  if (Array.isArray(drawn)) return drawn.flatMap((part) => strayWords(part));
  if (!drawn || typeof drawn === 'string' || /Text|TSpan/.test(drawn.type)) return [];
  const parts = drawn.children ?? [];
  return [...parts.filter((part) => typeof part === 'string'), ...strayWords(parts)];
}
