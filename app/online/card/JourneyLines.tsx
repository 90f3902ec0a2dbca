import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ReceiptPlace } from '@/domain/records';
import { JourneyMarks, KWBIcon } from '@/ui';
import { appStyles } from '@/ui/theme';
import { InkContext, Line } from './parts';

/** From where to where a passenger travels, beside a dashed line between both ends. */
export function JourneyLines({ pickUp, dropOff }: { pickUp: ReceiptPlace; dropOff: ReceiptPlace }) {
  const { title, body } = useContext(InkContext);
  return (
    <View style={styles.journey}>
      <JourneyMarks color={title} lineColor={body} />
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
  places: { flex: 1, gap: 8 },
  place: { gap: 3 },
  transfer: { gap: 6 },
});
