import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { DateUtil } from '@/core/dates';
import type { Reply } from '@/core/http';
import { ask } from '@/core/navigation';
import { strings } from '@/core/texts';
import { PaymentHandler, ReasonHandler } from '@/data/database';
import { SessionStore } from '@/data/stores';
import { tripNow } from '@/data/trips';
import type { TripRecord } from '@/domain/records';
import { EmptyState, KWBContainer, KWBText } from '@/ui';
import { HistoryList } from '@/ui/history';
import { useLoad } from '@/ui/load';
import { useFrame, useKeyboardTop } from '@/ui/overlay';
import { answerFrom, goBackFrom, useScreen, type ScreenProps } from '@/ui/screen';
import { Tabs } from '@/ui/tabs';
import { metrics } from '@/ui/theme';
import { ContractForm } from './ContractForm';
import { openContract } from './openContract';
import { contractRows, readContractHistory } from './history';
import { track } from './track';

/** What the trip's contracts are paid by, and why they are cancelled. Who sells by stage need not choose a route. */
function choicesOf(trip: TripRecord) {
  const { route = trip } = SessionStore;
  const payments = PaymentHandler.getPaymentByRouteOrTrip(route, trip);
  return { payments, rows: contractRows(payments, ReasonHandler.getContractReason()) };
}

const nothing: Promise<Reply<never[]>> = Promise.resolve({ ok: true, status: 200, data: [] });

interface ContractProps {
  trip: TripRecord;
  /** A contract was cancelled: its form is of no use any more. */
  onCancelled: () => void;
  onDone: (isKept: boolean) => void;
}

const Contract = observer(function Contract({ trip, onCancelled, onDone }: ContractProps) {
  const [contract] = useState(() => openContract(trip));
  const [{ payments, rows }] = useState(() => choicesOf(trip));
  const [shown, setShown] = useState(0);
  const { id, isContract } = tripNow(trip);
  const read = () => readContractHistory(id);
  const history = useLoad(isContract ? id : '', () => (isContract ? read() : nothing));
  const hasHistory =
    isContract && (history.state === 'failed' || (history.state === 'ready' && history.data.length > 0));

  async function cancel() {
    track('click_button_cancel');
    if (await ask('TripContractCancel')) onCancelled();
  }
  const information = {
    key: 'info',
    title: strings('action_info'),
    content: <ContractForm contract={contract} payments={payments} onCancel={() => void cancel()} onDone={onDone} />,
  };
  const past = {
    key: 'history',
    title: strings('action_history'),
    content: <HistoryList subject={id} read={read} rows={rows} />,
  };
  return (
    <Tabs
      tabs={hasHistory ? [information, past] : [information]}
      shown={hasHistory ? shown : 0}
      onTurn={(index) => {
        track('click_button_info_or_history', index);
        setShown(index);
      }}
    />
  );
});

/** Less is left of a small phone's window while one types: the fields need all of it. */
const LOWEST = 400;

const Heading = observer(function Heading({ trip }: { trip: TripRecord }) {
  const { time, name, date } = tripNow(trip);
  const { height } = useFrame();
  const end = useKeyboardTop() ?? height;
  if (end < LOWEST) return null;
  return (
    <KWBText as="subtext" style={styles.trip}>
      {[time, name, DateUtil.convertLocal(date)].join(' | ')}
    </KWBText>
  );
});

/** Rents the whole bus of the session trip out, or changes the contract that it has. */
export default function TripContract({ navigation, route }: ScreenProps) {
  useScreen<'TripContract'>({ navigation, route });
  const [trip] = useState(() => SessionStore.trip);
  /** Counts the contracts that were cancelled here; each leaves a form to begin anew. */
  const [cancelled, setCancelled] = useState(0);
  if (!trip) {
    return (
      <KWBContainer>
        <EmptyState />
      </KWBContainer>
    );
  }
  function done(isKept: boolean) {
    if (isKept) answerFrom<'TripContract'>(navigation, true);
    else goBackFrom(navigation);
  }
  return (
    <KWBContainer keyboardVerticalOffset={metrics.keyboardVerticalOffset}>
      <Heading trip={trip} />
      <Contract key={cancelled} trip={trip} onCancelled={() => setCancelled(cancelled + 1)} onDone={done} />
    </KWBContainer>
  );
}

const styles = StyleSheet.create({ trip: { paddingHorizontal: 15, paddingTop: 15, paddingBottom: 5 } });
