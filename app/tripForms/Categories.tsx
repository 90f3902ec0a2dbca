import { StyleSheet, View } from 'react-native';
import { strings, type TextKey } from '@/core/texts';
import { KWBCheckBox, KWBChip } from '@/ui';
import { LOCKED } from '@/ui/theme';
import type { Category } from './forms/values';

interface CategoriesProps {
  chosen: readonly Category[];
  /** What passengers and goods are called here. */
  names: readonly [passengers: TextKey, goods: TextKey];
  hasTags?: boolean;
  disabled?: boolean;
  dimmed?: boolean;
  onToggle: (category: Category) => void;
}

export const toggled = (chosen: readonly Category[], category: Category): readonly Category[] =>
  chosen.includes(category) ? chosen.filter((other) => other !== category) : [...chosen, category];

/** Whether a trip carries passengers, goods or both. */
export const Categories = ({ chosen, names, hasTags, disabled, dimmed, onToggle }: CategoriesProps) => (
  <View style={[styles.row, dimmed && hasTags && styles.locked]}>
    {([0, 1] as const).map((category) => {
      const common = { title: strings(names[category]), disabled, onPress: () => onToggle(category) };
      const isChosen = chosen.includes(category);
      return hasTags ? (
        <KWBChip key={category} {...common} selected={isChosen} style={styles.tag} />
      ) : (
        <KWBCheckBox key={category} {...common} checked={isChosen} containerStyle={styles.box} />
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  locked: { opacity: LOCKED },
  tag: { flexGrow: 1, justifyContent: 'center' },
  box: { flexGrow: 1 },
});
