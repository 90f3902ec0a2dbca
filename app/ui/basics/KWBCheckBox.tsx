/*
 * Draws a check box and a radio button through one shared component; the two differ in their role
 * and their pair of icons. Neither keeps its state: the parent passes `checked` and has to change
 * it when `onPress` is called.
 */
import { StyleSheet, TouchableOpacity, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { helpers, LOCKED, useScheme } from '../theme';
import { KWBIcon } from './KWBIcon';
import { KWBText } from './KWBText';

export interface KWBCheckBoxProps {
  checked?: boolean;
  title?: string;
  /**
   * Without it the control takes no presses, but its title is not dimmed; only `disabled` does
   * that.
   */
  onPress?: () => void;
  disabled?: boolean;
  /**
   * Colours the icon while it is checked; an unchecked one has the theme's colour regardless.
   */
  checkedColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  accessibilityLabel?: string;
  testID?: string;
}

interface Mark {
  role: 'checkbox' | 'radio';
  on: string;
  off: string;
}

const SIZE = 24;

/**
 * The label falls back to `title`, so only a control without a title needs its own
 * `accessibilityLabel`. An icon without a label is hidden from screen readers, so the state
 * reaches them through `aria-checked` on the row.
 */
function Marked({ mark, ...props }: KWBCheckBoxProps & { mark: Mark }) {
  const { checked = false, title, onPress, disabled = false, checkedColor, containerStyle, textStyle } = props;
  const look = helpers('elements', useScheme()).checkBox;
  return (
    <TouchableOpacity
      accessibilityRole={mark.role}
      accessibilityLabel={props.accessibilityLabel ?? title}
      aria-checked={checked}
      testID={props.testID}
      disabled={disabled || !onPress}
      activeOpacity={0.6}
      style={[styles.row, look.container, containerStyle]}
      onPress={onPress}
    >
      <KWBIcon
        name={checked ? mark.on : mark.off}
        size={SIZE}
        color={checked ? (checkedColor ?? look.checkedColor) : look.uncheckedColor}
      />
      {title !== undefined && <KWBText style={[look.text, textStyle, disabled && styles.locked]}>{title}</KWBText>}
    </TouchableOpacity>
  );
}

const box: Mark = { role: 'checkbox', on: 'checkbox', off: 'square-outline' };
const round: Mark = { role: 'radio', on: 'radio-button-on-outline', off: 'radio-button-off-outline' };

/**
 * `mark` stands after the spread, so nothing among the passed props can replace it.
 */
export const KWBCheckBox = (props: KWBCheckBoxProps) => <Marked {...props} mark={box} />;
export const KWBRadio = (props: KWBCheckBoxProps) => <Marked {...props} mark={round} />;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  locked: { opacity: LOCKED },
});
