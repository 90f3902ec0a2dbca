import { StyleSheet } from 'react-native';
import type { ShownTrip } from '@/domain/trips';
import { KWBText } from '@/ui';
import { blend, fonts, metrics, readableOn, useColors } from '@/ui/theme';

/** The badge of a kind of bus, in its own colour. */
export function BusLabel({ trip: { label, labelColor } }: { trip: Pick<ShownTrip, 'label' | 'labelColor'> }) {
  const { background } = useColors();
  if (!label) return null;
  const ground = blend(labelColor, background, 0.2);
  return (
    <KWBText
      allowFontScaling={false}
      numberOfLines={1}
      style={[styles.label, { color: readableOn(ground, labelColor), backgroundColor: ground }]}
    >
      {label}
    </KWBText>
  );
}

const styles = StyleSheet.create({
  label: {
    flexShrink: 1,
    overflow: 'hidden',
    paddingHorizontal: 4,
    borderRadius: 4,
    fontFamily: fonts.bold,
    fontSize: metrics.tinyText,
  },
});
