/*
 * Draws the head of a campaign: banner and benefits link at the left, name, periods and number of
 * sellers at the right, and a strip of deal counts below. The upper part scrolls within a limited
 * height, while the strip stands outside the scroll view and so stays in sight. Everything comes
 * in through props and nothing is kept here. The parent decides by the handlers it passes which
 * links appear, and the counts may follow later than the campaign itself.
 */
import { StyleSheet, View } from 'react-native';
import { webAddress } from '@/core/http';
import { UNKNOWN } from '@/core/numbers';
import type { Campaign, CampaignSummary } from '@/domain/deals';
import { Bold, KWBIcon, KWBImage, KWBScaleImage, KWBScrollView, KWBText, KWBView } from '@/ui';
import { useFrame } from '@/ui/overlay';
import { appStyles, fonts, metrics, useColors } from '@/ui/theme';
import { hasDocuments } from '../documents/sections';
import { More, RegistrationWindow, Window } from '../parts';

interface CampaignCardProps {
  info: Campaign;
  /** Nothing as long as the deals are not known. */
  summary?: CampaignSummary;
  onOpenBenefit?: () => void;
  /** Given where the company is known to meet the conditions. */
  onOpenCondition?: () => void;
}

/**
 * The number itself is not enough: with 10 sellers the line stays away, with 11 it appears.
 */
const MANY = 10;
/**
 * Width of the picture and of the whole left column, so the two have to stay equal. The least
 * height of the banner follows from it too: 90 wide gives 30.
 */
const BANNER = metrics.isNarrow ? 90 : 110;
/** So much of the screen it may take: what stands below has to be reached also when the name is long. */
const MOST = 0.4;

/** What a campaign is about, and how far the company takes part. */
export function CampaignCard({ info, summary, onOpenBenefit, onOpenCondition }: CampaignCardProps) {
  const { danger } = useColors();
  const banner = webAddress(info.banner?.banner_campaign_vi ?? '');
  // The link needs both a handler and at least one text to open. If it is missing and there is no
  // banner either, the left column is dropped and the name gets the full width.
  const isExplained = onOpenBenefit && hasDocuments(info);
  // A campaign that carries no count is treated as having no sellers, which keeps the line below
  // hidden.
  const { sellerCount = 0 } = info;
  // In a frame 800 high the upper part gets at most 320 and scrolls beyond that. It is a limit and
  // not a fixed height: with flexGrow at 0 a short card takes only what it needs.
  const maxHeight = useFrame().height * MOST;
  return (
    <KWBView define="divider" style={appStyles.divider}>
      <KWBScrollView autoFocus={false} style={[styles.frame, { maxHeight }]} contentContainerStyle={styles.card}>
        {(banner || isExplained) && (
          <View style={styles.left}>
            {banner && <KWBScaleImage source={{ uri: banner }} width={BANNER} containerStyle={styles.banner} />}
            {isExplained && <More title="Quyền lợi" onPress={onOpenBenefit} />}
          </View>
        )}
        <View style={styles.right}>
          <View style={styles.name}>
            <KWBText as="title" style={styles.words}>
              {info.name}
            </KWBText>
            {onOpenCondition && (
              <KWBImage
                source="ic_preliminary"
                accessibilityLabel="Đủ điều kiện tham gia"
                style={styles.badge}
                onPress={onOpenCondition}
              />
            )}
          </View>
          <RegistrationWindow label="Đăng ký" info={info} />
          <Window
            label="Diễn ra"
            from={{ time: info.start_booking_time || '00:00', date: info.start_booking_date }}
            to={{ time: info.end_booking_time || '23:59', date: info.end_booking_date }}
          />
          {sellerCount > MANY && (
            <View style={styles.sellers}>
              <KWBIcon name="flame" size={16} color={danger} />
              <KWBText as="blockquote" define="error" style={styles.bold}>
                {`Đã có ${sellerCount} nhà xe tham gia`}
              </KWBText>
            </View>
          )}
        </View>
      </KWBScrollView>
      <Summary summary={summary} />
    </KWBView>
  );
}

/**
 * Shows its labels from the start, so the strip keeps its place while the deals are still being
 * read.
 */
function Summary({ summary }: Pick<CampaignCardProps, 'summary'>) {
  // Without a summary each value here is undefined, and the default in the destructuring below
  // turns that into UNKNOWN. A real 0 is not undefined and is shown as 0.
  const counts = [
    ['Deal bắt buộc', summary && `${summary.signedMustRegistrationDeals}/${summary.mustRegistrationDeals.length}`],
    ['Đã tham gia', summary && `${summary.approvedDeals}/${summary.campDeals}`],
    ['Đang diễn ra', summary?.totalInProgressDeals],
  ];
  return (
    <KWBView define="tag" style={styles.summary}>
      {counts.map(([label, count = UNKNOWN]) => (
        <KWBText key={label} allowFontScaling={false} as="blockquote" define="text">
          {`${label} `}
          <Bold>{count}</Bold>
        </KWBText>
      ))}
    </KWBView>
  );
}

const styles = StyleSheet.create({
  frame: { flexGrow: 0 },
  card: { flexDirection: 'row', padding: 15, gap: 12 },
  left: { width: BANNER, gap: 8 },
  // What stands below it stays in its place while the picture comes.
  banner: { minHeight: BANNER / 3 },
  right: { flex: 1, gap: 4 },
  name: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  words: { flex: 1 },
  badge: { width: 28, height: 28 },
  sellers: { ...appStyles.row, gap: 4 },
  bold: { fontFamily: fonts.bold },
  summary: {
    ...appStyles.wrap,
    justifyContent: 'space-between',
    columnGap: 6,
    paddingVertical: 8,
    paddingHorizontal: metrics.isNarrow ? 8 : 15,
  },
});
