/*
 * Serves as the screen of many pickers: the name of the route selects an entry of kinds, which
 * says where the records come from, how they read and whether one or several may be chosen.
 * Records are wrapped as rows so that the list has a text to work with, and are unwrapped again
 * when the picker is done.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { answer, type AnswerOf } from '@/core/navigation';
import { strings } from '@/core/texts';
import { Bold, KWBText, PickerScreen } from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { appStyles } from '@/ui/theme';
import { kinds, type Listed, type PickerName } from './kinds';

interface Row {
  id: string | number;
  text: string;
  record: Listed;
}

/** Companies, routes, buses, crew, times or periods, by the name of the route: the choice goes back to the opener. */
export default function RecordPicker({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<PickerName>({ navigation, route });
  // Where a kind has boldOf, its textOf must begin with the same characters: the row cuts that
  // length off the front, so 'AB' in bold leaves '12' of 'AB 12'.
  const { source, chosen, textOf, boldOf, placeholder, isSingle, notAssigned } = kinds[route.name as PickerName];
  // Built once on opening, so a store that changes meanwhile does not move the rows.
  const [rows] = useState(() => {
    const rowOf = (record: Listed): Row => ({ id: record.id, text: textOf(record), record });
    const records = source();
    return {
      all: records.map(rowOf),
      chosen: chosen(defaultParam, records).map(rowOf),
      last: notAssigned && rowOf(notAssigned),
    };
  });
  const handBack = (picked: readonly Row[]) => {
    const records = picked.map(({ record }) => record);
    // A single choice goes back as the record itself, several as a list; with nothing picked that
    // is undefined or an empty list.
    answer<PickerName>((isSingle ? records[0] : records) as AnswerOf<PickerName>);
  };
  return (
    <PickerScreen<Row>
      navigation={navigation}
      source={rows.all}
      text="text"
      renderText={
        boldOf &&
        (({ text, record }) => (
          // On narrow phones what follows has a line of its own.
          <View style={styles.parts}>
            <Bold as="text">{boldOf(record)}</Bold>
            <KWBText define="text" style={appStyles.subtext}>
              {text.slice(boldOf(record).length).trim()}
            </KWBText>
          </View>
        ))
      }
      placeholder={strings(placeholder)}
      chosen={rows.chosen}
      isSingle={isSingle}
      last={rows.last}
      onDone={handBack}
    />
  );
}

const styles = StyleSheet.create({
  parts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 5 },
});
