/*
 * Draws a score on a line that is cut into stretches, each beginning at a limit. BandBar asks the
 * domain for the stretches and the band, and Part draws one stretch with its line, dot, limit and,
 * where it has a fill, the mark of the score. All parts share one colour and one picture, since
 * both belong to the score and not to the stretch.
 */
import { StyleSheet, View } from 'react-native';
import { bandOf, stretchesOf, type Stretch } from '@/domain/quality';
import { KWBIcon, KWBImage, KWBText } from '@/ui';
import { appStyles, fonts, readableOn, useColors } from '@/ui/theme';
import { dotPictures } from './pictures';

interface BandBarProps {
  percent: number;
  color: string;
}

/** Where a score stands among the limits from which on it costs something. */
export const BandBar = ({ percent, color }: BandBarProps) => (
  <View style={styles.bar}>
    {stretchesOf(percent).map((stretch, index, { length }) => (
      <Part
        key={stretch.from}
        stretch={stretch}
        picture={dotPictures[bandOf(percent)]}
        color={color}
        order={length - index}
      />
    ))}
  </View>
);

interface PartProps {
  stretch: Stretch;
  picture: string;
  color: string;
  /**
   * Counts down from left to right: of four stretches the first gets 4 and the last 1. Without it
   * a later stretch would cover a mark that reaches over its border.
   */
  order: number;
}

function Part({ stretch, picture, color, order }: PartProps) {
  const { background, divider, grey0, grey1 } = useColors();
  const { from, isPassed, fill } = stretch;
  // The stretch in which the score stands: it has a fill but is not passed. Its line is coloured
  // up to the fill only, while a passed one is coloured throughout. Fill is a share of this
  // stretch and not the score itself.
  const isHeld = fill !== undefined && !isPassed;
  const isReached = isHeld || isPassed;
  const ink = isPassed ? grey1 : grey0;
  // For the words of the limit only; lines, dots and caret keep the plain colour.
  const own = readableOn(background, color, true);
  return (
    // A mark at the end of a stretch lies over the next one.
    <View style={[styles.part, { zIndex: order }]}>
      <View style={styles.track}>
        <View style={[styles.line, { backgroundColor: isPassed ? color : divider }]} />
        {isHeld && <View style={[styles.line, { width: `${fill}%`, backgroundColor: color }]} />}
        <View style={[styles.dot, { backgroundColor: isReached ? color : divider }]} />
        {fill !== undefined && (
          <View style={[styles.mark, { left: `${fill}%` }]}>
            <KWBIcon name="caret-down" size={14} color={color} />
            <KWBImage source={picture} style={styles.picture} />
          </View>
        )}
      </View>
      <KWBText allowFontScaling={false} style={[styles.limit, { color: isHeld ? own : ink }, isHeld && styles.bold]}>
        {`${from}%`}
      </KWBText>
    </View>
  );
}

const TRACK = 52;
const LINE = 38;
/**
 * The mark is a caret of 14 above a picture of this size. Its top comes to 38 + 1 - 12 - 14 = 13,
 * so the picture reaches from 27 to 51: centred on 39, the middle of the line, and still within
 * the track of 52. A change to one of these numbers has to be checked against the others.
 */
const MARK = 24;

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', paddingHorizontal: MARK / 2 },
  part: { flex: 1 },
  track: { height: TRACK },
  line: { position: 'absolute', top: LINE, left: 0, width: '100%', height: 2 },
  dot: { position: 'absolute', top: LINE - 4, left: -5, width: 10, height: 10, borderRadius: 5 },
  mark: {
    position: 'absolute',
    top: LINE + 1 - MARK / 2 - 14,
    marginLeft: -MARK / 2,
    width: MARK,
    alignItems: 'center',
  },
  picture: { width: MARK, height: MARK },
  limit: { ...appStyles.blockquote, marginLeft: -5 },
  bold: { fontFamily: fonts.bold },
});
