/*
 * Shows one of a campaign's deal lists under a note about its state, and below it the buttons to
 * decide about the whole list. The load belongs to the campaign, so it is first joined with the
 * deals of this list and then handed to LoadedList, which draws the rows once there are items.
 * Pressing a row opens the deal's own screen. The type of the list steers the rest: the note, the
 * look of each row, and whether there is anything to decide. An empty list gets no buttons.
 */
import { FlashList } from '@shopify/flash-list';
import { useCallback, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { RootNavigation } from '@/core/navigation';
import type { Campaign, DealList, DealRegistration, DealTemplate } from '@/domain/deals';
import { KWBButton, KWBCan, KWBIcon, KWBText, KWBView } from '@/ui';
import { LoadedList, withData, type Loaded } from '@/ui/load';
import { appStyles, colors, fonts, readableOn, useColors } from '@/ui/theme';
import { DealItem, DealSkeleton } from '../details/DealItem';

interface DealsProps {
  /** How the deals of the campaign were read. */
  loaded: Loaded<unknown>;
  /**
   * Its type chooses the note and the buttons, and the whole list is handed back to onReject and
   * onReview, not a single deal.
   */
  list: DealList;
  info: Campaign;
  registrationDeals: readonly DealRegistration[];
  onReject: (list: DealList) => void;
  onReview: (list: DealList) => void;
}

/**
 * The position stands in only where the id is null or undefined; an id of 0 is kept. Rows keyed by
 * position change their key when the order changes.
 */
const keyOf = ({ id }: DealTemplate, index: number) => String(id ?? index);

/**
 * Kept outside the component so that the list gets the same object on each render.
 */
const onTop = { disabled: true };

/** One of the lists of a campaign's deals, with what the company can do about it. */
export function Deals({ loaded, list, info, registrationDeals, ...deciding }: DealsProps) {
  const { type, deals } = list;
  // The deal's screen gets the campaign and its registrations along with the deal. The callback is
  // remembered because renderItem depends on it: a new function on each render would renew
  // renderItem as well.
  const open = useCallback(
    (deal: DealTemplate) => RootNavigation.navigate('Deal', { deal, data: { info, registrationDeals }, type }),
    [info, registrationDeals, type],
  );
  // Also passed to the list as extraData. The rows depend on the campaign, the type and the
  // registrations, none of which are part of the items, so a change in them has to reach the list
  // in another way: it makes a new function here, and that makes the list draw its rows again.
  const renderItem = useCallback(
    ({ item }: { item: DealTemplate }) => (
      <DealItem
        deal={item}
        info={info}
        type={type}
        registrationDeals={registrationDeals}
        expanded
        action="Chi tiết"
        onPress={open}
      />
    ),
    [info, type, registrationDeals, open],
  );
  // Remembered so that the list is given a new value only when the load or the deals have changed.
  const shown = useMemo(() => withData(loaded, () => deals), [loaded, deals]);
  return (
    <>
      <LoadedList
        loaded={shown}
        placeholder={<DealSkeleton />}
        empty={{ picture: 'ic_empty_marketing', text: 'Không có chương trình ưu đãi cùng Tolvan nào!' }}
      >
        {(items) => (
          <FlashList
            {...items}
            extraData={renderItem}
            keyExtractor={keyOf}
            showsVerticalScrollIndicator={false}
            // What was just joined stands at the top, where it can be seen.
            maintainVisibleContentPosition={onTop}
            ListHeaderComponent={<Note type={type} />}
            contentContainerStyle={styles.list}
            renderItem={renderItem}
          />
        )}
      </LoadedList>
      {deals.length > 0 && <Decisions list={list} {...deciding} />}
    </>
  );
}

/**
 * Keyed by the two types that Note does not answer with the text about registering. The colour
 * serves border and icon as it is, and the words in a readable shade.
 */
const notes = {
  waiting: { text: 'Đang chờ xét duyệt tham gia', color: colors.reminderColor },
  rejected: { text: 'Đã từ chối yêu cầu tham gia chương trình', color: colors.errorTextDarkColor },
};

/**
 * Stands as the header inside the list, so it scrolls away with the deals.
 */
function Note({ type }: Pick<DealList, 'type'>) {
  const { background } = useColors();
  if (type === 'unregistered' || type === 'registered') {
    return (
      <KWBText as="blockquote" style={styles.note}>
        Hiện tại, chưa hỗ trợ đăng ký tham gia TolvanCamp trực tiếp trên ứng dụng, vui lòng tạm thời thao tác qua trình
        duyệt.
      </KWBText>
    );
  }
  // Only waiting and rejected are left after the return above, and these are the keys of notes. A
  // further type of list needs either an entry there or a place in that condition.
  const { text, color } = notes[type];
  return (
    <View style={[styles.banner, { borderColor: color }]}>
      <KWBIcon name="timer-outline" size={20} color={color} />
      <KWBText style={[appStyles.heading, styles.state, { color: readableOn(background, color) }]}>{text}</KWBText>
    </View>
  );
}

/** For those who may join campaigns. */
function Decisions({ list, onReject, onReview }: Pick<DealsProps, 'list' | 'onReject' | 'onReview'>) {
  // Read before the early return below, since hooks have to run in the same order on each render.
  const { danger } = useColors();
  const review = () => onReview(list);
  // These lists hold nothing to approve or reject. Past this line the type is waiting, with two
  // buttons, or rejected, with the one that starts the review again.
  if (list.type === 'unregistered' || list.type === 'registered') return null;
  return (
    <KWBCan I="approve" a="TolCamp">
      <KWBView define="footer" style={[appStyles.footer, styles.buttons]}>
        {list.type === 'waiting' ? (
          <>
            <KWBButton
              type="outline"
              title="Từ chối tham gia"
              buttonStyle={[styles.narrow, { borderColor: danger }]}
              titleStyle={{ color: danger }}
              containerStyle={styles.button}
              onPress={() => onReject(list)}
            />
            <KWBButton
              title="Bắt đầu duyệt"
              buttonStyle={styles.narrow}
              containerStyle={styles.button}
              onPress={review}
            />
          </>
        ) : (
          <KWBButton type="outline" title="Duyệt lại" containerStyle={styles.button} onPress={review} />
        )}
      </KWBView>
    </KWBCan>
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: 15 },
  note: { textAlign: 'center', paddingHorizontal: 15, paddingTop: 12, paddingBottom: 6 },
  banner: {
    ...appStyles.row,
    justifyContent: 'center',
    gap: 8,
    marginHorizontal: 15,
    marginTop: 12,
    padding: 8,
    borderWidth: 1,
    borderRadius: 8,
  },
  state: { flexShrink: 1, fontFamily: fonts.medium },
  buttons: { gap: 10 },
  // On a small phone both titles just fit.
  button: { flexGrow: 1 },
  narrow: { paddingHorizontal: 6 },
});
