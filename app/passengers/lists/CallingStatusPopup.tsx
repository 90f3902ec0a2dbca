import { observer } from 'mobx-react-lite';
import { useImperativeHandle, useState, type Ref } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { passengersOf } from '@/data/tickets';
import type { TripTicket } from '@/domain/records';
import { tripOfTicket } from '@/domain/trips';
import { noteOutcome, OutcomeList, outcomesOf } from '@/trip/calls';
import { KWBIcon, KWBText, KWBView, useSheet } from '@/ui';
import { PopupFrame } from '@/ui/popups';
import { appStyles, fonts } from '@/ui/theme';
import { PlaceText } from './PlaceText';

export interface CallingPopupHandle {
  show(ticket: TripTicket): void;
}

/** The overlay of the write comes when the popup has gone. */
const DELAY = 300;

const Labelled = ({ label, value }: { label: string; value: string }) => (
  <KWBText as="heading">{`${label}: ${value}`}</KWBText>
);

/** The session may go on to another trip meanwhile: the passenger is still one of the ticket's own. */
const Card = observer(function Card({ ticket }: { ticket: TripTicket }) {
  const [passenger] = passengersOf([ticket], tripOfTicket(ticket));
  if (!passenger) return null;
  return (
    <KWBView define="outline" style={[appStyles.outline, styles.card]}>
      <Labelled label={strings('text_customer')} value={passenger.name} />
      <Labelled label={strings('text_phone_number')} value={passenger.phone} />
      <PlaceText end="pickUp" place={passenger.pickUp} />
      <PlaceText end="dropOff" place={passenger.dropOff} />
      <Labelled label={strings('text_note')} value={passenger.note} />
    </KWBView>
  );
});

/** On it the user notes how a call to one passenger ended. It keeps to that ticket until it closes. */
export const CallingStatusPopup = observer(function CallingStatusPopup({ ref }: { ref?: Ref<CallingPopupHandle> }) {
  const sheet = useSheet({ delay: DELAY });
  const [ticket, setTicket] = useState<TripTicket>();
  useImperativeHandle(ref, () => ({
    show(called) {
      setTicket(called);
      sheet.show();
    },
  }));
  if (!ticket) return null;
  const title = strings('text_select_calling_note');
  return (
    <PopupFrame popup={sheet} title={title} style={styles.frame}>
      <KWBView define="content" style={[appStyles.popup, styles.popup]}>
        <View style={[appStyles.row, styles.head]}>
          <KWBText as="title">{title}</KWBText>
          <KWBIcon
            name="close-outline"
            accessibilityLabel={strings('button_close')}
            containerStyle={appStyles.action}
            onPress={() => sheet.hide()}
          />
        </View>
        <Card ticket={ticket} />
        <ScrollView style={styles.outcomes}>
          <OutcomeList
            rows={outcomesOf(ticket, (id) => void noteOutcome(ticket, id))}
            onPress={({ onPress }) => sheet.hide(onPress)}
          />
        </ScrollView>
      </KWBView>
    </PopupFrame>
  );
});

const styles = StyleSheet.create({
  // On small phones the last outcome would begin just below the box, and nobody would look for it.
  frame: { width: '92%', maxWidth: 480, maxHeight: '92%' },
  popup: { flexShrink: 1, paddingTop: 5, fontFamily: fonts.regular },
  head: { justifyContent: 'space-between' },
  card: { padding: 10, gap: 4 },
  outcomes: { flexShrink: 1, marginTop: 10 },
});
