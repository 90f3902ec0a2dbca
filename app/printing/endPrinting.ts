import { DialogAlertHolder } from '@/core/dialogs';
import { RootNavigation } from '@/core/navigation';
import { strings } from '@/core/texts';
import type { SheetHandle } from '@/ui';

/** Says that all is printed, and leaves the screen with that. */
export const endPrinting = (sheet: SheetHandle) =>
  sheet.hide(() =>
    DialogAlertHolder.alert(strings('title_alert_print_ticket'), strings('message_alert_print_ticket'), undefined, {
      onDismiss: RootNavigation.goBack,
    }),
  );
