import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { DateUtil } from '@/core/dates';
import { Toast } from '@/core/dialogs';
import { readReply, type Reply } from '@/core/http';
import { RootNavigation } from '@/core/navigation';
import { strings, type TextKey } from '@/core/texts';
import { ReasonHandler } from '@/data/database';
import { SequenceStore } from '@/data/stores';
import { refundReceipt } from '@/data/tickets';
import { TicketStatus, type OnlineReceipt } from '@/domain/records';
import { tripOfTicket } from '@/domain/trips';
import { ButtonFooter, EmptyState, KWBAreaInput, KWBContainer, KWBRadio, KWBScrollView, KWBText } from '@/ui';
import { useLoad } from '@/ui/load';
import { useScreen, type Navigation, type ScreenProps } from '@/ui/screen';
import { metrics, useColors } from '@/ui/theme';
import { readBookedTickets, useSeenReceipt } from './booking';

/** Chosen when the screen opens. */
const USUAL = '70';
/** The user says it in words. */
const OTHER = '73';
const MOST_LETTERS = 256;

const lower = (key: TextKey) => strings(key).toLowerCase();

interface CancelledTrip {
  seats: number;
  routeName: string;
  time: string;
  date: string;
}

const described = ({ seats, routeName, time, date }: CancelledTrip) =>
  [seats, lower('text_seat'), lower('text_trip'), routeName, time, DateUtil.convertLocal(date)].join(' ');

/** One refund takes the whole booking, the way back too. */
const question = (trips: readonly CancelledTrip[]) =>
  `${strings('text_are_you_sure')} ${lower('text_cancel')} ${trips.map(described).join('; ')}?`;

const shownTrip = ({ seatCodes, ...trip }: OnlineReceipt): CancelledTrip => ({ ...trip, seats: seatCodes.length });

/** The trips on which the booking has seats, the earliest first. */
async function readTrips(receipt: OnlineReceipt): Promise<Reply<readonly CancelledTrip[]>> {
  return readReply(await readBookedTickets(receipt.code), (tickets) => {
    const trips = new Map<string, CancelledTrip>();
    for (const ticket of tickets) {
      if (ticket.status === TicketStatus.CANCELLED) continue;
      const { date, time } = tripOfTicket(ticket);
      const key = `${date} ${time} ${ticket.tripName}`;
      trips.set(key, { seats: (trips.get(key)?.seats ?? 0) + 1, routeName: ticket.tripName, date, time });
    }
    const inOrder = [...trips.keys()].sort().flatMap((key) => trips.get(key) ?? []);
    return inOrder.length > 1 ? inOrder : [shownTrip(receipt)];
  });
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
  receipt: OnlineReceipt;
  /** Whether the booking is still as it is shown. */
  check: () => Promise<boolean>;
  navigation: Navigation;
}

function RefundForm({ receipt, check, navigation }: RefundFormProps) {
  const { badge } = useColors();
  const trips = useLoad(receipt.code, () => readTrips(receipt));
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
    const isSeen = await check();
    const isDone = isSeen && (await refundReceipt(receipt, { id: chosen.id, text: isOther ? text : chosen.name }));
    setSending(false);
    if (!isDone) {
      if (isSeen) void SequenceStore.reload();
      return;
    }
    Toast.show(strings('toast_cancel_ticket'));
    void SequenceStore.reload();
    if (navigation.isFocused()) RootNavigation.goBack();
  }
  return (
    <>
      <KWBScrollView contentContainerStyle={styles.form}>
        <KWBText as="label">{question(trips.state === 'ready' ? trips.data : [shownTrip(receipt)])}</KWBText>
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
