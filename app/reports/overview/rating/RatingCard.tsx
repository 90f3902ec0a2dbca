/*
 * Draws two cards about what passengers think of a company. One reads the profile and the number
 * of recent reviews together for a date; the other takes the profile alone from a shared hook.
 * Both hand the rating to a store once a profile is there, and both show the rating box above the
 * details. The box is drawn even without a profile, whereas stars and categories wait for one.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { DateUtil } from '@/core/dates';
import { apart, quiet, readReply } from '@/core/http';
import { KWBUser } from '@/core/services';
import { AppSession } from '@/core/session';
import { readProfile } from '@/data/reports';
import { MarketingStore } from '@/data/stores';
import { stars, type Profile } from '@/domain/reports';
import { KWBIcon, KWBText } from '@/ui';
import { Card, Kept, Tip, useFigures } from '@/ui/figures';
import { appStyles, colors, fonts } from '@/ui/theme';
import type { OfDay } from '../../dayPage';
import { openRanking } from '../ways';
import { Categories } from './Categories';
import { Meter } from './Meter';
import { RatingBox } from './RatingBox';
import { useProfile } from './useProfile';

const WEEK = 7;
/**
 * The count is the length of one page, for which ten reviews are asked, so a week with 25 of them
 * is told as 10.
 */
const PAGE = 10;

/** How many reviews the last week has brought, as far as the first page tells. */
async function countReviews(date: string) {
  const { companyId } = AppSession.userInfo;
  // The span starts at midnight of the day that lies a week before the date and ends with the last
  // millisecond of the date itself, so reviews of the shown day count too.
  const asked = {
    companyId,
    company: companyId,
    page: 1,
    per_page: PAGE,
    status: 2,
    platform_type: 'ota',
    created_at: { from: `${DateUtil.subtract(date, WEEK, 'days')} 00:00:00.000`, to: `${date} 23:59:59.999` },
  };
  // An answer without a list of items counts as 0 reviews, not as a failure.
  return readReply(await KWBUser.getReview(asked, quiet), ({ data }) =>
    Array.isArray(data?.items) ? data.items.length : 0,
  );
}

async function read(date: string) {
  // The two results come back in the order of the arguments, which the next line relies on.
  const reply = await apart(readProfile(), countReviews(date));
  // A missing count becomes 0, which hides the tip. A missing profile stays undefined, so that the
  // box can show the rating as unknown.
  const [profile, reviews = 0] = reply.data;
  return { ...reply, data: { profile, reviews } };
}

/** Campaigns ask for a rating. */
function useHandOver(profile: Profile | undefined) {
  // Runs again only when the profile is another object, not at each drawing. Without a profile the
  // store keeps the value that it had.
  useEffect(() => {
    if (profile) MarketingStore.setRvMainValue(profile.rating);
  }, [profile]);
}

/** How many reviews gave so many stars. */
function Stars({ counts }: Pick<Profile, 'counts'>) {
  // Counts of 6, 3, 1, 0 and 0 make 10, so the first meter is filled to 0.6. With a sum of 0 the
  // whole part is left out, which also keeps the division below from dividing by 0.
  const total = counts.reduce((sum, count) => sum + count, 0);
  if (total === 0) return null;
  return (
    <>
      <KWBText as="text" style={styles.heading}>
        Thống kê chi tiết
      </KWBText>
      <View style={styles.stars}>
        {stars.map((star, index) => (
          <View key={star} style={styles.star}>
            <KWBText as="heading" style={styles.number}>
              {star}
            </KWBText>
            <KWBIcon name="star" size={16} color={colors.orange} />
            <View style={styles.bar}>
              <Meter share={(counts[index] ?? 0) / total} color={colors.orange} />
            </View>
            <KWBText as="heading" style={styles.count}>
              {counts[index]}
            </KWBText>
          </View>
        ))}
      </View>
    </>
  );
}

/** What passengers think, and what they have written lately. */
export function RatingCard({ date }: OfDay) {
  const { isLoading, data } = useFigures(date, () => read(date));
  // The profile can be missing while the count is there; the tip then still shows, above a box
  // with the unknown sign.
  const profile = data?.profile;
  useHandOver(profile);
  return (
    <Card title="Điểm đánh giá" action={{ title: 'Chi tiết', onPress: () => openRanking(0) }}>
      {data && data.reviews > 0 && (
        <Kept isLoading={isLoading}>
          <Tip link={{ title: 'Phản hồi ngay', onPress: () => openRanking(1) }}>
            {`Có ${data.reviews} đánh giá mới từ hành khách trong 7 ngày qua.\n`}
          </Tip>
        </Kept>
      )}
      <RatingBox isLoading={isLoading} rating={profile?.rating} />
      <Kept isLoading={isLoading} lines={3}>
        {profile && (
          <>
            <Stars counts={profile.counts} />
            <Categories categories={profile.categories} />
          </>
        )}
      </Kept>
    </Card>
  );
}

/** The same for whoever looks at reviews anyway. */
export function KeyFigures() {
  // Needs neither a date nor a count of reviews, and so has no tip. The rating is handed over here
  // as well, since this card can be shown without the other.
  const { isLoading, profile } = useProfile();
  useHandOver(profile);
  return (
    <Card title="Các chỉ số quan trọng">
      <RatingBox isLoading={isLoading} rating={profile?.rating} />
      <Kept isLoading={isLoading} lines={3}>
        {profile && <Categories categories={profile.categories} />}
      </Kept>
    </Card>
  );
}

/**
 * The star number has a fixed width and the count a least one, so the bars between them line up
 * from row to row as long as the counts are short.
 */
const styles = StyleSheet.create({
  heading: { fontFamily: fonts.medium },
  stars: { gap: 6 },
  star: { ...appStyles.row, gap: 6 },
  number: { width: 12, textAlign: 'center' },
  bar: { flex: 1 },
  count: { minWidth: 36, textAlign: 'right', fontFamily: fonts.bold },
});
