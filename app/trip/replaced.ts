import { DateUtil } from '@/core/dates';
import { DialogAlertHolder, Toast } from '@/core/dialogs';
import { fill, strings } from '@/core/texts';
import type { TripRecord } from '@/domain/records';

/**
 * The next tap would be on another departure than the seller thinks. Unless nothing is selected, a dialog lies above the
 * seats until it is read.
 */
export function tellReplaced({ date, time, name }: TripRecord, isIdle: boolean) {
  const text = fill(strings('message_alert_replaced_trip'), `${time} ${DateUtil.convertLocal(date)}, ${name}`);
  if (isIdle) Toast.show(text);
  else {
    DialogAlertHolder.alert(strings('title_alert_request'), text, [{ text: strings('button_ok') }], {
      cancelable: false,
    });
  }
}
