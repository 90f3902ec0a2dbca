import { StyleSheet, View } from 'react-native';
import { KWBShadow, KWBSkeleton } from '@/ui';
import { useColors } from '@/ui/theme';

/** Holds the place of a card, with as many round buttons in its corner. */
function CardSkeleton({ buttons }: { buttons: 1 | 2 }) {
  const { background } = useColors();
  return (
    <KWBShadow style={[styles.card, { backgroundColor: background }]}>
      <KWBSkeleton style={styles.bars}>
        <View style={{ width: '25%', height: 10 }} />
        <View style={{ width: '50%', height: 10 }} />
        <View style={{ width: '80%', height: 8 }} />
        <View style={{ width: '80%', height: 8 }} />
        <View style={styles.button} />
        {buttons === 2 && <View style={[styles.button, { right: 55 }]} />}
      </KWBSkeleton>
    </KWBShadow>
  );
}

export const EmployeeSkeleton = () => <CardSkeleton buttons={1} />;
export const DeviceSkeleton = () => <CardSkeleton buttons={2} />;

const styles = StyleSheet.create({
  card: { marginHorizontal: 15, marginTop: 15 },
  bars: { gap: 13, padding: 15 },
  button: { position: 'absolute', top: 10, right: 10, width: 30, height: 30, borderRadius: 15 },
});
