import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { strings } from '@/core/texts';
import { SessionStore } from '@/data/stores';
import { isCancelledTrip } from '@/domain/tickets';
import { KWBText } from '@/ui';
import { fonts, useColors } from '@/ui/theme';

/** Whoever looks up a passenger here has to tell them that no bus comes. */
export const CancelledNote = observer(function CancelledNote() {
  const { danger } = useColors();
  if (!isCancelledTrip(SessionStore.trip ?? {})) return null;
  return <KWBText style={[styles.note, { color: danger }]}>{strings('text_cancelled_trip')}</KWBText>;
});

const styles = StyleSheet.create({
  note: { marginTop: 10, marginHorizontal: 15, textAlign: 'center', fontFamily: fonts.bold },
});
