import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ReceiptPlace } from '@/domain/records';
import { KWBIcon } from '@/ui';
import { appStyles } from '@/ui/theme';
import { InkContext, Line } from './parts';

/** From where to where a passenger travels, beside a dashed line between both ends. */
export function JourneyLines({ pickUp, dropOff }: { pickUp: ReceiptPlace; dropOff: ReceiptPlace }) {
  const { title, body } = useContext(InkContext);
  return (
    <View style={styles.journey}>
      <View style={styles.markers}>
        <KWBIcon name="radio-button-on" size={16} color={title} />
        <View style={[styles.dashes, { borderColor: body }]} />
        <KWBIcon name="location" size={16} color={title} />
      </View>
      <View style={styles.places}>
        <Place {...pickUp} />
        <Place {...dropOff} />
      </View>
    </View>
  );
}

function Place({ time, name, transfer }: ReceiptPlace) {
  const { title } = useContext(InkContext);
  return (
    <View style={styles.place}>
      <Line>{`${time} - ${name}`}</Line>
      {transfer !== '' && (
        <View style={[appStyles.row, styles.transfer]}>
          <KWBIcon name="car" size={16} color={title} />
          <Line>{`T/C ${transfer}`}</Line>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  journey: { flexDirection: 'row', gap: 8 },
  markers: { alignItems: 'center', paddingVertical: 2 },
  // Android draws dashes only where all sides are alike.
  dashes: { flex: 1, width: 0, borderWidth: 0.5, borderStyle: 'dashed', opacity: 0.6, marginVertical: 2 },
  places: { flex: 1, gap: 8 },
  place: { gap: 3 },
  transfer: { gap: 6 },
});
