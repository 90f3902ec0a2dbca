/*
 * Renders the card that sums up the current half month. While the standing loads or reloads,
 * placeholder lines fill it; afterwards Verdict either colours a panel by the score or falls back
 * to Unknown, which offers another try. The two actions below stay mounted in both cases. Nothing
 * is kept in state here, so each render follows from the standing passed in, and retry and support
 * are left to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { toPercent } from '@/core/numbers';
import type { Standing } from '@/data/quality';
import { dotted, getNextPeriod } from '@/domain/dates';
import { scoreColors } from '@/reports';
import { failureText, KWBIcon, KWBShadow, KWBText, KWBTouchableOpacity } from '@/ui';
import { Lines } from '@/ui/figures';
import type { Loaded } from '@/ui/load';
import { appStyles, colors, fonts, LOCKED, metrics, readableOn, useColors } from '@/ui/theme';
import { openLearnMore } from './learnMore';
import { verdictOf } from './verdicts';

/**
 * onSupport serves both the button at the foot and the link inside the verdict; onRetry is only
 * reached when the score could not be read.
 */
interface SummaryCardProps {
  standing: Loaded<Standing>;
  onSupport: () => void;
  onRetry: () => void;
}

/** What today's half month says about the company, and whom to ask. */
export function SummaryCard({ standing, onSupport, onRetry }: SummaryCardProps) {
  const { background } = useColors();
  // A reload counts as loading too, so an old verdict gives way to the placeholder. Only when this
  // is false does standing.data reach Verdict, which requires a whole Standing.
  const isLoading = standing.state !== 'ready' || standing.isReloading;
  // Without data the optional chain gives undefined, so the support button starts locked and opens
  // once a contact is known.
  const hasContact = standing.data?.contact !== undefined;
  return (
    <KWBShadow style={[styles.card, { backgroundColor: background }]}>
      {isLoading ? <Lines count={6} /> : <Verdict standing={standing.data} onSupport={onSupport} onRetry={onRetry} />}
      <View style={styles.actions}>
        <Action icon="help-circle-outline" title="Cách thức vận hành" onPress={openLearnMore} />
        <Action icon="headset-outline" title="Liên hệ hỗ trợ" disabled={!hasContact} onPress={onSupport} />
      </View>
    </KWBShadow>
  );
}

/**
 * The same callbacks as the card, but the standing is already unwrapped from its loading state.
 */
interface VerdictProps extends Omit<SummaryCardProps, 'standing'> {
  standing: Standing;
}

function Verdict({ standing, onSupport, onRetry }: VerdictProps) {
  // The standing can be ready while the score in it has failed: current carries its own outcome.
  const { today, current } = standing;
  // This exit has to come before current.data is read, since a failed result is turned into text
  // instead of a score.
  if (!current.ok) return <Unknown text={failureText(current)} onRetry={onRetry} />;

  // verdictOf works in per cent, hence the conversion first. When a penalty is due, text and
  // coming are the same sentence, so it stands both in the head and in the box below; otherwise
  // coming is undefined and the box is left out.
  const { band, icon, heading, text, coming } = verdictOf(toPercent(current.data.total_penalty_score));
  const ground = scoreColors[band].line;
  // One object serves two uses: spread as the icon's color prop, and placed last in the style
  // lists so that it overrides the colour of styles.heading.
  const ink = { color: readableOn(ground, colors.white, true) };
  // Counted from the standing's own today, not from the device clock. The penalty dates and the
  // deadline in the link both come from it.
  const next = getNextPeriod(today);
  return (
    <View testID="verdict" style={[styles.verdict, { backgroundColor: ground }]}>
      <View style={styles.head}>
        <KWBIcon name={icon} size={40} {...ink} style={band !== 'good' && styles.mirrored} />
        <View style={styles.texts}>
          <KWBText style={[styles.heading, ink]}>{heading}</KWBText>
          <KWBText style={[appStyles.heading, ink]}>{text}</KWBText>
        </View>
      </View>
      {coming && (
        <View style={styles.coming}>
          <KWBText style={styles.bold}>Mức phạt sắp diễn ra</KWBText>
          <KWBText style={appStyles.heading}>{coming}</KWBText>
          <KWBText style={appStyles.heading}>
            {`Bắt đầu áp dụng từ ${dotted(next.fromDate)} - ${dotted(next.toDate)}`}
          </KWBText>
          <KWBText accessibilityRole="link" style={styles.link} onPress={onSupport}>
            {`Liên hệ sale phụ trách để khắc phục trước ngày ${dotted(next.fromDate)}`}
          </KWBText>
        </View>
      )}
    </View>
  );
}

/** No score is no good news. */
const Unknown = ({ text, onRetry }: { text: string; onRetry: () => void }) => (
  <View testID="verdict" style={[styles.verdict, { backgroundColor: colors.lightGray }]}>
    <KWBText style={styles.heading}>–</KWBText>
    <KWBText style={appStyles.heading}>{text}</KWBText>
    <KWBTouchableOpacity accessibilityRole="button" hitSlop={10} onPress={onRetry}>
      <KWBText style={styles.link}>Thử lại</KWBText>
    </KWBTouchableOpacity>
  </View>
);

interface ActionProps {
  icon: string;
  title: string;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * disabled stops the touch, while the lowered opacity merely shows it; the two belong together.
 */
const Action = ({ icon, title, disabled = false, onPress }: ActionProps) => (
  <KWBTouchableOpacity
    accessibilityRole="button"
    disabled={disabled}
    style={[styles.action, disabled && styles.locked]}
    onPress={onPress}
  >
    <KWBIcon name={icon} size={20} define="link" />
    <KWBText define="active" style={styles.actionTitle}>
      {title}
    </KWBText>
  </KWBTouchableOpacity>
);

/**
 * Verdict and Unknown share the verdict frame, so a failed score keeps the same shape. The scaleX
 * of -1 flips the icon left to right for each band but good. Both actions grow and shrink to share
 * one row.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 15, marginBottom: 15, padding: 12, gap: 8 },
  verdict: { borderRadius: 8, padding: 12, gap: 10 },
  head: { ...appStyles.row, gap: 12 },
  mirrored: { transform: [{ scaleX: -1 }] },
  texts: { flex: 1, gap: 2 },
  heading: { fontFamily: fonts.bold, fontSize: metrics.xLargeText, color: colors.primaryTextColor },
  coming: { backgroundColor: colors.redHint, borderRadius: 6, padding: 10, gap: 4 },
  bold: { ...appStyles.heading, fontFamily: fonts.bold },
  link: { ...appStyles.heading, color: colors.primaryColor },
  actions: { flexDirection: 'row', gap: 10 },
  action: { ...appStyles.row, flexGrow: 1, flexShrink: 1, minHeight: 44, gap: 6, justifyContent: 'center' },
  // On a small phone both titles just fit.
  actionTitle: { ...(metrics.isNarrow ? appStyles.blockquote : appStyles.subtext), flexShrink: 1 },
  locked: { opacity: LOCKED },
});
