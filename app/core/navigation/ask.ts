import { packed, RootNavigation } from './rootNavigation';
import type { AnswerOf, ParamOf, RouteName } from './routes';

/** Opens a picker or form and resolves with what it hands back, or with nothing when it closes without a choice. */
export function ask<Name extends RouteName>(name: Name, param?: ParamOf<Name>): Promise<AnswerOf<Name> | undefined> {
  if (!RootNavigation.isAvailable() || !RootNavigation.canOpen(name)) return Promise.resolve(undefined);
  return new Promise((resolve) => {
    RootNavigation.openNamed(name, packed(param), {
      onAnswered: (value) => resolve(value as AnswerOf<Name>),
      onClosed: () => resolve(undefined),
    });
  });
}

/** From the screen that was asked, which is named for its type: hands the value back first, then goes back. */
export function answer<Name extends RouteName = never>(value: AnswerOf<Name>) {
  RootNavigation.callback('onAnswered', value);
  RootNavigation.goBack();
}
