/*
 * Gives the two touchables of React Native a look from the theme: each reads the scheme and lays
 * the fragment named by `define` over the caller's style, so the fragment wins where both set the
 * same property.
 */
import type { ReactElement, Ref } from 'react';
import {
  TouchableOpacity,
  TouchableWithoutFeedback,
  View,
  type StyleProp,
  type TouchableOpacityProps,
  type TouchableWithoutFeedbackProps,
  type ViewStyle,
} from 'react-native';
import { helpers, useScheme, type FragmentKey } from '../theme';

export interface KWBTouchableOpacityProps extends TouchableOpacityProps {
  ref?: Ref<View>;
  define?: FragmentKey;
}

export function KWBTouchableOpacity({ define = 'none', style, ...rest }: KWBTouchableOpacityProps) {
  const scheme = useScheme();
  return <TouchableOpacity activeOpacity={0.6} {...rest} style={[style, helpers(define, scheme)]} />;
}

export interface KWBTouchableWithoutFeedbackProps extends TouchableWithoutFeedbackProps {
  define?: FragmentKey;
  style?: StyleProp<ViewStyle>;
  children: ReactElement;
}

export function KWBTouchableWithoutFeedback({
  define = 'none',
  style,
  children,
  ...rest
}: KWBTouchableWithoutFeedbackProps) {
  const scheme = useScheme();
  // The touchable draws nothing itself, so the inner view carries the style. Its `flex: 1` comes
  // first and gives way to a caller's own flex.
  return (
    <TouchableWithoutFeedback accessible={false} {...rest}>
      <View style={[{ flex: 1 }, style, helpers(define, scheme)]}>{children}</View>
    </TouchableWithoutFeedback>
  );
}
