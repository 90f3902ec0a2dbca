import { Text, TouchableOpacity, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { helpers, useScheme } from '../theme';

interface KWBButtonGroupProps {
  buttons: readonly string[];
  selectedIndex?: number;
  onPress?: (index: number) => void;
  containerStyle?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  buttonContainerStyle?: StyleProp<ViewStyle>;
  selectedButtonStyle?: StyleProp<ViewStyle>;
  selectedTextStyle?: StyleProp<TextStyle>;
}

const cell: ViewStyle = { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 8 };

export function KWBButtonGroup(props: KWBButtonGroupProps) {
  const { buttons, selectedIndex, onPress, containerStyle, buttonStyle, buttonContainerStyle } = props;
  const look = helpers('elements', useScheme()).buttonGroup;
  return (
    <View
      accessibilityRole="tablist"
      style={[{ flexDirection: 'row', borderRadius: 4, overflow: 'hidden' }, look.container, containerStyle]}
    >
      {buttons.map((title, index) => {
        const isSelected = index === selectedIndex;
        return (
          <TouchableOpacity
            key={title}
            accessibilityRole="tab"
            accessibilityState={{ selected: isSelected }}
            style={[
              cell,
              look.button,
              buttonStyle,
              buttonContainerStyle,
              isSelected && [look.selectedButton, props.selectedButtonStyle],
            ]}
            onPress={() => onPress?.(index)}
          >
            <Text
              allowFontScaling={false}
              numberOfLines={1}
              style={[look.text, isSelected && [look.selectedText, props.selectedTextStyle]]}
            >
              {title}
            </Text>
          </TouchableOpacity>
        );
      })}
    </View>
  );
}
