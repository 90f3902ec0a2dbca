import type { PressAction } from '@/core/dialogs';
import { EventTracker } from '@/core/tracking';
import { KWBControl } from '@/data/control';

export interface Press {
  /** The usage event of the dialog or sheet. */
  source: string;
  hide: (callback?: () => void) => void;
  onAction?: (name: string) => (() => void) | undefined;
}

/** What a press does, in the global dialog as in an action sheet: the thing closes first, then the action follows. */
export function press(
  { onPress, refId, defaultParam, injection, name, tracking }: PressAction,
  { source, hide, onAction }: Press,
) {
  if (onPress) hide(onPress);
  else if (refId) hide(() => KWBControl.navigateWith(refId, defaultParam, injection));
  else if (name && onAction) hide(onAction(name));
  else hide();
  if (tracking) EventTracker.logEvent(source, { action: `click_button_${tracking}` });
}
