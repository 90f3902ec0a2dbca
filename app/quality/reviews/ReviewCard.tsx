/*
 * Draws one review as a card, plus a skeleton for one that is still loading. The frame and the
 * content are kept apart: the frame watches the draft and colours its border, while the memoised
 * content gets just the review and the actions, so opening or closing an answer does not redraw
 * texts and pictures. The trip line watches the member and vehicle stores by itself for the same
 * reason. The card changes no data; its presses go to the actions that the list hands in, except
 * the booking code, which it copies itself.
 */
import { observer } from 'mobx-react-lite';
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DateUtil } from '@/core/dates';
import { copyText } from '@/core/system';
import { strings } from '@/core/texts';
import { MemberStore, VehicleStore } from '@/data/stores';
import { criteria, type Review, type ReviewReply } from '@/domain/quality';
import {
  Bold,
  CardSkeleton,
  KWBAvatar,
  KWBIcon,
  KWBImage,
  KWBRating,
  KWBShadow,
  KWBText,
  KWBTextMore,
  KWBTouchableOpacity,
  KWBView,
} from '@/ui';
import { appStyles, fonts, useColors } from '@/ui/theme';
import { getRandomColor, getShortName } from './avatar';
import type { Draft } from './draft';
import { CriterionMark } from './CriterionMark';
import { ReplyItem } from './ReplyItem';

/** What the list does for a card. */
export interface ReviewActions {
  /**
   * Gets the whole review, because the scores are shown outside the card.
   */
  onScores: (review: Review) => void;
  /**
   * The index counts from 0 in the review's own images.
   */
  onPicture: (review: Review, index: number) => void;
  /**
   * Without a reply a new answer is begun; with one, that reply is changed.
   */
  onReply: (review: Review, reply?: ReviewReply) => void;
  onDelete: (review: Review, reply: ReviewReply) => void;
}

/**
 * The parts of the card share this shape, so the review is passed on whole and each part takes out
 * what it needs.
 */
interface ReviewProps {
  review: Review;
}

/**
 * The comment is handed over uncut, and KWBTextMore gets this as its limit.
 */
const LONGEST = 128;

/**
 * A review without an avatar shows letters made from the name. Their ground is computed from the
 * name as well, so it needs no storing and the same passenger keeps one colour on every card.
 */
function Face({ review: { name, avatar } }: ReviewProps) {
  const { primary } = useColors();
  return avatar ? (
    <KWBAvatar rounded source={{ uri: avatar }} overlayContainerStyle={{ backgroundColor: primary }} />
  ) : (
    <KWBAvatar rounded title={getShortName(name)} overlayContainerStyle={{ backgroundColor: getRandomColor(name) }} />
  );
}

const CrewIcon = ({ name }: { name: string }) => <KWBIcon type="material-community" name={name} size={16} />;

/** A plate stays on one line. */
const unbroken = (license = '') => license.replaceAll('-', '\u2011');

/** No line begins with it. */
const DOT = '\u00A0• ';

/** When and where the passenger travelled, and with whom. The names may come after the review. */
const TripLine = observer(function TripLine({ review }: ReviewProps) {
  // The ids come from the review, the names from the stores. Since both stores are read inside an
  // observer, the line fills itself in once they have loaded.
  const { tripDate, tripTime, tripName, driverIds, vehicleId } = review;
  // Ids are compared as strings, because a member's id may be of another type than those in
  // driverIds. The names follow the order of the store, not that of driverIds, and a driver whom
  // the store does not hold is left out.
  const drivers = MemberStore.members.filter(({ id }) => driverIds.includes(String(id))).map(({ name }) => name);
  // Until the vehicle is found this is undefined, and unbroken() then falls back to an empty
  // plate.
  const vehicle = VehicleStore.vehicles.find(({ id }) => String(id) === vehicleId);
  return (
    <KWBText as="subtext">
      {tripDate !== '' && (
        <>
          <Bold>{tripTime}</Bold>
          {`${DOT}${DateUtil.convertLocal(tripDate)}${DOT}`}
        </>
      )}
      {`${tripName}${DOT}`}
      <CrewIcon name="account" />
      {`\u00A0${drivers.join(' - ')}${DOT}`}
      <CrewIcon name="steering" />
      {`\u00A0${unbroken(vehicle?.license)}`}
    </KWBText>
  );
});

/**
 * The whole row is one button with one label, as every score opens the same sheet. The scores
 * follow the order of criteria. Their font does not scale with the system setting, because each
 * sits in a pill of fixed height.
 */
const Scores = ({ review, onPress }: ReviewProps & { onPress: () => void }) => (
  <KWBTouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={strings('text_review_score')}
    style={styles.scores}
    onPress={onPress}
  >
    {criteria.map((name) => (
      <KWBView key={name} define="search" style={styles.score}>
        <CriterionMark name={name} size={16} />
        <KWBText as="subtext" allowFontScaling={false}>
          {review.scores[name]}
        </KWBText>
      </KWBView>
    ))}
  </KWBTouchableOpacity>
);

/**
 * memo compares the props by identity, so this works as long as the list passes the same actions
 * object and replaces a review object when its contents change. A review altered in place, outside
 * MobX's sight, would leave the old text standing.
 */
