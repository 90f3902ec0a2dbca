import { when } from 'mobx';
import { DialogAlertHolder } from '@/core/dialogs';
import { strings } from '@/core/texts';
import { settlePresses } from '../basics';
import { useBackKey } from '../overlay';
import type { Navigation } from '../screen';
import { useLeaving } from './useLeaving';

interface UnsavedOptions {
  /** Only the device's back key asks; the header's button leaves at once. */
  isKeyOnly?: boolean;
  title?: string;
  /** The user wants to leave, whatever comes of it. */
  onExit?: () => void;
}

/**
 * Asks before a changed form is left. What counts as a change, the form says. Who has pressed "save" before is not asked:
 * the form closes once it is saved, and stays when it is not.
 */
export function useUnsaved(
  navigation: Navigation,
  form: { readonly isUnsaved: boolean; readonly isSending: boolean },
  { isKeyOnly = false, title = '', onExit }: UnsavedOptions = {},
) {
  const ask = (leave: () => void) => {
    if (form.isSending) {
      when(
        () => !form.isSending,
        () => !form.isUnsaved && navigation.isFocused() && leave(),
      );
      return;
    }
    DialogAlertHolder.alert(title, strings('message_alert_setting_saved'), [
      { text: strings('action_exit'), onPress: leave },
      { text: strings('button_skip') },
    ]);
  };
  useBackKey(isKeyOnly, () => {
    // Whatever else lies above the form takes the key for itself.
    if (!form.isUnsaved || !navigation.isFocused()) return false;
    settlePresses();
    ask(() => navigation.goBack());
    return true;
  });
  const exit = (leave: () => void) => {
    onExit?.();
    if (form.isUnsaved) ask(leave);
    else leave();
  };
  return useLeaving(navigation, isKeyOnly ? undefined : exit);
}
