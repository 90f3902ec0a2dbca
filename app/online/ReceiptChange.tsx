import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DateUtil } from '@/core/dates';
import { Toast } from '@/core/dialogs';
import { quiet, readReply } from '@/core/http';
import { KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import { sortByName } from '@/core/text';
import { strings, type TextKey } from '@/core/texts';
import { KWBConverter } from '@/data/records';
import { SequenceStore } from '@/data/stores';
import { writeReceipt } from '@/data/tickets';
import { onCardTrip, pairSeats, seatOffers, type BookingNow } from '@/domain/onlineBookings';
import type { TripSeat } from '@/domain/records';
import { wallClock } from '@/domain/trips';
import { Bold, EmptyState, ItemList, KWBButton, KWBContainer, KWBText, KWBView, togglePick } from '@/ui';
import { LoadedList, useLoad } from '@/ui/load';
import { goBackFrom, useScreen, type Navigation, type ScreenProps } from '@/ui/screen';
import { appStyles } from '@/ui/theme';
import { useSeenReceipt } from './booking';

const seatMap = { value: 'code', text: 'code' } as const;
const lower = (key: TextKey) => strings(key).toLowerCase();
const codesOf = (seats: readonly { code: string }[]) => seats.map(({ code }) => code).join(', ');
async function readOffers(receipt: BookingNow) {
  const asked = {
    trip_code: receipt.tripCode,
    date: receipt.date.split('-').reverse().join('/'),
    company_id: AppSession.userInfo.companyId,
    allow_zero_fare: 1,
  };
  const seats = readReply(await KWBOpx.getSeatCode(asked, quiet), ({ data }) =>
    KWBConverter.convertTripSeats(data?.coach_seat_template),
  );
  return readReply(seats, (all) => seatOffers(all, onCardTrip(receipt)));
}

function changeSeats(receipt: BookingNow, chosen: readonly TripSeat[]) {
  const { date, time } = wallClock(Date.now());
  const moved = { last_moved_date: `${date} ${time}`, last_moved_trip: Number(receipt.routeId) };
  // Passengers who stay are sent without a seat: a colleague may have moved them meanwhile.
  const entries = pairSeats(onCardTrip(receipt), chosen).map(({ id, seat }) => ({
    id,
    ...moved,
    ...(seat && { seat }),
  }));
  return writeReceipt(receipt, entries);
}

/** Gives the passengers of an online booking other seats on the same trip. */
export default function ReceiptChange({ navigation, route }: ScreenProps) {
  useScreen<'ReceiptChange'>({ navigation, route });
  const { receipt, check, version } = useSeenReceipt();
  return (
    <KWBContainer>
      {receipt ? <SeatChoice key={version} receipt={receipt} check={check} navigation={navigation} /> : <EmptyState />}
    </KWBContainer>
  );
}

interface SeatChoiceProps {
  receipt: BookingNow;
  /** Gives the booking if it is still as it is shown. */
  check: () => Promise<BookingNow | undefined>;
  navigation: Navigation;
}

function SeatChoice({ receipt, check, navigation }: SeatChoiceProps) {
  const [own] = useState(() =>
    sortByName(onCardTrip(receipt).seatCodes, (code) => code).map((code) => ({ code, pattern: '', isFree: false })),
  );
  const [chosen, setChosen] = useState<readonly TripSeat[]>(own);
  const offers = useLoad(receipt.code, () => readOffers(receipt));

  async function submit() {
    if (chosen.length !== own.length) {
      Toast.show(strings('error_valid_seat_codes'));
      return;
    }
    const now = await check();
    if (!now) return;
    if (!(await changeSeats(now, chosen))) {
      // A colleague may have been quicker by a moment.
      void check();
      return;
    }
    Toast.show(strings('toast_change_seat'));
    void SequenceStore.reload();
    goBackFrom(navigation);
  }
  return (
    <>
      <KWBText as="subtext" style={styles.trip}>
        {[receipt.time, receipt.routeName, DateUtil.convertLocal(receipt.date)].join(' | ')}
      </KWBText>
      <KWBText as="text" style={styles.question}>
        {`${strings('text_change')} ${own.length} ${lower('text_seat')} `}
        <Bold>{codesOf(own)}</Bold>
        {` ${lower('text_target')}...`}
      </KWBText>
      <LoadedList loaded={offers}>
        {({ data }) => (
          <ItemList
            source={data}
            map={seatMap}
            searching={false}
            picked={chosen}
            onPress={(seat) => setChosen(togglePick(chosen, seat, 'code'))}
          />
        )}
      </LoadedList>
      {chosen.length > 0 && (
        <KWBView define="footer" style={[appStyles.footer, styles.footer]}>
          <View style={styles.chosen}>
            <KWBText as="text">
              {`${strings('text_selected')} `}
              <Bold>{chosen.length}</Bold>
              {`/${own.length}`}
            </KWBText>
            <KWBText as="text">
              <Bold>{codesOf(chosen)}</Bold>
            </KWBText>
          </View>
          <KWBButton title={strings('button_change_seat')} onPress={() => void submit()} />
        </KWBView>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  trip: { paddingHorizontal: 15, paddingTop: 15 },
  question: { padding: 15, paddingTop: 5 },
  footer: { gap: 10 },
  chosen: { flex: 1 },
});
