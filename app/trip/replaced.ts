import { observe, reaction } from 'mobx';
import { DateUtil } from '@/core/dates';
import { DialogAlertHolder, Toast } from '@/core/dialogs';
import type { RouteName } from '@/core/navigation';
import { AppSession } from '@/core/session';
import { fill, strings } from '@/core/texts';
import { SessionStore } from '@/data/stores';
import type { TripRecord } from '@/domain/records';

/** Unless nothing was selected, a dialog lies above the seats until it is read. */
function tell({ date, time, name }: TripRecord, wasIdle: boolean) {
  const text = fill(strings('message_alert_replaced_trip'), `${time} ${DateUtil.convertLocal(date)}, ${name}`);
  if (wasIdle) Toast.show(text);
  else {
    DialogAlertHolder.alert(strings('title_alert_request'), text, [{ text: strings('button_ok') }], {
      cancelable: false,
    });
  }
}

/**
 * For a screen that works on the session trip. When another departure has taken its place, the next tap would be on
 * another one than the seller thinks: they are told at once, or as soon as they look at the screen again.
 */
export function followReplaced(screen: RouteName, isIdle: () => boolean): () => void {
  let wasIdle = true;
  const look = () => {
    const { replacement } = SessionStore;
    if (!replacement || AppSession.currentRouteName !== screen) return;
    SessionStore.setReplacement(undefined);
    tell(replacement.trip, wasIdle);
  };
  const ends = [
    // At once: the change itself drops what was selected.
    observe(SessionStore, 'replacement', ({ oldValue, newValue }) => {
      if (!newValue) return;
      wasIdle = isIdle() && (wasIdle || !oldValue);
      look();
    }),
    reaction(() => AppSession.currentRouteName, look),
  ];
  return () => ends.forEach((end) => end());
}
