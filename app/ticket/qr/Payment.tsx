import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { RefreshControl } from 'react-native';
import { RootNavigation } from '@/core/navigation';
import { strings } from '@/core/texts';
import { TicketStore } from '@/data/stores';
import type { TripRecord, TripTicket } from '@/domain/records';
import { calculatorFinalFare, isPaid } from '@/domain/tickets';
import { EmptyState, KWBButton, KWBScrollView, KWBView } from '@/ui';
import { useLoad } from '@/ui/load';
import { appStyles } from '@/ui/theme';
import { openOrder, type PaymentOrder } from './order';
import { useOpenedTickets, type Opened } from './openedTickets';
import { Paid } from './Paid';
import { styles } from './paymentElements';
import { arePaid, liveAmong } from './tickets';
import { Unpaid } from './Unpaid';

const sumsOf = (tickets: readonly TripTicket[]) =>
  tickets.map((ticket) => `${ticket.id} ${calculatorFinalFare(ticket)}`).join();

const nothingToOrder = { ok: true, status: 200, data: undefined } as const;

/**
 * What the passenger still has to pay, and the order that asks for it. A new one takes its place when that changes: the
 * old code would take money for what was paid at the counter or cancelled.
 */
function useOrder(trip: TripRecord | undefined, live: readonly TripTicket[]) {
  const unpaid = live.filter((ticket) => !isPaid(ticket));
  const [ordered, setOrdered] = useState<readonly TripTicket[]>(unpaid);
  if (unpaid.length > 0 && sumsOf(unpaid) !== sumsOf(ordered)) setOrdered(unpaid);
  const order = useLoad<PaymentOrder | undefined>(sumsOf(ordered), async () =>
    ordered.length > 0 ? openOrder(trip, ordered) : nothingToOrder,
  );
  return { unpaid, ordered: ordered.map(({ id }) => id), order };
}

/** Waits for the money until every ticket is paid. */
export const Payment = observer(function Payment({ opened }: { opened: Opened }) {
  const { live, isCancelled, isReading, check } = useOpenedTickets(opened);
  const { unpaid, ordered, order } = useOrder(opened.trip, live);
  const ids = opened.tickets.map(({ id }) => id);
  const isDone = arePaid(ordered, live) || arePaid(ids, live);
  const isChecking = isReading || TicketStore.refreshing;
  const shown = order.state === 'ready' ? order.data : undefined;

  function renderState() {
    if (isDone) return <Paid order={shown} tickets={liveAmong(ordered.length > 0 ? ordered : ids, live)} />;
    if (isCancelled) return <EmptyState text={strings('text_cancelled_trip')} />;
    if (unpaid.length === 0) return <EmptyState />;
    if (order.state === 'failed') return <EmptyState failure={order.failure} />;
    return <Unpaid order={shown} isChecking={isChecking} onCheck={check} />;
  }
  return (
    <>
      <KWBScrollView
        autoFocus={false}
        contentContainerStyle={styles.column}
        refreshControl={<RefreshControl refreshing={isChecking} onRefresh={check} />}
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
});
