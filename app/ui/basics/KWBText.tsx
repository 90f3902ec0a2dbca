import type { Ref } from 'react';
import { Text, type TextProps } from 'react-native';
import { helpers, useScheme, type FragmentKey } from '../theme';

export interface KWBTextProps extends TextProps {
  ref?: Ref<Text>;
  /** The theme's entry that colours the text; it wins over `style`. */
  define?: FragmentKey;
}

/** The system's setting enlarges texts, but not beyond what a row can hold. */
export const MAX_TEXT_SCALE = 1.5;

export function KWBText({ define = 'none', style, ...rest }: KWBTextProps) {
  const scheme = useScheme();
  return <Text maxFontSizeMultiplier={MAX_TEXT_SCALE} {...rest} style={[style, helpers(define, scheme)]} />;
}
