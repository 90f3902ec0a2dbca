import type { StyleProp, ViewStyle } from 'react-native';
import { ALL, toggleWithAll } from '@/domain/quality';
import { KWBChip } from '@/ui';

interface StateChipsProps {
  chips: readonly { status: number; title: string }[];
  chosen: readonly number[];
  style?: StyleProp<ViewStyle>;
  onChange: (chosen: readonly number[]) => void;
}

/** Whether reviews were answered: both, or all of them. */
export const StateChips = ({ chips, chosen, style, onChange }: StateChipsProps) =>
  chips.map(({ status, title }) => {
    const isChosen = chosen.includes(status);
    return (
      <KWBChip
        key={status}
        title={title}
        selected={isChosen}
        disabled={isChosen && status === ALL}
        style={style}
        onPress={() => onChange(toggleWithAll(chosen, status))}
      />
    );
  });
