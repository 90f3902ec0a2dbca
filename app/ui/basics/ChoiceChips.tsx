import { StyleSheet, View, type ViewStyle } from 'react-native';
import { KWBChip } from './KWBChip';
import { useLargeTexts } from './KWBText';

interface ChoiceChipsProps<Id> {
  choices: readonly { id: Id; name: string }[];
  chosen?: readonly Id[];
  /** So many side by side, all as wide; else, and where texts are enlarged, each takes the room of its name. */
  columns?: number;
  /** Three fit beside each other, on narrow phones too. */
  isSmall?: boolean;
  /** The choice after a tap, and what was tapped: taken out, or added at the end. */
  onChange: (chosen: readonly Id[], id: Id) => void;
}

/** Several of a few things that all stand there. */
export function ChoiceChips<Id extends string | number>(props: ChoiceChipsProps<Id>) {
  const { choices, chosen = [], columns, isSmall = false, onChange } = props;
  const isLarge = useLargeTexts();
  const width: ViewStyle | undefined =
    columns && !isLarge
      ? { width: `${Math.floor(100 / columns) - 2}%`, justifyContent: 'center', paddingLeft: 10, paddingRight: 10 }
      : undefined;
  return (
    <View style={[styles.chips, isSmall && styles.small]}>
      {choices.map(({ id, name }) => {
        const others = chosen.filter((other) => other !== id);
        const isChosen = others.length < chosen.length;
        return (
          <KWBChip
            key={id}
            title={name}
            isSmall={isSmall}
            selected={isChosen}
            style={width}
            onPress={() => onChange(isChosen ? others : [...chosen, id], id)}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 }, small: { gap: 6 } });
