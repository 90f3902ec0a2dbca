import type { Ref } from 'react';
import { Platform, Text, useWindowDimensions, type TextProps, type TextStyle } from 'react-native';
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

/** Whether it does: what fits into a row at normal size may need two. */
export const useLargeTexts = () => useWindowDimensions().fontScale > 1;

const narrow = { minWidth: 0 };

/** Any part of a style may tell a text to give way. Seats have many texts: nothing is put together to find out. */
function tellsToGiveWay(style: unknown): boolean {
  if (Array.isArray(style)) return style.some(tellsToGiveWay);
  const { flex, flexShrink } = (style || {}) as TextStyle;
  return Boolean(flex || flexShrink);
}

/**
 * In a browser a text gets no narrower than its longest word, which may be an e-mail address, and pushes others away. One
 * that is told to give way does so as on phones; prices and times beside it keep their width.
 */
const givesWay = (style: TextProps['style']) => (Platform.OS === 'web' && tellsToGiveWay(style) ? narrow : undefined);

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
