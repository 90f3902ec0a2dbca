/*
 * Lays out in a sheet the sum behind one score: how many incidents there are of each severity,
 * their weights, the points these make, and the points over the bookings. Counts, weights and
 * points are worked out here from `details`, whereas the percentage and its movement come ready
 * with the metric and are only formatted. The button at the end hides the sheet and passes the
 * opening of the list along as a callback, with the metric's id as the type.
 */
import { Fragment, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { UNKNOWN } from '@/core/numbers';
import { levelOf, severities, totalLevelIterateeFunc, type Incident } from '@/domain/quality';
import { percentText } from '@/reports';
import { Bold, KWBButton, KWBText, KWBView, type SheetState } from '@/ui';
import { Change } from '@/ui/charts/Change';
import { Sheet } from '@/ui/sheets';
import { useFrame } from '@/ui/overlay';
import { appStyles, fonts, metrics, useColors } from '@/ui/theme';
import { CloseLink } from './CloseLink';
import type { Movement } from './movement';

/** What the score of one type of incident is made of. */
export interface Metric {
  /**
   * Doubles as the type of incident that `onOpenProblem` receives.
   */
  id: string;
  title: string;
  description: string;
  /** The score */
  percent: number;
  /**
   * Where it is undefined, the comparison with the period before reads `UNKNOWN`.
   */
  movement: Movement | undefined;
  /**
   * Printed as the divisor of the formula. Nothing here divides by it, so a zero is shown as it
   * stands.
   */
  totalBooking: number;
  details: readonly Incident[];
}

interface MetricDetailSheetProps {
  sheet: SheetState;
  /**
   * While it is undefined the sheet has neither title nor content.
   */
  metric: Metric | undefined;
  onOpenProblem: (type: string) => void;
}

/**
 * Share of the frame's height that the sheet may fill: 680 of 800. Longer content scrolls inside
 * it.
 */
const LARGEST_SHARE = 0.85;

/**
 * `reverse` works in place, so it gets a copy; otherwise the domain's own list would change its
 * order for everyone who imports it.
 */
const fromMild = [...severities].reverse();
/**
 * The function takes an object with a level, as it would an incident, hence the wrapping.
 */
const weightOf = (level: number) => totalLevelIterateeFunc({ level });

/**
 * The label keeps its natural width and shrinks to 72 at the least. The value starts from no width
 * and grows into what is left, so a long formula wraps within its own column.
 */
const Row = ({ label, children }: { label: ReactNode; children: ReactNode }) => (
  <View style={styles.row}>
    <KWBText as="heading" style={styles.label}>
      {label}
    </KWBText>
    <View style={styles.value}>{children}</View>
  </View>
);

function Details({ metric }: { metric: Metric }) {
  const { link } = useColors();
  // `percent` is printed as the result of the formula without being worked out again: 5 points on
  // 200 bookings read rightly if 2.5 comes in. A movement upwards is passed on as not good,
  // because the score counts penalties.
  const { details, totalBooking, percent, movement } = metric;
  // The total does not come from the terms printed before it, so `levelOf` and `weightOf` have to
  // agree. Were the weights 1 and 3, two mild incidents and one severe would read (2 x 1) + (1 x
  // 3) = 5.
  const points = levelOf(details);
  // A severity without incidents gives 0 and keeps both its row and its term in the formula.
  const countOf = (wanted: number) => details.filter(({ level }) => level === wanted).length;
  const weight = (level: number) => <KWBText define="active">{weightOf(level)}</KWBText>;
  return (
    <View style={[styles.box, { borderColor: link }]}>
      <Row label="Tổng số sự cố">
        <Bold as="heading">{details.length}</Bold>
      </Row>
      {fromMild.map((level) => (
        <Row
          key={level}
          label={
            <>
              <KWBText define="subtext">╎ </KWBText>
              {`Mức độ nghiêm trọng ${level} `}
              <KWBText define="active">{`(x hệ số ${weightOf(level)})`}</KWBText>
            </>
          }
        >
          <Bold as="heading">{countOf(level)}</Bold>
        </Row>
      ))}
      <Row label="Điểm phạt">
        <KWBText define="text" style={styles.formula}>
          {fromMild.map((level, index) => (
            <Fragment key={level}>
              {`${index > 0 ? '+ ' : ''}(${countOf(level)}\u00A0x\u00A0`}
              {weight(level)}
              {') '}
            </Fragment>
          ))}
          {'= '}
          <Bold>{points}</Bold>
        </KWBText>
      </Row>
      <Row label="Tổng số vé mua">
        <Bold as="heading">{totalBooking}</Bold>
      </Row>
      <KWBView define="separator" style={appStyles.separator} />
      <Row label="Điểm sự cố">
        <KWBText define="text" style={styles.formula}>
          {`(${points}/${totalBooking}) * 100% = `}
          <KWBText style={styles.score}>{percentText(percent)}</KWBText>
        </KWBText>
        <KWBText as="blockquote" style={styles.end}>
          {'So với kỳ trước '}
          {movement ? <Change {...movement} isGood={!movement.isUp} isLed /> : UNKNOWN}
        </KWBText>
      </Row>
    </View>
  );
}

/** Tells how the score of one type of incident comes about, and leads to its incidents. */
export function MetricDetailSheet({ sheet, metric, onOpenProblem }: MetricDetailSheetProps) {
  const { height } = useFrame();
  return (
    <Sheet
      sheet={sheet}
      title={metric?.title}
      hasCloseButton={false}
      headerRight={<CloseLink onPress={() => sheet.hide()} />}
      style={{ maxHeight: LARGEST_SHARE * height }}
    >
      {metric && (
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.body}>
          <KWBView define="search" style={styles.description}>
            <KWBText as="heading">{metric.description}</KWBText>
          </KWBView>
          <Details metric={metric} />
          <KWBButton
            type="outline"
            title="Xem danh sách sự cố"
            onPress={() => sheet.hide(() => onOpenProblem(metric.id))}
          />
        </ScrollView>
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  body: { padding: 15, paddingTop: 5, gap: 15 },
  description: { padding: 12, borderRadius: 8 },
  box: { borderWidth: 1, borderRadius: 8, padding: 12, gap: 10 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  label: { flexShrink: 1, minWidth: 72 },
  value: { flexGrow: 1, flexShrink: 1, flexBasis: 0, alignItems: 'flex-end' },
  formula: { ...appStyles.blockquote, textAlign: 'right' },
  score: { fontFamily: fonts.bold, fontSize: metrics.mediumText },
  end: { textAlign: 'right' },
});
