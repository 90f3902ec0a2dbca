import type { ReactNode } from 'react';
import type { StyleProp, TextProps, TextStyle, ViewStyle } from 'react-native';
import { KWBText, KWBTouchableOpacity } from '../basics';
import { appStyles, helpers, useScheme } from '../theme';

interface KWBActionProps {
  title: string;
  iconLeft?: ReactNode;
  iconRight?: ReactNode;
  onPress?: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  titleProps?: TextProps;
  testID?: string;
}

/** A line of text is lower than a finger is wide. */
const reach = { top: 12, bottom: 12, left: 6, right: 6 };

/** A text that can be pressed. */
export function KWBAction(props: KWBActionProps) {
  const { title, iconLeft, iconRight, onPress, disabled, style, titleStyle, titleProps, testID } = props;
  const scheme = useScheme();
  return (
    <KWBTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={title}
      testID={testID}
      disabled={disabled}
      hitSlop={reach}
      style={[appStyles.row, style]}
      onPress={onPress}
    >
      {iconLeft}
      <KWBText {...titleProps} style={[appStyles.text, helpers(disabled ? 'inactive' : 'active', scheme), titleStyle]}>
        {title}
      </KWBText>
      {iconRight}
    </KWBTouchableOpacity>
  );
}
