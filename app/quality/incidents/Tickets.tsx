/*
 * Shows the ticket codes of one incident as chips above a sideways strip of tickets. Touching a
 * chip scrolls the strip to the ticket with that code, which works because chips, tickets and
 * offsets are all derived from the same list and the same ticket width. The only state is whether
 * the codes past the first few are folded away; the strip holds every ticket either way.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { ticketCodes, type Incident } from '@/domain/quality';
import { Dotted, KWBIcon, KWBRollView, KWBText, KWBTouchableOpacity, KWBView, type RollHandle } from '@/ui';
import { useFrame } from '@/ui/overlay';
import { appStyles, fonts, useColors } from '@/ui/theme';

/** So many codes have room beside each other. */
const SHOWN = 3;
/**
 * Used for the strip's spacing and again in the scroll offset. If the two differed, each further
 * ticket would land a little more off its place.
 */
const GAP = 10;
/** What lies beside a strip of tickets: the edges of the card and of the screen. */
const EDGES = 54;
/** So much of the next ticket can be seen. */
const GLIMPSE = 40;

interface TicketsProps {
  problem: Incident;
  onCall: (phone: string) => void;
}

/** The tickets that an incident is about: their codes, and below them a strip with the passenger of each. */
export function Tickets({ problem, onCall }: TicketsProps) {
  // Folding affects the chips alone and starts anew whenever the component is mounted.
  const [isFolded, setFolded] = useState(true);
  const strip = useRef<RollHandle>(null);
  const frame = useFrame();
  const codes = ticketCodes(problem);
  // Without codes nothing is drawn. The return stands after the hooks, because React needs them to
  // run in the same order on every render.
  if (codes.length === 0) return null;

  // A frame 400 wide gives 400 - 54 - 40 = 306 for several tickets, so that the next one peeps in,
  // and 346 for a single one, which has no neighbour to hint at.
  const width = frame.width - EDGES - (codes.length > 1 ? GLIMPSE : 0);
  // The offset is the code's position times one ticket and one gap: at a width of 306 the third
  // code scrolls to 2 * 316 = 632. All chips are built once here and then cut into the row that is
  // always shown and the one that unfolds.
  const chips = codes.map((code, index) => (
    <Code key={index} code={code} onPress={() => strip.current?.scrollToOffset(codes.indexOf(code) * (width + GAP))} />
  ));
  // Five codes leave 2 hidden; two codes give -1, which is why the uses below ask for more than 0
  // and not just for a value.
  const hidden = codes.length - SHOWN;
  return (
    <>
      {codes.length > 1 && (
        <View style={styles.row}>
          {chips.slice(0, SHOWN)}
          {hidden > 0 && isFolded && <More count={hidden} />}
          {hidden > 0 && <Fold isFolded={isFolded} onPress={() => setFolded(!isFolded)} />}
        </View>
      )}
      {hidden > 0 && !isFolded && <View style={styles.row}>{chips.slice(SHOWN)}</View>}
      <KWBRollView ref={strip} showsHorizontalScrollIndicator={false} contentContainerStyle={{ gap: GAP }}>
        {codes.map((code, index) => (
          <Ticket key={index} code={code} width={width} problem={problem} onCall={onCall} />
        ))}
      </KWBRollView>
    </>
  );
}

/**
 * A code stays on one line, and its chip may shrink, so a long one is cut short instead of
 * breaking the row.
 */
const Code = ({ code, onPress }: { code: string; onPress: () => void }) => (
  <KWBTouchableOpacity define="outline" accessibilityRole="button" hitSlop={6} style={styles.code} onPress={onPress}>
    <KWBText as="heading" numberOfLines={1}>
      {code}
    </KWBText>
  </KWBTouchableOpacity>
);

/**
 * Font scaling is off because the circle has a fixed size of 28.
 */
const More = ({ count }: { count: number }) => (
  <KWBView define="space" style={styles.more}>
    <KWBText define="text" allowFontScaling={false} style={appStyles.blockquote}>{`+${count}`}</KWBText>
  </KWBView>
);

/**
 * Text and arrow both follow from isFolded; the parent owns the state. The automatic left margin
 * pushes this to the end of the row.
 */
const Fold = ({ isFolded, onPress }: { isFolded: boolean; onPress: () => void }) => (
  <KWBTouchableOpacity accessibilityRole="button" hitSlop={10} style={styles.fold} onPress={onPress}>
    <KWBText define="active" style={appStyles.subtext}>
      {strings(isFolded ? 'action_view_more' : 'action_view_less')}
    </KWBText>
    <KWBIcon name={isFolded ? 'chevron-down-outline' : 'chevron-up-outline'} size={16} define="link" />
  </KWBTouchableOpacity>
);

interface TicketProps extends TicketsProps {
  code: string;
  width: number;
}

/**
 * Name and phone come from the incident, not from the ticket, so every ticket of the strip repeats
 * them and only the code differs. An empty phone drops the whole call link, and a missing name
 * drops the dot before it as well.
 */
function Ticket({ code, width, problem, onCall }: TicketProps) {
  const { link, grey0 } = useColors();
  const { customerName, customerPhone } = problem;
  return (
    <KWBView define="outline" style={[styles.ticket, { width }]}>
      <Dotted color={grey0}>
        <View style={[styles.part, styles.passenger]}>
          <KWBIcon name="person-outline" size={16} />
          {/* One text: a long name goes on below the code. */}
          <KWBText as="heading" style={styles.name}>
            <KWBText define="active" style={styles.medium}>
              {code}
            </KWBText>
            {customerName && ` • ${customerName}`}
          </KWBText>
        </View>
        {customerPhone !== '' && (
          <KWBTouchableOpacity
            accessibilityRole="link"
            accessibilityLabel={customerPhone}
            hitSlop={10}
            style={styles.part}
            onPress={() => onCall(customerPhone)}
          >
            <KWBIcon name="call-outline" size={16} color={link} />
            <KWBText define="active" style={styles.medium}>
              {customerPhone}
            </KWBText>
          </KWBTouchableOpacity>
        )}
      </Dotted>
    </KWBView>
  );
}

/**
 * The name may shrink so that it wraps inside the ticket, and the passenger row aligns to the top
 * so that the icon stays beside the first line.
 */
const styles = StyleSheet.create({
  row: { ...appStyles.row, flexWrap: 'wrap', gap: 6 },
  code: { ...appStyles.outline, flexShrink: 1, paddingVertical: 4, paddingHorizontal: 8 },
  more: { ...appStyles.round, width: 28, height: 28 },
  fold: { ...appStyles.row, gap: 4, marginLeft: 'auto' },
  ticket: { ...appStyles.outline, padding: 8 },
  medium: { ...appStyles.heading, fontFamily: fonts.medium },
  name: { flexShrink: 1 },
  part: { ...appStyles.row, flexShrink: 1, gap: 6 },
  passenger: { alignItems: 'flex-start' },
});
