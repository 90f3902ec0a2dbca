import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  Keyboard,
  StyleSheet,
  TouchableOpacity,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { colors, helpers, metrics, useScheme } from '../theme';
import { KWBText } from './KWBText';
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

/** Acts once its presses have paused, so that a nervous finger sends nothing twice. */
export function KWBButton(props: KWBButtonProps) {
  const { title, type, icon, iconRight, disabled = false, loading = false, buttonStyle, containerStyle } = props;
  const { titleStyle, testID } = props;
  const theme = helpers('elements', useScheme());
  const press = useDebounced(() => {
    Keyboard.dismiss();
    props.onPress?.();
  }, SETTLE);

  const { primary, link, hide } = theme.colors;
  const filled = { title: colors.white, ground: disabled ? hide : primary };
  const bare = { title: link, ground: 'transparent' };
  const look = type === undefined ? filled : bare;
  const color = disabled ? theme.button.disabledTitle.color : look.title;
  const frame = {
    backgroundColor: look.ground,
    borderWidth: type === 'outline' ? 1 : 0,
    borderColor: disabled ? hide : link,
  };
  return (
    <View style={containerStyle}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={title}
        aria-busy={loading}
        testID={testID}
        disabled={disabled || loading}
        activeOpacity={0.6}
        style={[styles.button, frame, buttonStyle]}
        onPress={press}
      >
        {!iconRight && icon}
        <KWBText
          allowFontScaling={false}
          numberOfLines={1}
          ellipsizeMode="tail"
          style={[styles.title, theme.button.title, { color }, titleStyle, loading && styles.hidden]}
        >
          {title}
        </KWBText>
        {iconRight && icon}
        {loading && <ActivityIndicator color={color} style={StyleSheet.absoluteFill} />}
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    paddingVertical: 8,
    paddingHorizontal: 15,
    borderRadius: 6,
    gap: 8,
  },
  title: { flexShrink: 1, fontSize: metrics.mediumText },
  // The title keeps its place, so that the button does not shrink while it works.
  hidden: { opacity: 0 },
});
