import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  Keyboard,
  Text,
  TouchableOpacity,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { colors, fonts, helpers, metrics, useScheme } from '../theme';
import { useDebounced } from './useDebounced';

export interface KWBButtonProps {
  title: string;
  onPress?: () => void;
  /** Filled when absent. */
  type?: 'clear' | 'outline';
  icon?: ReactNode;
  iconRight?: boolean;
  disabled?: boolean;
  loading?: boolean;
  buttonStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  testID?: string;
}

const SETTLE = 300;

const shape: ViewStyle = {
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
  minHeight: 44,
  paddingVertical: 8,
  paddingHorizontal: 15,
  borderRadius: 6,
  gap: 8,
};

/** Acts once its presses have paused, so that a nervous finger sends nothing twice. */
export function KWBButton(props: KWBButtonProps) {
  const { title, type, icon, iconRight, disabled, loading, buttonStyle, containerStyle, titleStyle, testID } = props;
  const theme = helpers('elements', useScheme());
  const press = useDebounced(() => {
    Keyboard.dismiss();
    props.onPress?.();
  }, SETTLE);

  const isFilled = type === undefined;
  const { primary, hide, grey3 } = theme.colors;
  const tint = isFilled ? colors.white : primary;
  const titleColor = disabled ? (isFilled ? theme.button.disabledTitle.color : grey3) : tint;
  const look: ViewStyle = isFilled
    ? { backgroundColor: disabled ? hide : primary }
    : { borderWidth: type === 'outline' ? 1 : 0, borderColor: disabled ? hide : primary };
  const label = (
    <Text
      allowFontScaling={false}
      numberOfLines={1}
      ellipsizeMode="tail"
      style={[
        { fontFamily: fonts.regular, fontSize: metrics.mediumText, color: titleColor, flexShrink: 1 },
        titleStyle,
      ]}
    >
      {title}
    </Text>
  );
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={title}
      accessibilityState={{ disabled: Boolean(disabled), busy: Boolean(loading) }}
      testID={testID}
      disabled={disabled || loading}
      activeOpacity={0.6}
      style={[shape, look, buttonStyle, containerStyle]}
      onPress={press}
    >
      {loading ? (
        <ActivityIndicator color={titleColor} />
      ) : (
        <>
          {!iconRight && icon}
          {label}
          {iconRight && icon}
        </>
      )}
    </TouchableOpacity>
  );
}
