import { StyleSheet } from 'react-native';
import { strings } from '@/core/texts';
import { KWBIcon, KWBText, KWBTouchableOpacity } from '@/ui';
import { useResting } from '@/ui/rest';
import { appStyles } from '@/ui/theme';
import type { Ink } from './ink';

interface CallBoxProps {
  isUncalled: boolean;
  ink: Ink;
  onPress: () => void;
}

/** Marks a passenger whom nobody has reached yet. Another one's hold would run out unseen. */
export function CallBox({ isUncalled, ink, onPress }: CallBoxProps) {
  const isResting = useResting();
  return (
    <KWBTouchableOpacity
      accessibilityRole="checkbox"
      accessibilityLabel={strings('text_not_called')}
      aria-checked={isUncalled}
      disabled={isResting}
      style={[appStyles.row, styles.box, isResting && styles.resting]}
      onPress={onPress}
    >
      <KWBText style={[appStyles.heading, { color: ink.body }]}>{strings('text_not_called')}</KWBText>
      <KWBIcon name={isUncalled ? 'checkbox' : 'square-outline'} size={20} color={ink.title} />
    </KWBTouchableOpacity>
  );
}

const styles = StyleSheet.create({ box: { gap: 6, minHeight: 32 }, resting: { opacity: 0.3 } });
