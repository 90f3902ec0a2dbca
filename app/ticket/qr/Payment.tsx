import { useState } from 'react';
import { RefreshControl } from 'react-native';
import { dialogOnly, quiet } from '@/core/http';
import { RootNavigation } from '@/core/navigation';
import { strings } from '@/core/texts';
import type { TripRecord, TripTicket } from '@/domain/records';
import { calculatorFinalFare, isPaid } from '@/domain/tickets';
import { EmptyState, KWBButton, KWBScrollView, KWBView } from '@/ui';
import { useLoad } from '@/ui/load';
import { appStyles } from '@/ui/theme';
import { dueFor, openOrder, type PaymentOrder } from './order';
import { useOpenedTickets } from './openedTickets';
import { Paid } from './Paid';
import { Amount, styles } from './paymentElements';
import { arePaid, liveAmong, transferOf } from './tickets';
import { Unpaid } from './Unpaid';

const sumsOf = (tickets: readonly TripTicket[]) =>
  tickets.map((ticket) => `${ticket.id} ${calculatorFinalFare(ticket)}`).join();

const nothingToOrder = { ok: true, status: 200, data: undefined } as const;

/**
 * What the passenger still has to pay, and the order that asks for it. A new one takes its place when that changes: the
 * old code would take money for what was paid at the counter or cancelled. Nobody has asked for the new one, so only the
 * page tells why there is none: the last ticket may have been paid in that moment.
 */
function useOrder(trip: TripRecord | undefined, live: readonly TripTicket[]) {
  const unpaid = live.filter((ticket) => !isPaid(ticket));
  const [first] = useState<readonly TripTicket[]>(unpaid);
  const [ordered, setOrdered] = useState(first);
  if (unpaid.length > 0 && sumsOf(unpaid) !== sumsOf(ordered)) setOrdered(unpaid);
  const order = useLoad<PaymentOrder | undefined>(sumsOf(ordered), async () =>
    dueFor(ordered) > 0 ? openOrder(trip, ordered, ordered === first ? dialogOnly : quiet) : nothingToOrder,
  );
  return { unpaid, ordered: ordered.map(({ id }) => id), order };
}

/** The trip and the tickets that are paid for, as they were when the screen was opened. */
export interface Opened {
  trip: TripRecord | undefined;
  tickets: readonly TripTicket[];
}

/** Waits for the money until every ticket is paid. */
export function Payment({ opened }: { opened: Opened }) {
  const { live, isCancelled, isReading, check } = useOpenedTickets(opened.tickets);
  const { unpaid, ordered, order } = useOrder(opened.trip, live);
  const ids = opened.tickets.map(({ id }) => id);
  const asked = liveAmong(ordered.length > 0 ? ordered : ids, live);
  // Others may have been cancelled in the same moment: the money has come all the same.
  const hasArrived = asked.every(isPaid) && transferOf(asked).id !== '';
  const isDone = hasArrived || arePaid(ordered, live) || arePaid(ids, live);
  const shown = order.data;

  function renderState() {
    if (isDone) return <Paid order={shown} tickets={asked} />;
    if (isCancelled) return <EmptyState text={strings('text_cancelled_trip')} />;
    if (unpaid.length === 0) return <EmptyState />;
    if (order.state === 'failed') return <EmptyState failure={order.failure} />;
    if (order.state === 'ready' && !shown) return <Amount text="text_sum_to_pay" value={0} />;
    return <Unpaid order={shown} isChecking={isReading} onCheck={check} />;
  }
  return (
    <>
      <KWBScrollView
        autoFocus={false}
        contentContainerStyle={styles.column}
        refreshControl={<RefreshControl refreshing={isReading} onRefresh={check} />}
      >
        {renderState()}
      </KWBScrollView>
      {isDone && (
        <KWBView define="footer" style={appStyles.footer}>
          <KWBButton containerStyle={{ flex: 1 }} title={strings('button_complete')} onPress={RootNavigation.goBack} />
        </KWBView>
      )}
    </>
  );
}
