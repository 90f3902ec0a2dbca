import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Line, PaperPicture, Row, Span } from '@/domain/printouts';
import { KWBIcon, KWBImage, KWBText } from '@/ui';
import { RichText } from '@/ui/richText';
import { QRCode } from '@/ui/qrCode';
import { colors, fonts, metrics } from '@/ui/theme';

const CODE = 80;
const BLACK = colors.black;

const fontOf = ({ isBold, isItalic }: Span) => {
  if (isItalic) return isBold ? fonts.boldItalic : fonts.italic;
  return isBold ? fonts.bold : undefined;
};

/** Texts on paper keep their size whatever the phone is set to. */
function PrintedLine({ look, spans, align, gap }: Omit<Line, 'kind'>) {
  return (
    <KWBText
      allowFontScaling={false}
      style={[looks[look], aligned[align], gap !== undefined && { marginVertical: gap }]}
    >
      {spans.map((span, index) => {
        const fontFamily = fontOf(span);
        if (!fontFamily && !span.isUnderlined) return span.text;
        return (
          <KWBText
            key={index}
            allowFontScaling={false}
            style={[{ fontFamily }, span.isUnderlined && styles.underlined]}
          >
            {span.text}
          </KWBText>
        );
      })}
    </KWBText>
  );
}

const Lines = ({ lines }: { lines: readonly Line[] }) =>
  lines.map((line, index) => <PrintedLine key={index} {...line} />);

const lengthOf = (lines: readonly Line[]) =>
  Math.max(0, ...lines.map(({ spans }) => spans.reduce((length, { text }) => length + text.length, 0)));

/** A place has room by the length of its name. */
const placeOf = (lines: readonly Line[]) => [styles.place, { flexGrow: lengthOf(lines.slice(0, 1)) }];

/** Two places share the row. Else the longer side takes more lines where both do not fit: no date or price is broken. */
function Edges({ left, right, hasArrow }: Omit<Extract<Row, { kind: 'edges' }>, 'kind'>) {
  const isLeftLonger = lengthOf(left) > lengthOf(right);
  const sideOf = (lines: readonly Line[], isLonger: boolean) =>
    hasArrow ? placeOf(lines) : [styles.side, { flexShrink: isLonger ? 1 : 0 }];
  return (
    <View style={[styles.edges, hasArrow && styles.places]}>
      <View style={sideOf(left, isLeftLonger)}>
        <Lines lines={left} />
      </View>
      {hasArrow && <KWBIcon name="arrow-forward-outline" size={25} color={BLACK} />}
      <View style={[sideOf(right, !isLeftLonger), styles.end]}>
        <Lines lines={right} />
      </View>
    </View>
  );
}

const PrintedPicture = ({ source, width, height, isColoured }: Omit<PaperPicture, 'kind'>) => (
  <KWBImage source={source} tintColor={isColoured ? undefined : BLACK} style={{ width, height, alignSelf: 'center' }} />
);

/** One row of a paper. It is drawn again only when what it says has changed. */
export const PrintedRow = memo(
  function PrintedRow({ row }: { row: Row }) {
    switch (row.kind) {
      case 'line':
        return <PrintedLine {...row} />;
      case 'picture':
        return <PrintedPicture {...row} />;
      case 'separator':
        return <View style={styles.separator} />;
      case 'gap':
        return <View style={{ height: row.height }} />;
      case 'html':
        return <RichText html={row.html} allowFontScaling={false} style={styles.html} />;
      case 'edges':
        return <Edges {...row} />;
      case 'halves':
        return (
          <View style={styles.halves}>
            {[row.left, row.right].map((line, index) => (
              <View key={index} style={styles.half}>
                <PrintedLine {...line} />
              </View>
            ))}
          </View>
        );
      case 'code':
        return (
          <View style={styles.code}>
            {row.logo && <PrintedPicture {...row.logo} />}
            {row.value !== '' && (
              <View style={styles.codeAndCaption}>
                <QRCode value={row.value} size={CODE} />
                {row.caption && <PrintedLine look="subtext" align="centre" spans={[{ text: row.caption }]} />}
              </View>
            )}
          </View>
        );
      case 'box':
        return (
          <View style={styles.box}>
            {row.rows.map((inner, index) => (
              <PrintedRow key={index} row={inner} />
            ))}
            {row.mark && (
              <View style={styles.mark}>
                <PrintedPicture source={row.mark} width={60} height={60} />
              </View>
            )}
          </View>
        );
    }
  },
  (before, after) => before.row === after.row || JSON.stringify(before.row) === JSON.stringify(after.row),
);

const text = (fontSize: number, fontFamily: string = fonts.regular) => ({ color: BLACK, fontSize, fontFamily });

const looks = StyleSheet.create({
  headline: text(metrics.xLargeText, fonts.bold),
  h1: text(metrics.largeText, fonts.bold),
  title: text(metrics.largeText, fonts.medium),
  text: text(metrics.mediumText),
  subtext: text(metrics.normalText),
  blockquote: text(metrics.smallText),
});

const aligned = StyleSheet.create({
  left: { textAlign: 'left' },
  centre: { textAlign: 'center' },
  right: { textAlign: 'right' },
});

const styles = StyleSheet.create({
  underlined: { textDecorationLine: 'underline' },
  // A finer line falls between the dots of the narrow paper.
  separator: { height: 1.5, marginVertical: 10, backgroundColor: BLACK },
  html: { ...text(metrics.normalText), textAlign: 'center' },
  edges: { flexDirection: 'row', justifyContent: 'space-between', gap: 10 },
  places: { gap: 6 },
  place: { flexBasis: 0, minWidth: '35%' },
  side: { maxWidth: '60%' },
  end: { alignItems: 'flex-end' },
  halves: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
  code: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center', gap: 5, marginVertical: 5 },
  codeAndCaption: { alignItems: 'center', flexShrink: 1 },
  box: { borderWidth: 1, borderColor: BLACK, padding: 10, marginVertical: 10 },
  mark: { position: 'absolute', top: 15, left: 0, right: 0, opacity: 0.6 },
});
