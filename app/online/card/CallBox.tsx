import { makeAutoObservable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { strings } from '@/core/texts';
import { KWBIcon, KWBText, KWBTouchableOpacity } from '@/ui';
import { appStyles } from '@/ui/theme';
import type { Ink } from './ink';

const REST = 1000;

const boxes = makeAutoObservable({
  areResting: false,
  rest(isResting: boolean) {
    this.areResting = isResting;
  },
});

let timer: ReturnType<typeof setTimeout> | undefined;

/**
 * A card has left the list and the next one has moved under the finger: for a moment no touch marks its passenger, whose
 * hold would run out unseen.
 */
export function restBoxes() {
  clearTimeout(timer);
  boxes.rest(true);
  timer = setTimeout(() => boxes.rest(false), REST);
}

interface CallBoxProps {
  isUncalled: boolean;
  ink: Ink;
  onPress: () => void;
}

/** Marks a passenger whom nobody has reached yet. */
export const CallBox = observer(function CallBox({ isUncalled, ink, onPress }: CallBoxProps) {
  return (
    <KWBTouchableOpacity
      accessibilityRole="checkbox"
      accessibilityLabel={strings('text_not_called')}
      aria-checked={isUncalled}
      disabled={boxes.areResting}
      style={[appStyles.row, styles.box, boxes.areResting && styles.resting]}
      onPress={onPress}
    >
      <KWBText style={[appStyles.heading, { color: ink.body }]}>{strings('text_not_called')}</KWBText>
      <KWBIcon name={isUncalled ? 'checkbox' : 'square-outline'} size={20} color={ink.title} />
    </KWBTouchableOpacity>
  );
});

const styles = StyleSheet.create({ box: { gap: 6, minHeight: 32 }, resting: { opacity: 0.3 } });
