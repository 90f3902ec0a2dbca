/*
 * Shows the seat sales of one day: a button for the date, a summary and a card for each route.
 * Seats and routes are two separate loads for the same date, so one can fail while the other still
 * shows. The chosen day is first held against the bounds of the calendar, and the loads, the cards
 * and the picker all take the resulting date. Reloading from the header renews both loads.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { DateUtil } from '@/core/dates';
import { UNKNOWN } from '@/core/numbers';
import { calendarProps } from '@/data/control';
import { isBetweenDate } from '@/domain/dates';
import { useChosenDay } from '@/trip/day';
import { KWBButton, KWBDateSinglePicker, KWBIcon, KWBScrollView, KWBSkeleton, KWBText, type SheetHandle } from '@/ui';
import { Unread, useHeaderReload } from '@/ui/figures';
import { useLoad } from '@/ui/load';
import { appStyles, useColors } from '@/ui/theme';
import type { DayPageProps } from '../dayPage';
import { readRoutes, readSeats } from './readSeats';
import { RouteCard } from './RouteCard';
import { Summary } from './Summary';

/** "HH:mm" at the end of a moment */
const TIME = 5;

/** How the seats of a day sell: in total, by route, and by trip where somebody unfolds it. */
export default observer(function SalePage({ date: asked }: DayPageProps) {
  const [chosen, choose] = useChosenDay(asked);
  const calendar = useRef<SheetHandle>(null);
  const { link } = useColors();
  // A chosen day outside the bounds, too early or too late, gives way to their last day. Without
  // bounds the chosen day stands, whatever the check says.
  const bounds = calendarProps();
  // What the user may look at can change while the page is open.
  const date = isBetweenDate(chosen, bounds) ? chosen : (bounds?.maxDate ?? chosen);
  // Uses the date after the check, not the chosen one, so figures are not asked for a day that the
  // user may not see.
  const seats = useLoad(date, () => readSeats(date));
  const routes = useLoad(date, () => readRoutes(date));
  // The two reloads start together and neither waits for the other; each load carries its own
  // failure.
  useHeaderReload(() => {
    void seats.reload();
    void routes.reload();
  });

  // Each moment starts with its date, so sorting them as text sorts them by time: "2024-05-14
  // 23:59" comes before "2024-05-15 00:04", and the page tells 00:04. A load without data adds
  // nothing, and if both have none the unknown sign is shown.
  const times = [seats, routes].flatMap((load) => load.data?.at ?? []);
  // A reload counts as reading too, so the skeleton takes the place of the cards. They are
  // unmounted by that and come back folded.
  const isReading = routes.state === 'loading' || routes.isReloading;
  // Is asked before the data, because routes of an earlier read may still be held after a failed
  // reload and would look fresh.
  const { failure } = routes;
  return (
    <>
      <KWBScrollView autoFocus={false} contentContainerStyle={styles.page}>
        <View style={styles.head}>
          <KWBButton
            type="outline"
            title={DateUtil.convertLocal(date)}
            icon={<KWBIcon type="material-community" name="calendar-blank-outline" size={20} color={link} />}
            onPress={() => calendar.current?.show()}
          />
          <KWBText as="blockquote" style={styles.note}>
            (Dữ liệu được cập nhật lúc {times.sort().at(-1)?.slice(-TIME) ?? UNKNOWN})
          </KWBText>
        </View>
        <Summary loaded={seats} />
        <KWBText accessibilityRole="header" as="title">
          Thống kê theo tuyến đường
        </KWBText>
        {isReading && (
          <KWBSkeleton style={styles.list}>
            {Array.from({ length: 6 }, (_, index) => (
              <View key={index} style={styles.bone} />
            ))}
          </KWBSkeleton>
        )}
        {!isReading && failure && <Unread failure={failure} onRetry={() => void routes.reload()} />}
        {!isReading &&
          !failure &&
          routes.data?.data.map((route) => <RouteCard key={route.routeId} route={route} date={date} />)}
      </KWBScrollView>
      <KWBDateSinglePicker ref={calendar} title="Chọn ngày" value={date} calendarProps={bounds} onPicked={choose} />
    </>
  );
});

/**
 * The height of a bone stands in for that of a card, which varies with its content.
 */
const styles = StyleSheet.create({
  page: { padding: 15, gap: 15 },
  head: { ...appStyles.row, gap: 10 },
  note: { flex: 1, textAlign: 'right' },
  list: { gap: 15 },
  bone: { height: 120, borderRadius: 8 },
});
