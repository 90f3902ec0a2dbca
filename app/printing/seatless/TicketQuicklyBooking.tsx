import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FlashList } from '@shopify/flash-list';
import { tellFailure } from '@/core/http';
import { RootNavigation } from '@/core/navigation';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { printPage } from '@/data/control';
import { makeBatch, readBatches, readSeatlessForms } from '@/data/documents';
import { refuseIfCancelled } from '@/data/tickets';
import { seatlessTickets, tripFares } from '@/domain/documents';
import { printingUser } from '@/domain/printouts';
import type { TripRecord } from '@/domain/records';
import { tripKey } from '@/domain/trips';
import { tripHeaderOf } from '@/trip/header';
import { EmptyState, KWBBottomSheet, KWBButton, KWBButtonGroup, KWBContainer, KWBText, KWBView } from '@/ui';
import { ChoiceRow, FormBody, TextRow, useForm, type Outcome } from '@/ui/form';
import { Loading, useLoad } from '@/ui/load';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { appStyles, colors, metrics } from '@/ui/theme';
import { useOpened } from '../useOpened';
import { CountBar, withinBounds } from './CountBar';
import { Counters } from './Counters';
import { ConfirmExport, ExportProgress } from './ExportDialogs';
import { useExporting } from './exporting';
import { openForm, track, type Values } from './form';
import { TicketPriceItem, type Offer } from './TicketPriceItem';

const SHOWN_AT_ONCE = 3;

/** No ticket is sold for a bus that a colleague has cancelled since the screen was opened. */
const make: typeof makeBatch = async (trip, ...wanted) => {
  const refusal = await refuseIfCancelled(trip);
  if (!refusal) return makeBatch(trip, ...wanted);
  tellFailure(refusal);
  return refusal;
};

const idOf = (offer: Offer | undefined) => (typeof offer === 'object' ? offer.id : offer);

