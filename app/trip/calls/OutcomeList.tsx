import { StyleSheet } from 'react-native';
import { strings } from '@/core/texts';
import { Bold, KWBIcon, KWBText, KWBTouchableOpacity, KWBView } from '@/ui';
import { appStyles, colors, useColors } from '@/ui/theme';
import type { CallingStatusRow } from './types';

interface OutcomeListProps {
  rows: readonly CallingStatusRow[];
  onPress: (row: CallingStatusRow) => void;
}

/** How a call may have ended, below what has been noted so far. */
export const OutcomeList = ({ rows, onPress }: OutcomeListProps) => (
  <>
    <KWBText define="text" style={styles.chosen}>
      {`${strings('text_selected')}: `}
      <Bold>{rows.find(({ selected }) => selected)?.text}</Bold>
    </KWBText>
    {rows.map((row, index) => (
      <Row key={row.id} row={row} isFirst={index === 0} onPress={() => onPress(row)} />
    ))}
  </>
);

/** The mark is white, and on a white row as dark as its text. */
const markColour = ({ backgroundColor, textColor }: CallingStatusRow) =>
  backgroundColor.toUpperCase() === colors.white.toUpperCase() ? textColor : colors.white;

function Row({ row, isFirst, onPress }: { row: CallingStatusRow; isFirst: boolean; onPress: () => void }) {
  const { text, status, selected, textColor, backgroundColor } = row;
  const { primary, background } = useColors();
  return (
    <KWBView style={[styles.frame, { marginTop: isFirst ? 11 : 2, borderColor: selected ? primary : background }]}>
      <KWBTouchableOpacity
        accessibilityRole="radio"
        aria-checked={selected}
        accessibilityLabel={text}
        disabled={selected}
        style={[appStyles.item, styles.row, { backgroundColor }]}
        onPress={onPress}
      >
        <KWBIcon
          type="material-community"
          name={status === 1 ? 'check-circle-outline' : 'close-circle-outline'}
          size={20}
          color={textColor}
        />
        <KWBText style={[appStyles.text, styles.text, { color: textColor }]}>{text}</KWBText>
        <KWBIcon
          name={selected ? 'radio-button-on-outline' : 'radio-button-off-outline'}
          size={20}
          color={markColour(row)}
        />
      </KWBTouchableOpacity>
    </KWBView>
  );
}

const styles = StyleSheet.create({
  chosen: { ...appStyles.text, textAlign: 'center' },
  frame: { padding: 2, borderRadius: 14, borderWidth: 2 },
  row: { padding: 10, borderRadius: 10, borderWidth: 1, borderColor: '#D0D2D3' },
  text: { flex: 1, marginHorizontal: 15 },
});
