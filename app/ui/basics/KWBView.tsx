/*
 * Draws a plain view and lays the theme's fragment for the current scheme over the caller's style,
 * so the fragment wins.
 */
import type { Ref } from 'react';
import { View, type ViewProps } from 'react-native';
import { helpers, useScheme, type FragmentKey } from '../theme';

export interface KWBViewProps extends ViewProps {
  ref?: Ref<View>;
  define?: FragmentKey;
}

export function KWBView({ define = 'none', style, ...rest }: KWBViewProps) {
  const scheme = useScheme();
  return <View {...rest} style={[style, helpers(define, scheme)]} />;
}
