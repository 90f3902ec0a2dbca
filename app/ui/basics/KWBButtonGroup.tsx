/*
 * Draws a row of tabs of which at most one is marked as selected. The selection is not kept here:
 * the parent passes `selectedIndex` and hears of a press through `onPress`, so a press changes no
 * mark until the parent renders again with another index.
 */
import { StyleSheet, TouchableOpacity, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { helpers, useScheme } from '../theme';
import { KWBText } from './KWBText';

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

export function KWBButtonGroup(props: KWBButtonGroupProps) {
  const { buttons, selectedIndex, onPress, containerStyle, buttonStyle, buttonContainerStyle } = props;
  const look = helpers('elements', useScheme()).buttonGroup;
  return (
    <View accessibilityRole="tablist" style={[styles.group, look.container, containerStyle]}>
      {buttons.map((title, index) => {
        // Without `selectedIndex`, or with one outside the list, no index matches and no button is
        // marked. The selected styles come last in both style lists, so they also win over
        // `buttonStyle` and `buttonContainerStyle`.
        const isSelected = index === selectedIndex;
        return (
          <TouchableOpacity
            key={index}
            accessibilityRole="tab"
            aria-selected={isSelected}
            activeOpacity={0.6}
            style={[
              styles.button,
              look.button,
              buttonStyle,
              buttonContainerStyle,
              isSelected && [look.selectedButton, props.selectedButtonStyle],
            ]}
            onPress={() => onPress?.(index)}
          >
            <KWBText
              allowFontScaling={false}
              numberOfLines={1}
              style={[look.text, isSelected && [look.selectedText, props.selectedTextStyle]]}
            >
              {title}
            </KWBText>
          </TouchableOpacity>
        );
      })}
    </View>
  );
}

/**
 * `overflow` cuts the outer buttons to the rounded corners of the group. `flex: 1` shares out the
 * width evenly, so three buttons get a third each however long their titles are.
 */
const styles = StyleSheet.create({
  group: { flexDirection: 'row', borderRadius: 4, overflow: 'hidden' },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 2 },
});