const Content = memo(function Content({ review, actions }: ReviewProps & { actions: ReviewActions }) {
  const { link } = useColors();
  // The list reuses a card for another review while scrolling. That is why the id goes into the
  // keys of the comment and of the replies: a changed key makes React build them anew, so an
  // unfolded comment does not leave the next one unfolded. The pictures are keyed by position, so
  // the same address may occur twice. The reply button appears while there are no replies; after
  // that each reply offers its own change and deletion.
  const { id, bookingCode, name, stars, date, comment, images, replies } = review;
  return (
    <>
      <View style={styles.head}>
        <Face review={review} />
        <View style={styles.who}>
          <View style={styles.names}>
            <KWBText as="text" style={styles.name}>
              {name}
            </KWBText>
            {bookingCode !== '' && (
              <KWBTouchableOpacity
                accessibilityRole="button"
                hitSlop={10}
                style={styles.code}
                onPress={() => void copyText(bookingCode)}
              >
                <KWBIcon type="material-community" name="ticket-confirmation" size={18} color={link} />
                <KWBText define="active" style={appStyles.heading}>
                  {bookingCode}
                </KWBText>
              </KWBTouchableOpacity>
            )}
          </View>
          <TripLine review={review} />
        </View>
      </View>
      <KWBView define="divider" style={styles.dashes} />
      <View style={styles.rating}>
        <KWBRating isReadOnly showRating={false} size={18} value={stars} />
        <KWBText as="subtext" allowFontScaling={false}>
          {`${strings('text_created_review')} ${DateUtil.convertLocal(date)}`}
        </KWBText>
      </View>
      <Scores review={review} onPress={() => actions.onScores(review)} />
      {comment !== '' && <KWBTextMore key={id} text={comment} max={LONGEST} />}
      {images.length > 0 && (
        <View style={styles.images}>
          {images.map((uri, index) => (
            <KWBImage
              key={index}
              source={{ uri }}
              resizeMode="cover"
              accessibilityLabel={`${index + 1}/${images.length}`}
              style={styles.image}
              onPress={() => actions.onPicture(review, index)}
            />
          ))}
        </View>
      )}
      {replies.length > 0 ? (
        <KWBView define="search" style={styles.replies}>
          {replies.map((reply) => (
            <ReplyItem
              key={`${id} ${reply.id}`}
              reply={reply}
              onChange={() => actions.onReply(review, reply)}
              onDelete={() => actions.onDelete(review, reply)}
            />
          ))}
        </KWBView>
      ) : (
        <KWBTouchableOpacity accessibilityRole="button" style={styles.reply} onPress={() => actions.onReply(review)}>
          <KWBIcon type="material-community" name="forum-outline" size={20} color={link} />
          <KWBText define="active" style={appStyles.heading}>
            {strings('text_reply')}
          </KWBText>
        </KWBTouchableOpacity>
      )}
    </>
  );
});

/** The card of the review that is being answered stands out. */
const Frame = observer(function Frame({ id, draft, children }: { id: string; draft: Draft; children: ReactNode }) {
  // Reading the draft here and not in ReviewCard keeps the redraw to the frames.
  const { link, divider } = useColors();
  // With no draft open the left side is undefined, which equals no id, so every card gets the
  // plain border.
  const isAnswered = draft.review?.id === id;
  return <KWBShadow style={[styles.card, { borderColor: isAnswered ? link : divider }]}>{children}</KWBShadow>;
});

/**
 * Takes the draft out of the props before passing them on; given to Content, it would tie the
 * content to something it does not use.
 */
export const ReviewCard = ({ draft, ...content }: ReviewProps & { draft: Draft; actions: ReviewActions }) => (
  <Frame id={content.review.id} draft={draft}>
    <Content {...content} />
  </Frame>
);

/** Holds the place of a review that is being read. */
export const ReviewSkeleton = () => <CardSkeleton widths={['60%', '90%', '40%', '100%', '100%', '30%']} />;

/**
 * A name asks for 130 points and may grow or shrink from there; a code that does not fit beside it
 * wraps to the next line. The radius of a score is half its height, 14 of 28, which makes the ends
 * round, so the two change together.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 15, marginVertical: 7, padding: 12, gap: 10, borderWidth: 1 },
  head: { flexDirection: 'row', gap: 10 },
  who: { flex: 1, gap: 4 },
  // A long code goes below the name, so that neither stands letter by letter.
  names: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10, rowGap: 4 },
  name: { flexGrow: 1, flexShrink: 1, flexBasis: 130, fontFamily: fonts.medium },
  code: { ...appStyles.row, alignSelf: 'flex-start', gap: 4 },
  dashes: { height: 0, borderTopWidth: 1, borderStyle: 'dashed' },
  rating: { ...appStyles.row, flexWrap: 'wrap', justifyContent: 'space-between', gap: 8 },
  scores: { flexDirection: 'row', justifyContent: 'space-between', gap: 4 },
  // All six have room on a small phone, too.
  score: { ...appStyles.row, flex: 1, justifyContent: 'center', gap: 4, height: 28, borderRadius: 14 },
  images: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  image: { width: 72, height: 72, borderRadius: 6 },
  replies: { padding: 10, borderRadius: 8, gap: 10 },
  reply: { ...appStyles.row, alignSelf: 'flex-end', gap: 6, minHeight: 32 },
});
