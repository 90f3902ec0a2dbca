import { observer } from 'mobx-react-lite';
import { RefreshControl } from 'react-native';
import { RootNavigation } from '@/core/navigation';
import { strings } from '@/core/texts';
import { TicketStore } from '@/data/stores';
import type { TicketRecord } from '@/domain/records';
import { isPaid } from '@/domain/tickets';
import { EmptyState, KWBButton, KWBScrollView, KWBView } from '@/ui';
import { useLoad, type Loaded } from '@/ui/load';
import { appStyles } from '@/ui/theme';
import { openOrder, type PaymentOrder } from './order';
import { Paid } from './Paid';
import { styles } from './paymentElements';
import { liveAmong } from './tickets';
import { Unpaid } from './Unpaid';

export const checkPayment = () => void TicketStore.reloadTicket();

/** Waits for the money until every selected ticket is paid. */
export const Payment = observer(function Payment({ order }: { order?: Loaded<PaymentOrder> }) {
  const tickets = liveAmong(TicketStore.selected, TicketStore.tickets);
  const isDone = tickets.length > 0 && tickets.every(isPaid);
  const opened = order?.state === 'ready' ? order.data : undefined;

  function renderState() {
    if (tickets.length === 0) return <EmptyState />;
    if (isDone) return <Paid order={opened} tickets={tickets} />;
    if (order?.state === 'failed') return <EmptyState failure={order.failure} />;
    return <Unpaid order={opened} isChecking={TicketStore.refreshing} onCheck={checkPayment} />;
  }
  return (
    <>
      <KWBScrollView
        autoFocus={false}
        contentContainerStyle={styles.column}
        refreshControl={<RefreshControl refreshing={TicketStore.refreshing} onRefresh={checkPayment} />}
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

/** One order serves as long as the screen is open; looking for the money again opens no second one. */
export function OrderedPayment({ unpaid }: { unpaid: readonly TicketRecord[] }) {
  const order = useLoad('order', () => openOrder(unpaid));
  return <Payment order={order} />;
}
