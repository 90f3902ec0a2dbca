/*
 * Draws the card of one deal: its name with an action link, then picture, type, title, order
 * condition and validity. Depending on `type` and `expanded`, the registration window and the
 * state of the registration follow below. The card loads nothing itself and works from what its
 * parent passes. Badges for a subsidised or a mandatory deal sit over the upper edge.
 */
import { memo } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { calendarNames, DateUtil } from '@/core/dates';
import {
  dayText,
  DEAL_TYPE,
  DEAL_TYPE_STYLE,
  getTitle,
  isMandatory,
  orderCondition,
  type Campaign,
  type DealListType,
  type DealRegistration,
  type DealTemplate,
} from '@/domain/deals';
import { Bold, CardSkeleton, KWBShadow, KWBText, KWBView } from '@/ui';
import { appStyles, colors, fonts, metrics } from '@/ui/theme';
import { More, RegistrationWindow } from '../parts';
import { DealPicture } from './DealPicture';
import { DealRegistrationRow } from './DealRegistrationRow';

interface DealItemProps {
  deal: DealTemplate;
  /** The campaign that the deal belongs to */
  info: Campaign;
  /** Where the company stands towards the deal */
  type: DealListType;
  /**
   * Matters only for a registered deal with `expanded` set, where `DealRegistrationRow` works out
   * the state from it.
   */
  registrationDeals?: readonly DealRegistration[];
  /** Shows also what became of the registration. */
  expanded?: boolean;
  action: string;
  /**
   * Gets the deal back, so that one stable function can serve a whole list; a new function on
   * every render would make `memo` redraw the card each time.
   */
  onPress: (deal: DealTemplate) => void;
}

/** One deal of a campaign. */
export const DealItem = memo(function DealItem(props: DealItemProps) {
  const { deal, info, type, registrationDeals = [], expanded = false, action, onPress } = props;
  // The bus operator's share in percent. A missing share counts as 100 and shows no badge; 70
  // shows the one for the subsidy, and so does 0, which `??` keeps.
  const ratio = deal.template_info?.sponsor_info?.bus_operator_ratio ?? 100;
  return (
    <KWBShadow style={styles.card}>
      <KWBView define="outline" style={[appStyles.outline, styles.frame]}>
        <View style={styles.head}>
          <KWBText as="text" style={styles.name}>
            {deal.name}
          </KWBText>
          <More title={action} onPress={() => onPress(deal)} />
        </View>
        <KWBView define="divider" style={styles.coupon}>
          <DealPicture deal={deal} />
          <View style={styles.lines}>
            <KWBText as="blockquote" define="highlight" style={styles.bold}>
              {DEAL_TYPE_STYLE[deal.deal_type ?? 0]?.name}
            </KWBText>
            <Bold as="heading">{getTitle(deal)}</Bold>
            <KWBText as="blockquote" define="text">
              {orderCondition(deal)}
            </KWBText>
            <Validity deal={deal} />
          </View>
        </KWBView>
        {type !== 'registered' && <RegistrationWindow label="Hạn đăng ký" info={info} />}
        {expanded && <DealRegistrationRow deal={deal} type={type} registrationDeals={registrationDeals} />}
      </KWBView>
      {ratio < 100 && <Corner text="Tolvan trợ giá" color={colors.primaryTextColor} style={styles.helped} />}
      {isMandatory(deal) && <Corner text="DEAL BẮT BUỘC" color={colors.white} style={styles.mandatory} />}
    </KWBShadow>
  );
});

/** Holds the place of a deal that is being read. */
export const DealSkeleton = () => <CardSkeleton widths={['70%', '95%', '60%', '80%', '50%', '35%']} />;

/** Until when a deal holds; some end with their coupons. */
function Validity({ deal }: Pick<DealItemProps, 'deal'>) {
  const { deal_type, end_booking_time, end_booking_date: date = '' } = deal;
  // For these two types a note on the limited quantity replaces the date, even where the deal has
  // one.
  if (deal_type === DEAL_TYPE.LAST_MINUTE || deal_type === DEAL_TYPE.EARLY_BIRD) {
    return (
      <KWBText as="blockquote">
        <KWBText style={styles.medium}>*</KWBText>Số lượng có hạn
      </KWBText>
    );
  }
  const day = dayText(date);
  // The weekday is looked up only when `dayText` could read the date. Below, `slice(0, 5)` keeps
  // day and month, so "10/03/2026" becomes "10/03", and a missing or empty end time reads as
  // 23:59.
  const weekday = day && calendarNames.shortDays[DateUtil.day(date)];
  return (
    <KWBText as="blockquote">
      {'HSD: '}
      <KWBText style={styles.medium}>{`${end_booking_time || '23:59'} • ${weekday}, ${day.slice(0, 5)}`}</KWBText>
    </KWBText>
  );
}

/**
 * Font scaling is off because the badge hangs at a fixed offset; a grown text would reach down
 * over the card's first line.
 */
const Corner = ({ text, color, style }: { text: string; color: string; style: ViewStyle }) => (
  <View style={[styles.corner, style]}>
    <KWBText allowFontScaling={false} style={[styles.cornerText, { color }]}>
      {text}
    </KWBText>
  </View>
);

/**
 * The card's top margin of 18 leaves room for the corners, which rise 9 above its edge.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 15, marginTop: 18 },
  frame: { padding: 12, gap: 10, borderRadius: 8 },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  // A word that no line can hold breaks; the link stays in its place.
  name: { flex: 1, fontFamily: fonts.bold },
  coupon: { flexDirection: 'row', gap: 10, padding: 8, borderWidth: 1, borderRadius: 8 },
  lines: { flex: 1, gap: 3, justifyContent: 'center' },
  bold: { fontFamily: fonts.bold },
  medium: { fontFamily: fonts.medium },
  corner: { position: 'absolute', top: -9, paddingHorizontal: 8, paddingVertical: 2, borderRadius: 4 },
  cornerText: { fontSize: metrics.tinyText, fontFamily: fonts.bold },
  helped: { left: 10, backgroundColor: colors.tertiaryColor },
  mandatory: { right: 10, backgroundColor: colors.errorTextColor },
});
