import { DialogAlertHolder } from '@/core/dialogs';
import { RootNavigation } from '@/core/navigation';
import { alertText } from '@/core/texts';
import type { SheetHandle } from '@/ui';

/** Says that all is printed, and leaves the screen with that. */
export const endPrinting = (sheet: SheetHandle) =>
  sheet.hide(() =>
    DialogAlertHolder.alert(...alertText('print_ticket'), undefined, {
      onDismiss: RootNavigation.goBack,
    }),
  );
