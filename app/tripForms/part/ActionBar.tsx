/*
 * Draws a footer of buttons for what may be done with a trip at the moment. The table of looks
 * decides which actions can appear, their order and their appearance; the trip's state and the
 * user's rights then narrow them down. A press goes to one shared handler, which gets the action
 * and the trip, while opening the form and tracking are supplied from here.
 */
import { observer } from 'mobx-react-lite';
import { isGranted } from '@/core/permissions';
import { ServiceCode } from '@/core/settings';
import { strings, type TextKey } from '@/core/texts';
import { EventTracker } from '@/core/tracking';
import { KWBControl } from '@/data/control';
import type { TripRecord } from '@/domain/records';
import { allowedTripActions, type TripAction } from '@/domain/trips';
import { tripActions } from '@/trip/actions/tripActions';
import { KWBButtonRound, KWBRollView, KWBView } from '@/ui';
import { appStyles, useColors } from '@/ui/theme';
import { track } from './track';

interface Look {
  title: TextKey;
  icon: string;
  event: string;
  /** Takes something back or away. */
  isWarning?: boolean;
}

type Offered = 'update' | 'book' | 'updateTime' | 'export' | 'import' | 'cancel' | 'restore';

/** In the order in which they stand. */
const looks: Readonly<Record<Offered, Look>> = {
  update: { title: 'action_update', icon: 'pencil', event: 'click_button_update' },
  book: { title: 'action_book_trip', icon: 'ticket-outline', event: 'click_button_book' },
  updateTime: { title: 'action_update_time_trip', icon: 'time-outline', event: 'click_button_update_time' },
  export: { title: 'action_export_trip', icon: 'log-out-outline', event: 'click_button_export' },
  import: { title: 'action_import_trip', icon: 'log-in-outline', event: 'click_button_import', isWarning: true },
  cancel: { title: 'action_cancel_trip', icon: 'trash-outline', event: 'click_button_cancel', isWarning: true },
  restore: { title: 'action_restore_trip', icon: 'repeat-outline', event: 'click_button_restore' },
};

/**
 * Besides testing, this narrows the type, so that an action that passes can be used as a key of
 * the table.
 */
const isOffered = (action: TripAction): action is Offered => action in looks;

const openForm = () => KWBControl.navigateWith(ServiceCode.APP_CONFIG_INFO);

/**
 * Built once for the module and used for every trip, which is possible because the trip is passed
 * with each press and not held here.
 */
const act = tripActions({
  update: openForm,
  // Completing opens the same form as updating and is tracked as an update.
  complete() {
    openForm();
    track(looks.update.event);
  },
  // An action with an entry in the table is logged by its event, so 'book' becomes
  // click_button_book; one without is logged by its own name. The other detail is added only when
  // there is one.
  track: (action, _trip, other) =>
    EventTracker.logEvent('screen_trip_part', {
      action: isOffered(action) ? looks[action].event : action,
      ...(other && { other }),
    }),
});

/** What can be done with the trip as it stands. */
export const ActionBar = observer(function ActionBar({ trip }: { trip: TripRecord }) {
  const { link, danger, hint } = useColors();
  // The keys keep the order in which the table is written, so moving an entry there moves its
  // button. The filter narrows the result to actions that have a look.
  const actions = allowedTripActions(Object.keys(looks) as Offered[], trip, isGranted).filter(isOffered);
  return (
    <KWBView define="footer" style={[appStyles.footer, { paddingHorizontal: 0 }]}>
      <KWBRollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={{ paddingHorizontal: 8 }}>
        {actions.map((action) => {
          const { title, icon, isWarning } = looks[action];
          return (
            <KWBButtonRound
              key={action}
              name={icon}
              color={isWarning ? danger : link}
              buttonStyle={{ backgroundColor: hint }}
              title={strings(title)}
              onPress={() => act(action, trip)}
            />
          );
        })}
      </KWBRollView>
    </KWBView>
  );
});
