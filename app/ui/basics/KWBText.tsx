import type { Ref } from 'react';
import { Platform, StyleSheet, Text, type TextProps } from 'react-native';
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

const narrow = { minWidth: 0 };

/**
 * In a browser a text gets no narrower than its longest word, which may be an e-mail address, and pushes others away. One
 * that is told to give way does so as on phones; prices and times beside it keep their width.
 */
function givesWay(style: TextProps['style']) {
  if (Platform.OS !== 'web') return undefined;
  const { flex, flexShrink } = StyleSheet.flatten(style) ?? {};
  return flex || flexShrink ? narrow : undefined;
}

export function KWBText({ as, define = as ?? 'none', style, ...rest }: KWBTextProps) {
  const scheme = useScheme();
  return (
    <Text
      maxFontSizeMultiplier={MAX_TEXT_SCALE}
      {...rest}
      style={[as && appStyles[as], givesWay(style), style, helpers(define, scheme)]}
    />
  );
}
