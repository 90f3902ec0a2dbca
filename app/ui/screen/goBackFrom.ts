import { answer, RootNavigation, type AnswerOf, type RouteName } from '@/core/navigation';
import type { Navigation } from './useScreen';

/** Closes the screen when its work is done. False where the user has left it meanwhile: they are not sent back once more. */
export function goBackFrom(navigation: Navigation) {
  const isShown = navigation.isFocused();
  if (isShown) RootNavigation.goBack();
  return isShown;
}

/** The same for a screen that was asked, which is named for its type: it hands the value back first. */
export function answerFrom<Name extends RouteName = never>(navigation: Navigation, value: AnswerOf<Name>) {
  const isShown = navigation.isFocused();
  if (isShown) answer<Name>(value);
  return isShown;
}