const Issuing = observer(function Issuing({ trip }: { trip: TripRecord }) {
  const form = useForm(openForm);
  const forms = useLoad(tripKey(trip), () => readSeatlessForms(trip));
  const batches = useLoad(tripKey(trip), () => readBatches(trip));
  const [isListOpen, setListOpen] = useState(false);
  const [isAsking, setAsking] = useState(false);
  const exporting = useExporting((data) => {
    void batches.reload();
    if (data) RootNavigation.navigate('InvoicePrint', { data });
  });
  const { isETicket, fare, eTicket, count } = form.values;
  const known = forms.state === 'ready' ? forms.data : { eTickets: [], papers: [] };
  const offers: readonly Offer[] = isETicket ? known.eTickets : tripFares(trip);
  const chosen = isETicket ? eTicket : fare;
  /** Only a list that is up to date tells a new batch from the others. */
  const isUpToDate = batches.state === 'ready' && !batches.failure && !batches.isReloading;
  const before = isUpToDate ? batches.data : undefined;

  const unreadForms = forms.state === 'failed' && (
    <EmptyState failure={forms.failure} isRetrying={forms.isReloading} onRetry={() => void forms.reload()} />
  );

  function choose(offer: Offer) {
    setListOpen(false);
    form.change(typeof offer === 'number' ? { fare: offer } : { eTicket: offer });
  }
  const draw = (offer: Offer) => (
    <TicketPriceItem
      key={idOf(offer)}
      offer={offer}
      isSelected={chosen !== undefined && idOf(chosen) === idOf(offer)}
      onSelect={choose}
    />
  );

  async function print(values: Values): Promise<Outcome> {
    const signature = values.isETicket ? values.eTicket : values.paper;
    if (!signature) return 'refused';
    const amount = values.isETicket ? null : (values.fare ?? null);
    const size = withinBounds(values.count);
    const batch = await make(trip, { action: 'print', amount, formId: signature.id, size }, before);
    void batches.reload();
    if (!batch.ok) return 'failed';
    const { userInfo, userUsername } = AppSession;
    const issued = { trip, form: signature, isETicket: values.isETicket, companyId: userInfo.companyId ?? '' };
    const { uri } = printPage();
    RootNavigation.navigate('Print', {
      title: 'In vé thường',
      uri,
      dataPrint: seatlessTickets(batch.data, issued),
      dataInvoice: known.eTickets,
      user: printingUser(userInfo, userUsername),
    });
    track('navigate_print_ticket');
    return 'saved';
  }

  async function publish(values: Values): Promise<Outcome> {
    if (!values.eTicket) return 'refused';
    const size = withinBounds(values.count);
    const wanted = { action: 'publish', amount: null, formId: values.eTicket.id, size } as const;
    const batch = await make(trip, wanted, before);
    track('click_button_export', true);
    setAsking(false);
    void batches.reload();
    if (!batch.ok) return 'failed';
    void exporting.start(batch.data);
    return 'saved';
  }
  /** What is missing is told before anybody is asked. */
  async function ask() {
    const outcome = await form.save(() => Promise.resolve('saved'));
    if (outcome === 'saved') setAsking(true);
  }

  return (
    <>
      <Counters trip={trip} batches={batches} />
      <FormBody form={form}>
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
        <KWBText as="label">{strings('text_price_ticket')}</KWBText>
        <KWBButtonGroup
          buttons={[strings('action_normal_ticket'), strings('action_invoice_ticket')]}
          selectedIndex={Number(isETicket)}
          selectedButtonStyle={styles.tab}
          selectedTextStyle={styles.tabText}
          onPress={(tab) => {
            if (Boolean(tab) === isETicket) return;
            form.change({ isETicket: Boolean(tab) });
            track('click_button_newest_or_all', tab);
          }}
        />
        {isETicket && forms.state === 'loading' && <Loading />}
        {isETicket && unreadForms}
        <View role="radiogroup" ref={form.frame.rowOf(isETicket ? 'eTicket' : 'fare')} style={styles.offers}>
          {offers.slice(0, SHOWN_AT_ONCE).map(draw)}
        </View>
        <Refusal text={isETicket ? form.errors.eTicket : form.errors.fare} />
        {offers.length > SHOWN_AT_ONCE && (
          <KWBButton type="clear" title={strings('action_show_more_ticket')} onPress={() => setListOpen(true)} />
        )}
        {!isETicket && unreadForms}
        {!isETicket && !unreadForms && (
          <ChoiceRow
            form={form}
            field="paper"
            title="Mẫu vé"
            placeholder="Chọn mẫu vé"
            list={{ title: () => 'Chọn mẫu vé', source: () => known.papers, text: 'modalSignature' }}
            onOpen={() => track('click_item_ticketForm')}
          />
        )}
      </FormBody>
      <CountBar form={form} />
      <KWBView define="footer" style={[appStyles.footer, styles.buttons]}>
        {isETicket && (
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
          onPress={() => void form.save(print).then((outcome) => track('click_button_print', outcome !== 'invalid'))}
        />
      </KWBView>
      <KWBBottomSheet
        isVisible={isListOpen}
        title={strings(isETicket ? 'action_invoice_ticket' : 'action_normal_ticket')}
        onBackdropPress={() => setListOpen(false)}
      >
        <View style={styles.list}>
          <FlashList
            data={offers}
            extraData={chosen}
            keyExtractor={(offer) => String(idOf(offer))}
            renderItem={({ item }) => <View style={styles.item}>{draw(item)}</View>}
          />
        </View>
      </KWBBottomSheet>
      {isAsking && (
        <ConfirmExport
          count={withinBounds(count)}
          isSending={form.isSending}
          onClose={() => setAsking(false)}
          onExport={() => void form.save(publish)}
        />
      )}
      <ExportProgress exporting={exporting} />
    </>
  );
});

const Refusal = ({ text }: { text?: string }) =>
  text ? (
    <KWBText define="error" role="alert" style={appStyles.subtext}>
      {text}
    </KWBText>
  ) : null;

/** Issues tickets of the session trip that name no seat, in batches. */
export default observer(function TicketQuicklyBooking({ navigation, route }: ScreenProps) {
  const { trip } = useOpened();
  useScreen({ navigation, route, setOptions: () => navigation.setOptions(tripHeaderOf(trip)) });
  return (
    <KWBContainer keyboardVerticalOffset={metrics.keyboardVerticalOffset}>
      {trip ? <Issuing key={tripKey(trip)} trip={trip} /> : <EmptyState />}
    </KWBContainer>
  );
});

const styles = StyleSheet.create({
  tab: { backgroundColor: colors.primaryColor },
  tabText: { color: colors.white },
  offers: { gap: 15 },
  buttons: { gap: 10 },
  button: { flex: 1 },
  list: { height: metrics.heightScreen * 0.55 },
  item: { paddingHorizontal: 15, paddingBottom: 15 },
});
