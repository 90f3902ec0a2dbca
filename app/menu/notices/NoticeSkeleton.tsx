import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { KWBSkeleton, KWBView } from '@/ui';
import { SectionTitle } from './SectionTitle';

const PLACEHOLDERS = Array.from({ length: 12 }, (_, index) => index);

const notice = ['80%', '60%', '40%', '20%'] as const;
const announcement = ['80%', '40%', '100%', '60%'] as const;

/** Grey shapes in place of the notices, under the titles that these will have. */
export function NoticeSkeleton({ hasTiles }: { hasTiles: boolean }) {
  const bars = hasTiles ? notice : announcement;
  return (
    <KWBView style={styles.frame}>
      {(['text_new', 'text_before'] as const).map((title) => (
        <View key={title}>
          <SectionTitle text={strings(title)} />
          {PLACEHOLDERS.map((place) => (
            <KWBSkeleton key={place} style={[styles.row, hasTiles && styles.indented]}>
              {hasTiles ? <View style={styles.tile} /> : null}
              {bars.map((width) => (
                <View key={width} style={[styles.bar, { width }]} />
              ))}
            </KWBSkeleton>
          ))}
        </View>
      ))}
    </KWBView>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  row: { padding: 15, paddingTop: 10, gap: 10 },
  indented: { paddingLeft: 60 },
  tile: { position: 'absolute', top: 10, left: 15, width: 30, height: 30, borderRadius: 5 },
  bar: { height: 10, borderRadius: 5 },
});
