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
import { Toast } from '@/core/dialogs';
import { sameCompany } from '@/core/session';
import { strings } from '@/core/texts';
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
  /** It saves what the user has made: also for somebody who leaves at once, and never in another company. */
  isSave?: boolean;
  buttonStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  testID?: string;
}

const SETTLE = 300;

/** Acts once its presses have paused, so that a nervous finger sends nothing twice. */
export function KWBButton(props: KWBButtonProps) {
  const {
    title,
    type,
    icon,
    iconRight,
    disabled = false,
    loading = false,
    isSave,
    buttonStyle,
    containerStyle,
  } = props;
  const { titleStyle, testID } = props;
  const theme = helpers('elements', useScheme());
  const press = useDebounced(
    (act: (() => void) | undefined, isCurrent: () => boolean) => {
      Keyboard.dismiss();
      if (isSave && !isCurrent()) Toast.show(strings('toast_left_company'));
      else act?.();
    },
    SETTLE,
    isSave,
  );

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
        // What the button said when it was pressed counts, whatever has come since.
        onPress={() => press(props.onPress, sameCompany())}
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
