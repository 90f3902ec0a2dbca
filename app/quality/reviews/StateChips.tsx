/*
 * Draws a row of chips for the reply states and reports each press as a complete new choice. It
 * keeps no state: the caller stores what onChange gives and passes it back as `chosen`. The chips
 * come without a wrapper, so the parent lays them out.
 */
import type { LayoutRectangle, StyleProp, ViewStyle } from 'react-native';
import { ALL, toggleWithAll } from '@/domain/quality';
import { KWBChip } from '@/ui';

interface StateChipsProps {
  chips: readonly { status: number; title: string }[];
  chosen: readonly number[];
  style?: StyleProp<ViewStyle>;
  /**
   * The layout is relative to the chips' parent.
   */
  onPlace?: (index: number, layout: LayoutRectangle) => void;
  onChange: (chosen: readonly number[]) => void;
}

/** Whether reviews were answered: both, or all of them. */
export const StateChips = ({ chips, chosen, style, onPlace, onChange }: StateChipsProps) =>
  chips.map(({ status, title }, index) => {
    const isChosen = chosen.includes(status);
    return (
      <KWBChip
        key={status}
        title={title}
        selected={isChosen}
        disabled={isChosen && status === ALL}
        style={style}
        onLayout={({ nativeEvent }) => onPlace?.(index, nativeEvent.layout)}
        onPress={() => onChange(toggleWithAll(chosen, status))}
      />
    );
  });
