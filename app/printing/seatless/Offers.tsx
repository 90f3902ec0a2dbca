import { FlashList } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { tripFares } from '@/domain/documents';
import { KWBBottomSheet, KWBButton, KWBButtonGroup, KWBText } from '@/ui';
import { ChoiceRow, type Form } from '@/ui/form';
import { LoadFailed, Loading } from '@/ui/load';
import { appStyles, colors, metrics } from '@/ui/theme';
import { track, type Values } from './form';
import type { Stock } from './stock';
import { TicketPriceItem, type Offer } from './TicketPriceItem';

const SHOWN_AT_ONCE = 3;

const idOf = (offer: Offer | undefined) => (typeof offer === 'object' ? offer.id : offer);

interface OffersProps {
  form: Form<Values>;
  stock: Stock;
}

/** What the tickets cost: a fare of the trip with a form to write it on, or the form of an e-ticket, which names a price. */
export const Offers = observer(function Offers({ form, stock: { trip, forms, known } }: OffersProps) {
  const [isListOpen, setListOpen] = useState(false);
  const { isETicket, fare, eTicket } = form.values;
  const offers: readonly Offer[] = isETicket ? known.eTickets : tripFares(trip);
  const chosen = isETicket ? eTicket : fare;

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
  const shown = offers.slice(0, SHOWN_AT_ONCE).map(draw);
  const unreadForms = forms.state === 'failed' && <LoadFailed {...forms} />;

  return (
    <>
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
      <View role="radiogroup" style={styles.offers}>
        {shown.slice(0, -1)}
        <View ref={form.frame.rowOf(isETicket ? 'eTicket' : 'fare')} style={styles.offers}>
          {shown.at(-1)}
          <Refusal text={isETicket ? form.errors.eTicket : form.errors.fare} />
        </View>
      </View>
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
    </>
  );
});

const Refusal = ({ text }: { text?: string }) =>
  text ? (
    <KWBText define="error" role="alert" style={appStyles.subtext}>
      {text}
    </KWBText>
  ) : null;

const styles = StyleSheet.create({
  tab: { backgroundColor: colors.primaryColor },
  tabText: { color: colors.white },
  offers: { gap: 15 },
  list: { height: metrics.heightScreen * 0.55 },
  item: { paddingHorizontal: 15, paddingBottom: 15 },
});
