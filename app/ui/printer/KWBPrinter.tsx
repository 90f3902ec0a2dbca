import { useImperativeHandle, useRef, useState } from 'react';
import { later } from '@/platform/later';
import { Toast } from '@/core/dialogs';
import { strings } from '@/core/texts';
import type { SheetHandle } from '../sheets';
import type { PrinterSheetProps } from './PrinterSheet';

/** Says that the sheet's code did not come; the next opening asks for it again. */
function Missing() {
  useState(() => Toast.show(strings('message_alert_network_error')));
  return null;
}

const PrinterSheet = later(() => import('./PrinterSheet'), { Waiting: () => null, Missing });

/** The chooser of printers. What it needs is loaded when it is first shown. */
export function KWBPrinter({ ref, ...props }: PrinterSheetProps) {
  const sheet = useRef<SheetHandle>(null);
  const [openings, setOpenings] = useState(0);
  useImperativeHandle(ref, () => ({
    show() {
      if (sheet.current) sheet.current.show();
      else setOpenings((count) => count + 1);
    },
    hide: (callback) => sheet.current?.hide(callback),
  }));
  return openings > 0 && <PrinterSheet key={openings} ref={sheet} {...props} />;
}
