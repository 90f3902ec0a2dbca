/*
 * Turns an HTML string into nested native views. `readHtml` yields blocks, `Blocks` stacks them
 * with gaps, and `Drawn` picks the view for a block's kind. A table row leads from `Drawn` back to
 * `Blocks` for its cells, so tables inside cells are drawn the same way. Text ends in `Words`, and
 * the caller's handlers and looks are handed down unchanged on the whole way.
 */
import { useMemo } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { KWBImage, KWBText } from '../basics';
import { helpers, metrics, useScheme } from '../theme';
import { readHtml, type Block, type Paragraph, type Span } from './html';

interface Looks {
  onLink?: (link: string) => void;
  /** What a tap on a picture does; without it pictures cannot be tapped. */
  onPicture?: (uri: string) => void;
  /**
   * Laid over the theme's paragraph style, for words and list markers alike.
   */
  style?: StyleProp<TextStyle>;
  /** False where the text's size is fixed, as on paper. */
  allowFontScaling?: boolean;
}

interface RichTextProps extends Looks {
  html: string;
}

/** Draws a text from outside by our own means; it is never handed to a page. */
export function RichText({ html, ...looks }: RichTextProps) {
  // Parsed again only when `html` changes, not when a handler or a style does.
  const blocks = useMemo(() => readHtml(html), [html]);
  return <Blocks blocks={blocks} {...looks} />;
}

/**
 * Accepts `undefined` because the first block is compared with `blocks[-1]`; it then counts as not
 * listed.
 */
const isListed = (block: Block | undefined) => block?.kind === 'paragraph' && block.depth > 0;

function Blocks({ blocks, ...looks }: Looks & { blocks: readonly Block[] }) {
  return (
    <View>
      {blocks.map((block, index) => {
        // Two list entries in a row stand 4 apart, while an entry next to plain text, a picture or
        // a table row gets 8.
        const isClose = isListed(block) && isListed(blocks[index - 1]);
        return (
          <View key={index} style={index > 0 && (isClose ? styles.close : styles.apart)}>
            <Drawn block={block} {...looks} />
          </View>
        );
      })}
    </View>
  );
}

function Drawn({ block, ...looks }: Looks & { block: Block }) {
  const scheme = useScheme();
  const { onPicture, style, allowFontScaling } = looks;
  if (block.kind === 'cells') {
    return (
      <View style={[styles.row, { borderColor: helpers('elements', scheme).divider.backgroundColor }]}>
        {block.cells.map((cell, index) => (
          <View key={index} style={styles.cell}>
            <Blocks blocks={cell} {...looks} />
          </View>
        ))}
      </View>
    );
  }
  if (block.kind === 'picture') {
    const { uri, text } = block;
    const onPress = onPicture && (() => onPicture(uri));
    return <KWBImage source={{ uri }} accessibilityLabel={text} style={styles.picture} onPress={onPress} />;
  }
  // Depth 0 means outside any list: the words take the full width, and a marker, if there is one,
  // is not drawn.
  if (!block.depth) return <Words {...block} {...looks} />;
  // The first level is not indented, the third by (3 - 1) * 20 = 40. A later paragraph of the same
  // entry has no marker, but the empty marker column keeps its width, so its words line up with
  // those above.
  return (
    <View style={[styles.entry, { marginLeft: (block.depth - 1) * INDENT }]}>
      <KWBText allowFontScaling={allowFontScaling} style={[helpers('html', scheme).p, styles.marker, style]}>
        {block.marker}
      </KWBText>
      <View style={styles.words}>
        <Words {...block} {...looks} />
      </View>
    </View>
  );
}

function Words({ spans, heading, onLink, style, allowFontScaling }: Paragraph & Looks) {
  const tags = helpers('html', useScheme());
  // Later styles win over earlier ones, so a link keeps its own look inside a heading. Headings 1
  // to 3 have sizes of their own; for level 5, `headingSizes[4]` is undefined and the normal size
  // is used.
  const looksOf = ({ isBold, isItalic, link }: Span) => [
    (isBold || heading !== undefined) && tags.b,
    heading !== undefined && { fontSize: headingSizes[heading - 1] ?? metrics.normalText },
    isItalic && styles.italic,
    link !== undefined && tags.a,
  ];
  return (
    <KWBText
      allowFontScaling={allowFontScaling}
      accessibilityRole={heading === undefined ? undefined : 'header'}
      style={[tags.p, style]}
    >
      {spans.map((span, place) => (
        <KWBText
          key={place}
          allowFontScaling={allowFontScaling}
          accessibilityRole={span.link === undefined ? undefined : 'link'}
          style={looksOf(span)}
          onPress={span.link === undefined ? undefined : () => onLink?.(span.link ?? '')}
        >
          {span.text}
        </KWBText>
      ))}
    </KWBText>
  );
}

/**
 * Both the step per list level and the least width of a marker, so a nested marker starts where
 * the words of its parent do. It has to stay above `styles`, which reads it on loading.
 */
const INDENT = 20;
const headingSizes = [metrics.xLargeText, metrics.largeText, metrics.mediumText];

const styles = StyleSheet.create({
  apart: { marginTop: 8 },
  close: { marginTop: 4 },
  entry: { flexDirection: 'row' },
  marker: { minWidth: INDENT },
  words: { flex: 1 },
  row: { flexDirection: 'row', gap: 10, borderBottomWidth: StyleSheet.hairlineWidth, paddingBottom: 8 },
  cell: { flex: 1 },
  // Its size is known before it arrives, so that nothing below it moves.
  picture: { width: '100%', height: 200 },
  italic: { fontStyle: 'italic' },
});
