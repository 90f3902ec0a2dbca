import { packed, RootNavigation } from './rootNavigation';
import type { AnswerOf, ParamOf, RouteName } from './routes';

/** What the screen that is opened with these callbacks hands back, or nothing when it closes without a choice. */
export const answerOf = <Name extends RouteName>(
  open: (callbacks: Record<'onAnswered' | 'onClosed', (value: unknown) => void>) => void,
) =>
  new Promise<AnswerOf<Name> | undefined>((resolve) => {
    open({ onAnswered: (value) => resolve(value as AnswerOf<Name>), onClosed: () => resolve(undefined) });
  });

/** Opens a picker or form and resolves with what it hands back. */
export function ask<Name extends RouteName>(name: Name, param?: ParamOf<Name>): Promise<AnswerOf<Name> | undefined> {
  if (!RootNavigation.isAvailable() || !RootNavigation.canOpen(name)) return Promise.resolve(undefined);
  return answerOf<Name>((callbacks) => RootNavigation.openNamed(name, packed(param), callbacks));
}

/** From the screen that was asked, which is named for its type: hands the value back first, then goes back. */
export function answer<Name extends RouteName = never>(value: AnswerOf<Name>) {
  RootNavigation.callback('onAnswered', value);
  RootNavigation.goBack();
}
