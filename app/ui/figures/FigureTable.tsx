import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { UNKNOWN } from '@/core/numbers';
import { KWBAction, KWBText, KWBView } from '@/ui';
import { Change, type ChangeProps } from '@/ui/charts/Change';
import { appStyles, fonts, metrics, useColors } from '@/ui/theme';
import { Help } from './Help';

export interface FigureRow {
  title: string;
  description: string;
  /** Missing if it could not be read. */
  value?: string;
  /** Stands beside the value. */
  mark?: ReactNode;
  /** Against an earlier figure, which `than` names. */
  change?: ChangeProps & { than: string };
  action?: { title: string; onPress: () => void };
}

interface FigureTableProps {
  isLoading: boolean;
  rows: readonly FigureRow[];
}

function Figure({ value = UNKNOWN, mark, change }: FigureRow) {
  return (
    <>
      <View style={styles.value}>
        {/* Already large, and of no use without its last digits. */}
        <KWBText as="text" allowFontScaling={false} style={styles.bold}>
          {value}
        </KWBText>
        {mark}
      </View>
      {change && (
        <Help text={change.than}>
          <Change {...change} />
        </Help>
      )}
    </>
  );
}

/** Figures below each other, with what explains them and where to go on. */
export function FigureTable({ isLoading, rows }: FigureTableProps) {
  const { link } = useColors();
  const hasActions = rows.some(({ action }) => action);
  const figure = [styles.figure, !hasActions && styles.amount];
  return (
    <KWBView define="outline" style={styles.table}>
      <KWBView define="search" style={styles.row}>
        <KWBText as="blockquote" style={[styles.name, styles.capitals]}>
          Tiêu chí
        </KWBText>
        <KWBText as="blockquote" style={[figure, styles.capitals]}>
          Chỉ số
        </KWBText>
        {hasActions && <View style={styles.action} />}
      </KWBView>
      {rows.map((row) => (
        <KWBView key={row.title} define="divider" style={[styles.row, styles.line]}>
          <View style={styles.name}>
            <KWBText as="heading" style={styles.title}>
              {row.title}
            </KWBText>
            <Help text={row.description} />
          </View>
          <View style={figure}>
            {isLoading ? <ActivityIndicator size="small" color={link} /> : <Figure {...row} />}
          </View>
          {hasActions && (
            <View style={styles.action}>
              {row.action && <KWBAction {...row.action} titleStyle={{ fontSize: metrics.normalText }} />}
            </View>
          )}
        </KWBView>
      ))}
    </KWBView>
  );
}

const styles = StyleSheet.create({
  table: { ...appStyles.outline, overflow: 'hidden' },
  row: { ...appStyles.row, paddingHorizontal: 10, paddingVertical: 8, gap: 8 },
  /** Holds a figure and its change, so that nothing moves when they come. */
  line: { minHeight: 64, borderTopWidth: 1 },
  name: { ...appStyles.row, flex: 1.3, gap: 4 },
  title: { flexShrink: 1 },
  figure: { flex: 1, alignItems: 'flex-start', gap: 2 },
  /** Without actions beside them, figures may be amounts of hundreds of millions. */
  amount: { flex: 1.2 },
  value: { ...appStyles.row, gap: 6 },
  action: { width: 72, alignItems: 'flex-end' },
  bold: { fontFamily: fonts.bold, fontSize: metrics.largeText },
  capitals: { textTransform: 'uppercase' },
});
