import { memo, useEffect, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Row } from '@/domain/printouts';
import { useFrame } from '@/ui/overlay';
import { appStyles, colors, metrics, SchemeContext } from '@/ui/theme';
import { loadItalics } from './italics';
import { PrintedRow } from './rows';

interface PrintoutProps {
  /** What is captured: the paper without its edge. */
  ref?: Ref<View>;
  rows: readonly Row[];
}

const EDGES = 30;

const hasItalics = (rows: readonly Row[]): boolean =>
  rows.some((row) => {
    if (row.kind === 'box') return hasItalics(row.rows);
    return row.kind === 'line' && row.spans.some(({ isItalic }) => isItalic);
  });

/** Draws anew once the italic letters are there. */
function useItalics(areNeeded: boolean) {
  const [, setLoaded] = useState(false);
  useEffect(() => {
    if (areNeeded) void loadItalics().then(() => setLoaded(true));
  }, [areNeeded]);
}

/** A printed paper as it will come out: black on white in both schemes, its texts never enlarged. */
export const Printout = memo(function Printout({ ref, rows }: PrintoutProps) {
  useItalics(hasItalics(rows));
  const width = (useFrame().width - EDGES) / (metrics.isTablet ? 2 : 1);
  return (
    <SchemeContext value="light">
      <View style={[styles.edge, { width }]}>
        <View ref={ref} collapsable={false} style={styles.paper}>
          {rows.map((row, index) => (
            <PrintedRow key={index} row={row} />
          ))}
        </View>
      </View>
    </SchemeContext>
  );
});

const styles = StyleSheet.create({
  edge: {
    alignSelf: 'center',
    marginVertical: 25,
    borderWidth: 1,
    borderColor: appStyles.separator.backgroundColor,
  },
  paper: { backgroundColor: colors.white, paddingVertical: 30, paddingHorizontal: 15 },
});
