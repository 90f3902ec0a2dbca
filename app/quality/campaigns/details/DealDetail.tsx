import { useMemo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DealTemplate } from '@/domain/deals';
import { KWBCheckBox, KWBScrollView, KWBText, KWBView } from '@/ui';
import { appStyles, fonts, metrics } from '@/ui/theme';
import { detailSections, type DetailRow } from './detailRows';

interface DealDetailProps {
  deal: DealTemplate;
  /** The deal itself. On a low phone it gives way to the conditions when these are scrolled. */
  children: ReactNode;
}

/** The conditions of a deal, line by line. */
export function DealDetail({ deal, children }: DealDetailProps) {
  const sections = useMemo(() => detailSections(deal), [deal]);
  return (
    <KWBScrollView autoFocus={false} style={styles.frame} contentContainerStyle={styles.content}>
      {children}
      {sections.map(({ title, rows }) => (
        <View key={title} style={styles.section}>
          <KWBText as="heading" define="highlight" accessibilityRole="header" style={styles.header}>
            {title}
          </KWBText>
          {rows.map((row) => (
            <Row key={row.title} {...row} />
          ))}
        </View>
      ))}
    </KWBScrollView>
  );
}

/** A line never ends between "ngày" and its date. */
const Row = ({ title, value }: DetailRow) => (
  <KWBView define="divider" style={[appStyles.divider, styles.row]}>
    <KWBText as="subtext" style={styles.title}>
      {title}
    </KWBText>
    <View style={styles.value}>
      {typeof value === 'string' ? (
        <KWBText as="heading">{value.replaceAll('ngày ', 'ngày\u00A0')}</KWBText>
      ) : (
        value.map(({ text, isChecked }) => (
          <KWBCheckBox key={text} title={text} checked={isChecked} textStyle={styles.choice} />
        ))
      )}
    </View>
  </KWBView>
);

const styles = StyleSheet.create({
  frame: { flex: 1 },
  content: { paddingBottom: 15 },
  section: { paddingHorizontal: 15 },
  header: { fontFamily: fonts.bold, paddingTop: 20, paddingBottom: 4 },
  row: { flexDirection: 'row', gap: 10, paddingVertical: 10 },
  title: { flex: 1 },
  // A time and its day have room beside each other.
  value: { width: '50%', minWidth: 172, gap: 8 },
  choice: { fontSize: metrics.normalText },
});
