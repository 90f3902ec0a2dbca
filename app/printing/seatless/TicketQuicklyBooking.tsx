import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Toast } from '@/core/dialogs';
import { RootNavigation } from '@/core/navigation';
import { strings } from '@/core/texts';
import { areRulesKnown } from '@/data/settings';
import type { TripRecord } from '@/domain/records';
import { tripHeaderOf } from '@/trip/header';
import { EmptyState, KWBButton, KWBContainer, KWBText, KWBView } from '@/ui';
import { FormBody, TextRow, useForm, type Form, type Outcome } from '@/ui/form';
import { Loading } from '@/ui/load';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { appStyles, metrics } from '@/ui/theme';
import { useOpened } from '../useOpened';
import { CountBar, withinBounds } from './CountBar';
import { Counters } from './Counters';
import { ConfirmExport, countText, ExportProgress } from './ExportDialogs';
import { useExporting } from './exporting';
import { openForm, track, type Values } from './form';
import { exportTickets, printTickets } from './issue';
import { Offers } from './Offers';
import { useStock } from './stock';

const Issuing = observer(function Issuing({ trip }: { trip: TripRecord }) {
  const form = useForm(openForm);
  const stock = useStock(trip);
  const [isAsking, setAsking] = useState(false);
  const exporting = useExporting((data) => {
    void stock.batches.reload();
    if (!data) return;
    RootNavigation.navigate('InvoicePrint', { data });
    // The papers alone look as if all had been issued.
    const { failed } = exporting.progress;
    if (failed > 0) Toast.show(countText('Thất bại', failed));
  });

  async function publish(values: Values): Promise<Outcome> {
    const outcome = await exportTickets(stock, values, exporting);
    setAsking(false);
    return outcome;
  }
  /** What is missing is told before anybody is asked. */
  async function ask() {
    const outcome = await form.save(() => Promise.resolve('saved'));
    if (outcome === 'saved') setAsking(true);
  }
  async function print() {
    const outcome = await form.save((values) => printTickets(stock, values));
    track('click_button_print', outcome !== 'invalid');
  }

  return (
    <>
      <Counters trip={trip} batches={stock.batches} />
      <FormBody form={form}>
        <CustomerRows form={form} />
        <Offers form={form} stock={stock} />
      </FormBody>
      <CountBar form={form} />
      <KWBView define="footer" style={[appStyles.footer, styles.buttons]}>
        {form.values.isETicket && (
          <KWBButton
            type="outline"
            title={strings('action_export_ticket')}
            disabled={form.isSending}
            containerStyle={styles.button}
            onPress={() => void ask()}
          />
        )}
        <KWBButton
          title={strings('action_print_ticket')}
          loading={form.isSending}
          containerStyle={styles.button}
          onPress={() => void print()}
        />
      </KWBView>
      {isAsking && (
        <ConfirmExport
          count={withinBounds(form.values.count)}
          isSending={form.isSending}
          onClose={() => setAsking(false)}
          onExport={() => void form.save(publish)}
        />
      )}
      <ExportProgress exporting={exporting} />
    </>
  );
});

const CustomerRows = ({ form }: { form: Form<Values> }) => (
  <>
    <KWBText as="label">{strings('text_customer_information_1')}</KWBText>
    <TextRow
      form={form}
      field="phone"
      next="fullName"
      title={strings('input_phone_number')}
      placeholder={strings('placeholder_phone_number')}
      keyboardType="number-pad"
      maxLength={15}
      onFocus={() => track('focus_input_phone_number')}
    />
    <TextRow
      form={form}
      field="fullName"
      next="email"
      title={strings('input_full_name_1')}
      placeholder={strings('placeholder_full_name')}
      autoCapitalize="words"
      maxLength={30}
      onFocus={() => track('focus_input_full_name')}
    />
    <TextRow
      form={form}
      field="email"
      title={strings('input_email')}
      placeholder={strings('placeholder_email')}
      keyboardType="email-address"
      autoCapitalize="none"
      onFocus={() => track('focus_input_email')}
    />
  </>
);

/** Issues tickets of the session trip that name no seat, in batches. */
export default observer(function TicketQuicklyBooking({ navigation, route }: ScreenProps) {
  const { trip } = useOpened();
  useScreen({ navigation, route, setOptions: () => navigation.setOptions(tripHeaderOf(trip)) });
  return (
    <KWBContainer keyboardVerticalOffset={metrics.keyboardVerticalOffset}>
      {!areRulesKnown() && <Loading />}
      {areRulesKnown() && (trip ? <Issuing trip={trip} /> : <EmptyState />)}
    </KWBContainer>
  );
});

const styles = StyleSheet.create({ buttons: { gap: 10 }, button: { flex: 1 } });
