/*
 * Draws one incident as a card: a head with severity, path and key, a line for the trip, a line
 * for what happened, and the tickets at the end. The card holds no state itself. What a
 * passenger's tickets have unfolded lives in `Tickets`, and a number to call travels from there up
 * through `onCall`.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DateUtil } from '@/core/dates';
import { strings } from '@/core/texts';
import type { Incident } from '@/domain/quality';
import { CardSkeleton, KWBIcon, KWBImage, KWBShadow, KWBText, KWBView } from '@/ui';
import { appStyles, fonts, useColors } from '@/ui/theme';
import { severityPicture } from './pictures';
import { Tickets } from './Tickets';

interface ProblemItemProps {
  problem: Incident;
  /**
   * Should keep its identity between renders: `memo` compares props by reference, so a function
   * made inline would redraw the card each time its parent renders.
   */
  onCall: (phone: string) => void;
}

/**
 * The children end up inside a text, so strings and nested texts can be mixed. That text fills the
 * width beside the icon and wraps there.
 */
const Line = ({ icon, children }: { icon: string; children: ReactNode }) => (
  <View style={styles.line}>
    <KWBIcon name={icon} size={18} />
    <KWBText as="heading" style={styles.text}>
      {children}
    </KWBText>
  </View>
);

/** An incident: how severe it was, on which trip, what happened, and whom it concerned. */
export const ProblemItem = memo(function ProblemItem({ problem, onCall }: ProblemItemProps) {
  // `key` is a field of the incident here, not React's own, which a component cannot read. Time
  // and date are joined by a no-break space further down, so a wrapping line keeps them together.
  const { key, level, path, routeName, date, time, mass } = problem;
  const { background } = useColors();
  return (
    <KWBShadow testID={`problem-${key}`} style={[styles.card, { backgroundColor: background }]}>
      <View style={styles.head}>
        <KWBImage source={severityPicture(level)} style={styles.severity} />
        <KWBText as="heading" style={[styles.text, styles.path]}>
          {path}
        </KWBText>
        <KWBText as="subtext" style={styles.key}>
          {key}
        </KWBText>
      </View>
      <KWBView define="separator" style={appStyles.separator} />
      <Line icon="bus-outline">{`${routeName} • ${time}\u00A0${DateUtil.convertLocal(date)}`}</Line>
      <Line icon="document-text-outline">
        <KWBText define="subtext">{`${strings('text_content')}: `}</KWBText>
        {mass}
      </Line>
      {/* Lists draw other incidents on the same card: what was unfolded or rolled stays with its own. */}
      <Tickets key={key} problem={problem} onCall={onCall} />
    </KWBShadow>
  );
});

/** Holds the place of an incident that is being read. */
export const ProblemSkeleton = () => <CardSkeleton widths={['70%', '90%', '80%', '95%', '40%', '60%']} />;

const styles = StyleSheet.create({
  card: { marginHorizontal: 15, marginTop: 15, padding: 12, gap: 10 },
  head: { ...appStyles.row, gap: 8 },
  severity: { width: 22, height: 22 },
  path: { fontFamily: fonts.bold },
  key: { flexShrink: 0, maxWidth: '40%' },
  line: { flexDirection: 'row', gap: 8 },
  text: { flex: 1 },
});
