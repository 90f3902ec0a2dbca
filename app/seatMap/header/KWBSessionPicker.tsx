import { useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { trackerOf } from '@/core/tracking';
import { timeBeside } from '@/domain/dates';
import type { TripRecord } from '@/domain/records';
import {
  Choice,
  DayStepper,
  KWBDateSinglePicker,
  KWBIcon,
  KWBItemPicker,
  KWBShadow,
  KWBView,
  type SheetHandle,
} from '@/ui';
import { appStyles, fonts, useColors } from '@/ui/theme';
import type { SessionPickerProps, SessionValue } from './types';
import { StretchRow } from './StretchRow';
import { TripInformation } from './TripInformation';

const log = trackerOf('session_picker');

const routeMap = { value: 'id', text: 'name' } as const;

/** Where stretches are sold it is the time at the chosen stop, and the date beside it is that of the bus. */
const departureOf = ({ date, time, pickUpDate, pickUpTime }: TripRecord, isStageMode?: boolean) =>
  isStageMode && pickUpTime ? timeBeside(date, { date: pickUpDate, time: pickUpTime }) : time;

const Line = () => <KWBView define="separator" style={appStyles.separator} />;

/** The card above the seat map: what is being sold. It shows what it is given and reports every change. */
export function KWBSessionPicker(props: SessionPickerProps) {
  const { ref, value, routes, calendarProps, showArea, onPicked } = props;
  const { route, trip, date, fromArea, toArea, disabled = false } = value;
  const routeSheet = useRef<SheetHandle>(null);
  const calendar = useRef<SheetHandle>(null);
  const { background } = useColors();

  const change = (part: Partial<SessionValue>) => onPicked({ ...value, ...part });
  const openRoutes = () => {
    routeSheet.current?.show();
    log('click_route');
  };
  const openCalendar = () => {
    calendar.current?.show();
    log('click_date');
  };
  useImperativeHandle(ref, () => ({ onOpenDatePicker: openCalendar }));

  return (
    <>
      <KWBShadow style={[styles.card, { backgroundColor: background }]}>
        <View style={appStyles.row}>
          <Choice
            text={route?.name || strings('text_select_route')}
            disabled={disabled}
            style={styles.route}
            textStyle={styles.name}
            onPress={openRoutes}
          />
          {showArea && route && (
            <KWBIcon
              type="material-community"
              name="close"
              size={20}
              define="link"
              accessibilityLabel={strings('text_all_route')}
              containerStyle={appStyles.action}
              onPress={() => change({ route: undefined })}
            />
          )}
        </View>
        {(showArea || (fromArea && toArea)) && (
          <>
            <Line />
            <StretchRow value={value} onOpen={props.onOpenArea} onChangeFullRoute={props.onChangeFullRoute} />
          </>
        )}
        <Line />
        <View style={appStyles.row}>
          <DayStepper
            date={date}
            window={calendarProps}
            disabled={disabled}
            onOpen={openCalendar}
            onStep={(day, step) => {
              change({ date: day });
              log(`click_button_${step}`);
            }}
          />
          <KWBView define="stroke" style={[appStyles.stroke, { height: 40 }]} />
          <Choice
            text={(trip && departureOf(trip, showArea)) || strings('text_select_trip')}
            disabled={disabled}
            style={styles.trip}
            onPress={props.onOpenTrip}
          />
        </View>
      </KWBShadow>
      <TripInformation trip={trip} vehicle={value.vehicle} onOpen={props.onOpenInfo} />
      <KWBItemPicker
        ref={routeSheet}
        title={strings('text_select_route')}
        source={routes}
        map={routeMap}
        value={route}
        onPicked={(picked) => change({ route: picked })}
      />
      <KWBDateSinglePicker
        ref={calendar}
        title={strings('text_select_date')}
        calendarProps={calendarProps}
        value={date}
        onPicked={(picked) => change({ date: picked })}
      />
    </>
  );
}

const styles = StyleSheet.create({
  card: { marginTop: 10, marginHorizontal: 15 },
  route: { alignItems: 'flex-start', paddingHorizontal: 15 },
  name: { fontFamily: fonts.bold },
  trip: { paddingHorizontal: 15 },
});
