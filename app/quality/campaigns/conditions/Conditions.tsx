/*
 * Draws the verdict on a company and below it a box of conditions, each with a mark for met or not
 * met. The verdicts come ready-made in `eligibility`, the limits beside them from `condition`, and
 * nothing here compares the two.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { amountOrShare, type Eligibility, type SellerCondition } from '@/domain/deals';
import { KWBIcon, KWBImage, KWBText } from '@/ui';
import { appStyles, colors, fonts, useColors, useScheme } from '@/ui/theme';

export interface ConditionsProps {
  /** What the campaign asks for. */
  condition?: SellerCondition;
  /**
   * Judged beforehand: `isEligible` picks the headline and its picture, `isRvMainValue` the mark
   * of the rating line and `isTotalPenaltyScore` that of the penalty line.
   */
  eligibility: Eligibility;
}

/**
 * The icon's label tells the result to a screen reader, which gets nothing from colour and shape.
 */
function Condition({ isMet, children }: { isMet: boolean; children: ReactNode }) {
  return (
    <View style={styles.condition}>
      <KWBIcon
        type="material-community"
        name={isMet ? 'check-circle' : 'close-circle'}
        color={isMet ? colors.green : colors.errorTextDarkColor}
        accessibilityLabel={isMet ? 'Đạt' : 'Chưa đạt'}
      />
      <View style={styles.words}>{children}</View>
    </View>
  );
}

/** Whether a company may join a campaign, and which of its conditions it meets. */
export function Conditions({ condition, eligibility }: ConditionsProps) {
  // Without a `condition` the limits are undefined: the rating line then ends after "≥ " and the
  // penalty line reads "≤ %", where a limit of 10 would give "≤ 10%". The marks show all the same.
  const { min_company_rating, min_commission, max_penalty_score } = condition ?? {};
  const { isRvMainValue, isTotalPenaltyScore, isEligible } = eligibility;
  const { hint, grey1 } = useColors();
  // The dark scheme takes the box colour from the current theme; the light one has a fixed green.
  const ground = useScheme() === 'dark' ? hint : colors.greenHint;
  return (
    <>
      <View style={styles.verdict}>
        {isEligible ? (
          <KWBImage source="ic_preliminary" style={styles.sign} />
        ) : (
          <KWBIcon type="feather" name="frown" size={56} color={grey1} />
        )}
        <KWBText as="title" style={styles.title}>
          {isEligible ? 'Nhà xe của bạn đủ điều kiện tham gia' : 'RẤT TIẾC! NHÀ XE CỦA BẠN CHƯA ĐỦ ĐIỀU KIỆN THAM GIA'}
        </KWBText>
      </View>
      <View style={[styles.box, { backgroundColor: ground }]}>
        <KWBText as="text" style={styles.bold}>
          Điều kiện tham gia
        </KWBText>
        <Condition isMet={isRvMainValue}>
          <KWBText as="heading">Điểm đánh giá trung bình</KWBText>
          <KWBText as="heading" style={styles.bold}>{`≥ ${min_company_rating ?? ''}`}</KWBText>
        </Condition>
        <Condition isMet>
          <KWBText as="heading">Chiết khấu cho Tolvan</KWBText>
          <KWBText as="heading" style={styles.bold}>{`≥ ${amountOrShare(min_commission)}`}</KWBText>
        </Condition>
        <Condition isMet={isTotalPenaltyScore}>
          <KWBText as="heading">
            {'Điểm sự cố '}
            <KWBText style={styles.bold}>{`≤ ${max_penalty_score ?? ''}%`}</KWBText>
          </KWBText>
        </Condition>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  verdict: { alignItems: 'center', gap: 12 },
  sign: { width: 64, height: 64 },
  title: { textAlign: 'center' },
  box: { borderRadius: 8, padding: 15, gap: 12 },
  bold: { fontFamily: fonts.medium },
  condition: { ...appStyles.row, gap: 12 },
  words: { flex: 1 },
});
