import { useImperativeHandle, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { KWBView, Sheet, useSheet } from '@/ui';
import { appStyles, metrics } from '@/ui/theme';
import { OutcomeList } from './OutcomeList';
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
        <OutcomeList rows={rows} onPress={({ onPress }) => sheet.hide(onPress)} />
      </ScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  knob: { ...appStyles.knob, position: 'absolute', top: 0, alignSelf: 'center' },
  list: { padding: 15, paddingTop: 0 },
});
