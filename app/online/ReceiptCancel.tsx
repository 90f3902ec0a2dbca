import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { DateUtil } from '@/core/dates';
import { Toast } from '@/core/dialogs';
import { RootNavigation } from '@/core/navigation';
import { strings, type TextKey } from '@/core/texts';
import { ReasonHandler } from '@/data/database';
import { SequenceStore } from '@/data/stores';
import { refundReceipt } from '@/data/tickets';
import { bookedTrips, type BookingNow } from '@/domain/onlineBookings';
import { ButtonFooter, EmptyState, KWBAreaInput, KWBContainer, KWBRadio, KWBScrollView, KWBText } from '@/ui';
import { goBackFrom, useScreen, type Navigation, type ScreenProps } from '@/ui/screen';
import { metrics, useColors } from '@/ui/theme';
import { useSeenReceipt } from './booking';

/** Chosen when the screen opens. */
const USUAL = '70';
/** The user says it in words. */
const OTHER = '73';
const MOST_LETTERS = 256;

const lower = (key: TextKey) => strings(key).toLowerCase();

type CancelledTrip = ReturnType<typeof bookedTrips>[number];

const described = ({ seats, routeName, time, date }: CancelledTrip) =>
  [seats, lower('text_seat'), lower('text_trip'), routeName, time, DateUtil.convertLocal(date)].join(' ');

/** One refund takes the whole booking, the way back too. */
function question(receipt: BookingNow) {
  const trips = bookedTrips(receipt);
  const shown = trips.length > 1 ? trips : [{ ...receipt, seats: receipt.seatCodes.length }];
  return `${strings('text_are_you_sure')} ${lower('text_cancel')} ${shown.map(described).join('; ')}?`;
}

/** Cancels an online booking; its passenger gets the money back. */
export default function ReceiptCancel({ navigation, route }: ScreenProps) {
  useScreen<'ReceiptCancel'>({ navigation, route });
  const { receipt, check } = useSeenReceipt();
  return (
    <KWBContainer keyboardVerticalOffset={metrics.keyboardVerticalOffset}>
      {receipt ? <RefundForm receipt={receipt} check={check} navigation={navigation} /> : <EmptyState />}
    </KWBContainer>
  );
}

interface RefundFormProps {
  receipt: BookingNow;
  /** Gives the booking if it is still as it is shown. */
  check: () => Promise<BookingNow | undefined>;
  navigation: Navigation;
}

function RefundForm({ receipt, check, navigation }: RefundFormProps) {
  const { badge } = useColors();
  const [reasons] = useState(ReasonHandler.getReceiptReason);
  const [chosen, setChosen] = useState(() => reasons.find(({ id }) => id === USUAL));
  const [text, setText] = useState('');
  const [error, setError] = useState('');
  const [isSending, setSending] = useState(false);
  const isOther = chosen?.id === OTHER;

  async function submit() {
    if (!chosen) return;
    if (isOther && !text.trim()) {
      setError(strings('error_empty_reason'));
      return;
    }
    setSending(true);
    const now = await check();
    const isDone = now && (await refundReceipt(now, { id: chosen.id, text: isOther ? text : chosen.name }));
    setSending(false);
    if (!isDone) {
      if (now) void SequenceStore.reload();
      return;
    }
    Toast.show(strings('toast_cancel_ticket'));
    void SequenceStore.reload();
    goBackFrom(navigation);
  }
  return (
    <>
      <KWBScrollView contentContainerStyle={styles.form}>
        <KWBText as="label">{question(receipt)}</KWBText>
        <KWBText as="text">{strings('input_reason')}</KWBText>
        {reasons.map((reason) => (
          <KWBRadio
            key={reason.id}
            title={reason.name}
            checked={reason.id === chosen?.id}
            onPress={() => setChosen(reason)}
          />
        ))}
        {isOther && (
          <KWBAreaInput
            value={text}
            placeholder={strings('placeholder_reason')}
            maxLength={MOST_LETTERS}
            error={error}
            onChangeText={(typed) => {
              setText(typed);
              setError('');
            }}
          />
        )}
      </KWBScrollView>
      <ButtonFooter
        secondary={{ title: strings('button_hold_ticket'), onPress: RootNavigation.goBack }}
        primary={{
          title: strings('button_cancel_ticket'),
          buttonStyle: chosen && { backgroundColor: badge },
          disabled: !chosen,
          loading: isSending,
          onPress: () => void submit(),
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({ form: { padding: 15, gap: 18 } });
