import { useMemo } from 'react';
import { View, type StyleProp, type TextStyle } from 'react-native';
import { KWBText } from '../basics';
import { helpers, useScheme } from '../theme';
import { readHtml } from './html';

interface RichTextProps {
  html: string;
  onLink?: (link: string) => void;
  style?: StyleProp<TextStyle>;
  /** False where the text's size is fixed, as on paper. */
  allowFontScaling?: boolean;
}

/** Draws a text from outside by our own means; it is never handed to a page. */
export function RichText({ html, onLink, style, allowFontScaling }: RichTextProps) {
  const tags = helpers('html', useScheme());
  const paragraphs = useMemo(() => readHtml(html), [html]);
  return (
    <View>
      {paragraphs.map((spans, index) => (
        <KWBText key={index} allowFontScaling={allowFontScaling} style={[tags.p, index > 0 && { marginTop: 8 }, style]}>
          {spans.map(({ text, isBold, link }, place) => (
            <KWBText
              key={place}
              allowFontScaling={allowFontScaling}
              accessibilityRole={link === undefined ? undefined : 'link'}
              style={link !== undefined ? tags.a : isBold && tags.b}
              onPress={link === undefined ? undefined : () => onLink?.(link)}
            >
              {text}
            </KWBText>
          ))}
        </KWBText>
      ))}
    </View>
  );
}
