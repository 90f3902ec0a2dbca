import { TouchableOpacity, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { helpers, useScheme } from '../theme';
import { KWBIcon } from './KWBIcon';
import { KWBText } from './KWBText';

export interface KWBCheckBoxProps {
  checked?: boolean;
  title?: string;
  onPress?: () => void;
  disabled?: boolean;
  checkedColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  testID?: string;
}

interface Mark {
  role: 'checkbox' | 'radio';
  on: string;
  off: string;
}

const SIZE = 24;

const marked = (mark: Mark) =>
  function Marked(props: KWBCheckBoxProps) {
    const { checked = false, title, onPress, disabled, checkedColor, containerStyle, textStyle, testID } = props;
    const look = helpers('elements', useScheme()).checkBox;
    return (
      <TouchableOpacity
        accessibilityRole={mark.role}
        accessibilityLabel={title}
        accessibilityState={{ checked, disabled: Boolean(disabled) }}
        testID={testID}
        disabled={disabled || !onPress}
        style={[{ flexDirection: 'row', alignItems: 'center' }, look.container, containerStyle]}
        onPress={onPress}
      >
        <KWBIcon
          name={checked ? mark.on : mark.off}
          size={SIZE}
          color={checked ? (checkedColor ?? look.checkedColor) : look.uncheckedColor}
        />
        {title !== undefined && (
          <KWBText style={[look.text, textStyle, disabled && { opacity: 0.3 }]}>{title}</KWBText>
        )}
      </TouchableOpacity>
    );
  };

export const KWBCheckBox = marked({ role: 'checkbox', on: 'checkbox', off: 'square-outline' });
export const KWBRadio = marked({ role: 'radio', on: 'radio-button-on-outline', off: 'radio-button-off-outline' });
