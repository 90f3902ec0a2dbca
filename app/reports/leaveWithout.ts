import { Toast } from '@/core/dialogs';
import { RootNavigation } from '@/core/navigation';
import { isGranted } from '@/core/permissions';
import type { Right } from '@/core/rights';
import { strings } from '@/core/texts';

/** Who may not see a screen is told so each time that they come to it, and goes back. */
export function leaveWithout(right: Right) {
  if (isGranted(right)) return;
  Toast.show(strings('toast_not_permission'));
  RootNavigation.goBack();
}
