import type { Ref } from 'react';
import { Text, type TextProps } from 'react-native';
import { appStyles, helpers, useScheme, type FragmentKey } from '../theme';

export interface KWBTextProps extends TextProps {
  ref?: Ref<Text>;
  /** The theme's entry that colours the text; it wins over `style`. */
  define?: FragmentKey;
  /** Size, font and colour of the name that the theme and the shared styles have in common. */
  as?: FragmentKey & keyof typeof appStyles;
}

/** The system's setting enlarges texts, but not beyond what a row can hold. */
export const MAX_TEXT_SCALE = 1.5;

export function KWBText({ as, define = as ?? 'none', style, ...rest }: KWBTextProps) {
  const scheme = useScheme();
  return (
    <Text
      maxFontSizeMultiplier={MAX_TEXT_SCALE}
      {...rest}
      style={[as && appStyles[as], style, helpers(define, scheme)]}
    />
  );
}
