import { useImperativeHandle, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { strings } from '@/core/texts';
import { KWBIcon, KWBText, KWBTouchableOpacity, KWBView, Sheet, useSheet } from '@/ui';
import { appStyles, colors, fonts, metrics, useColors } from '@/ui/theme';
import type { CallingStatusProps, CallingStatusRow } from './types';

/** What a row does may open the next popup, for which the sheet has to be gone. */
const DELAY = 300;
const HEIGHT = 470;
const ROW_HEIGHT = 55;
/** Outcomes that also say where the passenger is: a company that has them has more rows. */
const boardingIds: readonly number[] = [-1, -2, -3];

/** On it the user notes how a call to a passenger ended. */
export function NewCallingStatusPopup({ ref }: CallingStatusProps) {
  const sheet = useSheet({ delay: DELAY });
  const [rows, setRows] = useState<readonly CallingStatusRow[]>([]);
  useImperativeHandle(ref, () => ({
    show({ buttons }) {
      setRows(buttons);
      sheet.show();
    },
    hide: sheet.hide,
  }));

  const extra = rows.some(({ id }) => boardingIds.includes(id)) ? ROW_HEIGHT : 0;
  return (
    <Sheet sheet={sheet} height={HEIGHT + extra + metrics.bottomSpace}>
      <KWBView define="knob" pointerEvents="none" style={styles.knob} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
        <KWBText define="text" style={styles.chosen}>
          {`${strings('text_selected')}: `}
          <KWBText style={{ fontFamily: fonts.bold }}>{rows.find(({ selected }) => selected)?.text}</KWBText>
        </KWBText>
        {rows.map((row, index) => (
          <Row key={row.id} row={row} isFirst={index === 0} onPress={() => sheet.hide(row.onPress)} />
        ))}
      </ScrollView>
    </Sheet>
  );
}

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
  knob: { ...appStyles.knob, position: 'absolute', top: 0, alignSelf: 'center' },
  list: { padding: 15, paddingTop: 0 },
  chosen: { ...appStyles.text, textAlign: 'center' },
  frame: { padding: 2, borderRadius: 14, borderWidth: 2 },
  row: { padding: 10, borderRadius: 10, borderWidth: 1, borderColor: '#D0D2D3' },
  text: { flex: 1, marginHorizontal: 15 },
});
