import { observe, reaction } from 'mobx';
import { DateUtil } from '@/core/dates';
import { DialogAlertHolder, Toast } from '@/core/dialogs';
import type { RouteName } from '@/core/navigation';
import { AppSession } from '@/core/session';
import { fill, strings } from '@/core/texts';
import { Presence, SessionStore, type Replacement } from '@/data/stores';
import type { TripRecord } from '@/domain/records';

const named = ({ date, time, name }: TripRecord) => `${time} ${DateUtil.convertLocal(date)}, ${name}`;

/** Unless nothing was selected, a dialog lies above the seats until it is read. */
function tell({ trip, isMoved, isStageMode }: Replacement, wasIdle: boolean) {
  const turn = isStageMode ? 'message_alert_sold_by_stage' : 'message_alert_sold_by_route';
  const text = [
    isStageMode !== undefined && strings(turn),
    trip && fill(strings(isMoved ? 'message_alert_moved_trip' : 'message_alert_replaced_trip'), named(trip)),
  ]
    .filter(Boolean)
    .join(' ');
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
    // A few words that pass by are not enough where nobody has touched the app for a while.
    if (Presence.isThere || !wasIdle) SessionStore.setReplacement(undefined);
    tell(replacement, wasIdle);
  };
  const ends = [
    // At once: the change itself drops what was selected.
    observe(SessionStore, 'replacement', ({ oldValue, newValue }) => {
      if (!newValue) return;
      wasIdle = isIdle() && (wasIdle || !oldValue);
      look();
    }),
    reaction(() => [AppSession.currentRouteName, Presence.isThere].join(), look),
  ];
  return () => ends.forEach((end) => end());
}
