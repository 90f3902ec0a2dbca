/*
 * Shows the company's reviews as an endless list and lets staff filter, answer and delete replies.
 * Each mounted tab owns one list and one draft, which the filter bar, the cards, the footer and
 * the reply box share; the draft writes saved replies back into the list. Effects read the list on
 * mounting and close it at the end, move the usual date range along with the day, and scroll to a
 * review once its answer is begun. Pages are fetched by range, while the reply states are filtered
 * here from the reviews at hand.
 */
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { compareStructural, reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { DateUtil } from '@/core/dates';
import { DialogAlertHolder, Toast } from '@/core/dialogs';
import { strings } from '@/core/texts';
import { calendarProps } from '@/data/control';
import { deleteReply, openReviews, type ReviewList } from '@/data/quality';
import { CompanyStore, Presence } from '@/data/stores';
import { firstReviewFilter, reviewsIn, type Review, type ReviewReply } from '@/domain/quality';
import { KWBButton, KWBText, useSheet } from '@/ui';
import { LoadedList, loadedOf, withData } from '@/ui/load';
import { PictureViewer, type PictureViewerHandle } from '@/ui/popups';
import type { ScreenProps } from '@/ui/screen';
import { useColors } from '@/ui/theme';
import { openDraft } from './draft';
import { FilterBar } from './FilterBar';
import { ReplyBox } from './ReplyBox';
import { ReviewCard, ReviewSkeleton, type ReviewActions } from './ReviewCard';
import { ScoreSheet } from './ScoreSheet';

/** The keyboard and the box come first; then there is room to scroll in. */
const SCROLL_DELAY = 300;
/**
 * Passed as a negative offset, so that the scroll stops a little before the card and its edge
 * stays visible.
 */
const ABOVE = 15;

/**
 * Reviews without an id would all share the empty key; the one at index 3 gets "#3" instead.
 */
const keyOf = ({ id }: Review, index: number) => id || `#${index}`;

/**
 * Spinner and button exclude each other: a retry that is under way hides the button. The height is
 * fixed, so the end of the list does not jump when either appears.
 */
const Foot = observer(function Foot({ list }: { list: ReviewList }) {
  const { link } = useColors();
  return (
    <View style={styles.foot}>
      {list.extending && <ActivityIndicator color={link} />}
      {list.missedAt > 0 && !list.extending && (
        <KWBButton type="clear" title={strings('button_try_again')} onPress={() => void list.tryAgain()} />
      )}
    </View>
  );
});

/** The list tells but once that its end is near, also when the next page then fails to come. */
const extendNearEnd =
  (list: ReviewList) =>
  ({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }: NativeSyntheticEvent<NativeScrollEvent>) => {
    // With 2000 points of content, 600 visible and an offset of 1100, 300 are left below, exactly
    // half the screen, and nothing happens yet; at 1101 the next page is asked for. Every scroll
    // event in that zone calls extend() again.
    const below = contentSize.height - contentOffset.y - layoutMeasurement.height;
    if (below < layoutMeasurement.height / 2) void list.extend();
  };

function askToDelete(list: ReviewList, review: Review, reply: ReviewReply) {
  const remove = async () => {
    // Other replies may have come while the question was open.
    const now = list.reviews.find(({ id }) => id === review.id) ?? review;
    // Anything but 'saved', no outcome included, leaves the list as it is and shows no toast here.
    const outcome = await deleteReply(now, reply.id);
    if (outcome?.state !== 'saved') return;
    list.setReplies(review.id, outcome.replies);
    Toast.show('Xóa phản hồi thành công');
  };
  DialogAlertHolder.alert('Xóa phản hồi', 'Bạn có chắc chắn muốn xóa phản hồi?', [
    { text: 'Không' },
    { text: 'Xóa', onPress: () => void remove() },
  ]);
}

/** The reviews at hand that the chosen reply states leave. */
const shownOf = (list: ReviewList) =>
  withData(loadedOf(list, list.reviews), (reviews) => reviewsIn(reviews, list.filter.statuses));

/** What passengers wrote about the company's trips, and its answers. */
export const ReviewTab = observer(function ReviewTab({ navigation }: Pick<ScreenProps, 'navigation'>) {
  // The initialiser keeps the list the same for the life of the tab. The effects and callbacks
  // below depend on that identity.
  const [list] = useState(() => openReviews(firstReviewFilter(DateUtil.getCurrent(), calendarProps())));
  const [draft] = useState(() => openDraft(list));
  // Stays set after the sheet is hidden, so its contents do not vanish while it closes.
  const [scored, setScored] = useState<Review>();
  const scores = useSheet();
  const viewer = useRef<PictureViewerHandle>(null);
  const scroller = useRef<FlashListRef<Review>>(null);

  // list.close is handed to React without its object, so it must work without `this`.
  useEffect(() => {
    void list.read();
    void CompanyStore.fetchJourney();
    return list.close;
  }, [list]);

  // The usual range ends today, also tomorrow; but an answer that is being written stays where it is.
  useEffect(() => {
    // The last range that was set by default and not by the user.
    let usual = list.filter.createdAt;
    // While an answer is open this returns the old range, so the reaction sees no change and the
    // review is not swept out of the list. When the draft ends, the range is worked out again and
    // a day that turned meanwhile takes effect.
    const dueRange = () =>
      draft.review ? usual : firstReviewFilter(Presence.day, calendarProps(Presence.day)).createdAt;
    // Ranges are compared by content, since an equal range may come as a new object.
    return reaction(
      dueRange,
      (createdAt) => {
        // Narrows just when the list still has the usual range; one chosen by the user stays. The
        // usual range moves on in both cases, or the next comparison would be made with an
        // outdated one.
        if (compareStructural(list.filter.createdAt, usual)) list.narrow({ createdAt });
        usual = createdAt;
      },
      { equals: compareStructural },
    );
  }, [draft, list]);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const end = reaction(
      () => draft.review?.id,
      (id) => {
        // Beginning another answer within the delay drops the scroll to the former one.
        clearTimeout(timer);
        // The draft was closed, so there is nothing to scroll to.
        if (id === undefined) return;
        timer = setTimeout(() => {
          // Looked up after the delay and among the filtered reviews, because that is what the
          // list displays. With two reviews filtered out above it, the sixth of list.reviews is at
          // index 3. A review that the filter hides gives -1 and no scroll.
          const index = reviewsIn(list.reviews, list.filter.statuses).findIndex((review) => review.id === id);
          if (index >= 0) void scroller.current?.scrollToIndex({ index, animated: true, viewOffset: -ABOVE });
        }, SCROLL_DELAY);
      },
    );
    // Both have to end: the timer could otherwise fire after the tab is gone.
    return () => {
      clearTimeout(timer);
      end();
    };
  }, [draft, list]);

  const { show } = scores;
  // Kept the same between renders, since the memoised contents of the cards compare it by
  // identity.
  const actions = useMemo<ReviewActions>(
    () => ({
      onScores(review) {
        // The review is set along with the opening, so the sheet shows the scores of the card just
        // pressed.
        setScored(review);
        show();
      },
      onPicture: ({ images }, index) => viewer.current?.show(images, index),
      onReply: draft.begin,
      onDelete: (review, reply) => askToDelete(list, review, reply),
    }),
    [draft, list, show],
  );
  // A new function at every render would make the list draw its visible cards again.
  const renderItem = useCallback(
    ({ item }: { item: Review }) => <ReviewCard review={item} draft={draft} actions={actions} />,
    [actions, draft],
  );
  // The heading looks at all loaded reviews, so it stays when the reply states hide every one of
  // them. Both onEndReached and onScroll ask for more: the first also covers a list too short to
  // scroll, the second a page that failed before.
  return (
    <View style={styles.tab}>
      <FilterBar list={list} />
      {list.reviews.length > 0 && (
        <KWBText as="label" style={styles.heading}>
          Chi tiết đánh giá
        </KWBText>
      )}
      <LoadedList
        loaded={shownOf(list)}
        placeholder={<ReviewSkeleton />}
        empty={{ picture: 'ic_empty_review', text: 'Nhà xe của bạn không có đánh giá nào!' }}
      >
        {(items) => (
          <FlashList
            ref={scroller}
            {...items}
            keyExtractor={keyOf}
            keyboardShouldPersistTaps="handled"
            showsVerticalScrollIndicator={false}
            // Below another screen the list has no height, and seems to end at once.
            onEndReached={() => navigation.isFocused() && void list.extend()}
            onEndReachedThreshold={0.5}
            onScroll={extendNearEnd(list)}
            ListFooterComponent={<Foot list={list} />}
            renderItem={renderItem}
          />
        )}
      </LoadedList>
      <ReplyBox draft={draft} />
      <ScoreSheet sheet={scores} review={scored} />
      <PictureViewer ref={viewer} />
    </View>
  );
});

const styles = StyleSheet.create({
  tab: { flex: 1 },
  heading: { marginHorizontal: 15, marginVertical: 8 },
  foot: { height: 60, justifyContent: 'center' },
});
