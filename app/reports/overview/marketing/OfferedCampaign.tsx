/*
 * Draws one promotion as a card: banner, name and dates, and below them what the company can do. A
 * request decides the lower part: with one the card asks for a decision, without one it invites to
 * join and shows the deadline. Both parts derive the stage of registration from registrationOf, so
 * wording and buttons follow the same states.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DateUtil } from '@/core/dates';
import { isGranted } from '@/core/permissions';
import { Right } from '@/core/rights';
import { decisionEnd, type RegistrationRequest } from '@/domain/deals';
import { registrationOf, type DatedCampaign } from '@/domain/reports';
import { Bold, KWBButton, KWBIcon, KWBScaleImage, KWBText, KWBView } from '@/ui';
import { useFrame } from '@/ui/overlay';
import { appStyles, colors, fonts, readableOn, useColors } from '@/ui/theme';
import { Urgent } from '../Urgent';
import { openCampaign } from '../ways';
import { RegistrationCountdown } from './Countdown';

/** The list of a campaign with what the company is to decide on */
const TO_DECIDE = 2;
/**
 * The widest a card gets; narrower frames reduce it.
 */
const WIDTH = 280;
/** Beside a card: the edges of the page and of its section, and a glimpse of the next card. */
const BESIDE = 74;
/**
 * Shared by the banner and the space that replaces a missing one, so the text starts at the same
 * height on both.
 */
const BANNER = 130;

/**
 * Cuts each date to its first ten characters before converting, so '2024-03-05T23:59:30' becomes
 * '2024-03-05' and the time of day plays no part. A missing date is passed on as an empty string.
 * A single date comes out without a dash.
 */
const range = (...dates: (string | undefined)[]) =>
  dates.map((date = '') => DateUtil.convertLocal(date.slice(0, 10))).join(' - ');

interface ToDecideProps {
  campaign: DatedCampaign;
  request: RegistrationRequest;
}

/** One that asks for the company's decision. */
const ToDecide = observer(function ToDecide({ campaign, request }: ToDecideProps) {
  // Once registration is closed the card stays, but with an outlined button, the note that time
  // has run out, and no time left.
  const isOver = registrationOf(campaign).state === 'closed';
  // Without the right to join campaigns the button leads to the same list and merely offers to
  // look at the details.
  const mayDecide = !isOver && isGranted(Right.JOIN_CAMPAIGNS);
  return (
    <>
      <KWBButton
        type={isOver ? 'outline' : undefined}
        title={mayDecide ? 'Bắt đầu duyệt' : 'Xem chi tiết'}
        onPress={() => openCampaign(campaign.id, TO_DECIDE)}
      />
      <View style={styles.line}>
        <KWBText as="blockquote">{isOver ? 'Hết hạn duyệt' : 'Chờ NX duyệt'}</KWBText>
        {!isOver && <Urgent end={decisionEnd(request)} />}
      </View>
      <KWBText as="blockquote">
        {'Diễn ra '}
        <Bold>{range(campaign.start_booking_date, campaign.end_booking_date)}</Bold>
      </KWBText>
    </>
  );
});

/**
 * Says when to register, by stage: a running countdown on the last day, both dates before the
 * start, otherwise the last date. Days left are added only while registration is open, so a closed
 * one shows its date alone. Without a last date there is nothing to say.
 */
function Deadline({ campaign }: { campaign: DatedCampaign }) {
  const { danger } = useColors();
  const registration = registrationOf(campaign);
  const { start_registration_date: first, end_registration_date: last } = campaign;
  if (!last) return null;
  // Handled apart from 'open' because this state carries an end to count down to, where 'open'
  // carries a number of days.
  if (registration.state === 'lastDay') return <RegistrationCountdown endTime={registration.end} />;
  if (registration.state === 'early') {
    return (
      <KWBText as="blockquote">
        {'Đăng ký '}
        <Bold>{range(first, last)}</Bold>
      </KWBText>
    );
  }
  return (
    <View style={styles.line}>
      <KWBText as="blockquote">
        {'Hạn đăng ký '}
        <Bold>{range(last)}</Bold>
      </KWBText>
      {registration.state === 'open' && (
        <KWBText style={[appStyles.blockquote, { color: danger }]}>{`Còn ${registration.days} ngày`}</KWBText>
      )}
    </View>
  );
}

function ToJoin({ campaign }: { campaign: DatedCampaign }) {
  const { background } = useColors();
  // Before the start the promise of free registration gives way to a note that it has not begun;
  // the button to learn more stays in either case.
  const isEarly = registrationOf(campaign).state === 'early';
  return (
    <>
      <KWBButton title="TÌM HIỂU NGAY!" onPress={() => openCampaign(campaign.id)} />
      {isEarly ? (
        <KWBText as="blockquote">Chưa đến hạn đăng ký</KWBText>
      ) : (
        <View style={styles.free}>
          <KWBIcon name="sparkles" size={14} color={colors.grass} />
          <KWBText style={[appStyles.blockquote, styles.words, { color: readableOn(background, colors.bergamot) }]}>
            {' Đăng ký miễn phí, hủy không cần lý do'}
          </KWBText>
        </View>
      )}
      <Deadline campaign={campaign} />
    </>
  );
}

interface OfferedCampaignProps {
  campaign: DatedCampaign;
  /** What was put forward for the company, among those that wait for it. */
  request?: RegistrationRequest;
}

/** One of the maker's promotions, and what the company can do about it now. */
export function OfferedCampaign({ campaign, request }: OfferedCampaignProps) {
  // A missing banner and an empty address both lead to the placeholder.
  const picture = campaign.banner?.banner_campaign_vi;
  // A frame of 320 leaves 246, so the card is 246 wide and its banner 244. From 354 on the card
  // keeps its full 280.
  const width = Math.min(WIDTH, useFrame().width - BESIDE);
  return (
    <KWBView define="outline" style={[styles.card, { width }]}>
      {picture ? (
        <KWBScaleImage source={picture} width={width - 2} height={BANNER} />
      ) : (
        <KWBView define="space" style={styles.noPicture} />
      )}
      <View style={styles.content}>
        <KWBText as="heading" numberOfLines={2} style={styles.name}>
          {campaign.name}
        </KWBText>
        <KWBText as="blockquote">{`Diễn ra: ${range(campaign.start_date, campaign.end_date)}`}</KWBText>
        <View style={styles.rest}>
          {request ? <ToDecide campaign={campaign} request={request} /> : <ToJoin campaign={campaign} />}
        </View>
      </View>
    </KWBView>
  );
}

/**
 * The lower part takes the free height and sits at its end, so buttons and deadlines stay at the
 * bottom when a name is short. Clipping keeps the banner inside the outline of the card.
 */
const styles = StyleSheet.create({
  card: { ...appStyles.outline, overflow: 'hidden' },
  noPicture: { height: BANNER },
  content: { flex: 1, padding: 12, gap: 4 },
  name: { fontFamily: fonts.bold },
  rest: { flex: 1, justifyContent: 'flex-end', gap: 8, marginTop: 4 },
  line: { ...appStyles.row, flexWrap: 'wrap', justifyContent: 'space-between', gap: 4, minHeight: 24 },
  free: appStyles.row,
  words: { flexShrink: 1 },
});
