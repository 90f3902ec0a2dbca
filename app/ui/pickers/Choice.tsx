/*
 * Draws a text in a touchable box that grows and shrinks with the room in its row. Without
 * `onPress` it is a plain text, with no button role and no press, yet it is not faded: the locked
 * opacity comes with `disabled` alone.
 */
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { KWBText, KWBTouchableOpacity } from '../basics';
import { appStyles, LOCKED } from '../theme';

interface ChoiceProps {
  text: string;
  disabled: boolean;
  /**
   * Laid over the box's own style but under the locked one, whose opacity wins while disabled.
   */
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  onPress?: () => void;
}

/** What is chosen; a press changes it. The second line is for routes, whose names end with where they go. */
export const Choice = ({ text, disabled, style, textStyle, onPress }: ChoiceProps) => (
  <KWBTouchableOpacity
    accessibilityRole={onPress && 'button'}
    disabled={disabled || !onPress}
    style={[styles.choice, style, disabled && styles.locked]}
    onPress={onPress}
  >
    <KWBText define="text" numberOfLines={2} ellipsizeMode="tail" style={[appStyles.heading, textStyle]}>
      {text}
    </KWBText>
  </KWBTouchableOpacity>
);

const styles = StyleSheet.create({
  choice: {
    flexGrow: 1,
    flexShrink: 1,
    minHeight: 40,
    paddingVertical: 6,
    alignItems: 'center',
    justifyContent: 'center',
  },
  locked: { opacity: LOCKED },
});
