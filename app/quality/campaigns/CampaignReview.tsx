/*
 * Leads page by page through a campaign and its deals, and on the last page asks for agreement
 * before the deals are approved together. One index drives the step titles, the pager and the
 * buttons, and a single main button either goes on, approves or asks, depending on that index and
 * the checkbox. The decision's outcome settles whether the screen closes and whether the campaign
 * screen is told to show the registered deals.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type ParamOf } from '@/core/navigation';
import { decide } from '@/data/deals';
import { events } from '@/data/events';
import { getTitle } from '@/domain/deals';
import { EmptyState, KWBButton, KWBContainer, KWBIcon, KWBView } from '@/ui';
import { goBackFrom, useScreen, type Navigation, type ScreenProps } from '@/ui/screen';
import { Pager } from '@/ui/tabs';
import { SectionPage } from '@/ui/tabs/SectionPage';
import { appStyles, colors } from '@/ui/theme';
import { CampaignCard } from './lists/CampaignCard';
import { DealDetail } from './details/DealDetail';
import { DealItem } from './details/DealItem';
import { BenefitPopup, type BenefitHandle } from './documents/BenefitPopup';
import { documentSections } from './documents/sections';
import { ask } from './Question';
import { Agreement } from './review/Agreement';
import { Steps } from './review/Steps';

/** The list of registered deals on the campaign's screen */
const REGISTERED = 1;

/** Leads through a campaign and the deals that wait, then joins them. */
export default function CampaignReview(props: ScreenProps) {
  const { array, data, type } = useScreen<'CampaignReview'>(props).defaultParam;
  // Opened without deals, campaign or type, the screen shows an empty state. Past this check the
  // content can treat its parameters as present.
  if (!array?.length || !data?.info || !type) {
    return (
      <KWBContainer style={appStyles.center}>
        <EmptyState />
      </KWBContainer>
    );
  }
  return <CampaignReviewContent navigation={props.navigation} array={array} data={data} type={type} />;
}

type CampaignReviewContentProps = Required<ParamOf<'CampaignReview'>> & { navigation: Navigation };

function CampaignReviewContent({ array, data, type, navigation }: CampaignReviewContentProps) {
  const { info, registrationDeals, summary } = data;
  const benefit = useRef<BenefitHandle>(null);
  const [shown, setShown] = useState(0);
  const [isAgreed, setAgreed] = useState(false);
  const toggle = () => setAgreed((before) => !before);
  // Page 0 is the campaign, so the deals take pages 1 to array.length. With two deals there are
  // three pages, and the last is shown at 2.
  const isLast = shown === array.length;

  const leave = () => void goBackFrom(navigation);
  const approve = async () => {
    // Takes all deals in one call, including any the user paged past quickly.
    const outcome = await decide({ from: type, to: 'approved', deals: array });
    // Somebody who has left may be looking at another campaign.
    if (outcome === 'done' && navigation.isFocused()) events.emit('TAB_CAMPAIGN', REGISTERED);
    // Both done and closed leave the screen; a failure keeps it open with the agreement still
    // ticked, so confirming again is possible. The event above goes out first, while this screen
    // still has the focus that is checked.
    if (outcome !== 'failed') leave();
  };
  // Handles the main button on all pages. On the last one, nothing is approved until the box is
  // ticked.
  const goOn = () => {
    if (!isLast) setShown(shown + 1);
    else if (isAgreed) void approve();
    else askToAgree(toggle, leave);
  };

  // The order must match the titles given to the steps below: the campaign first, then the deals
  // as they came. Keys use the position, so two deals with the same id do not clash.
  const pages = [
    {
      key: 'campaign',
      content: (
        <>
          <CampaignCard info={info} summary={summary} />
          <SectionPage sections={documentSections(info, (uri) => benefit.current?.showPicture(uri))} />
        </>
      ),
    },
    ...array.map((deal, index) => ({
      key: `deal ${index}`,
      content: (
        <DealDetail deal={deal}>
          <DealItem
            deal={deal}
            info={info}
            type={type}
            registrationDeals={registrationDeals}
            action="Quyền lợi"
            onPress={() => benefit.current?.show(deal)}
          />
        </DealDetail>
      ),
    })),
  ];
  return (
    <KWBContainer>
      <Steps titles={[`TolvanCamp: ${info.name}`, ...array.map((deal) => `Deal: ${getTitle(deal)}`)]} shown={shown} />
      <Pager pages={pages} shown={shown} onTurn={setShown} />
      <KWBView define="divider" style={styles.foot}>
        {isLast && <Agreement isAgreed={isAgreed} onToggle={toggle} />}
        <View style={styles.buttons}>
          {shown > 0 && (
            <KWBButton
              type="outline"
              title="Trở lại"
              icon={<KWBIcon name="arrow-back" size={20} define="link" />}
              onPress={() => setShown(shown - 1)}
            />
          )}
          <KWBButton title={isLast ? 'Xác nhận tham gia' : 'Tiếp tục'} containerStyle={styles.main} onPress={goOn} />
        </View>
      </KWBView>
      <BenefitPopup ref={benefit} />
    </KWBContainer>
  );
}

/**
 * Agreeing here only ticks the box, as the dialog opens while it is unticked and toggling turns it
 * on. The deals are joined by pressing the main button again. The other answer leaves the review
 * altogether.
 */
const askToAgree = (agree: () => void, leave: () => void) =>
  ask({
    icon: <KWBIcon name="checkmark-circle" color={colors.green} />,
    title: 'Bạn chắc chắn muốn xác nhận đồng ý?',
    text: 'Bạn cần xác nhận đồng ý với Điều khoản và Điều kiện quy định trước khi Xác nhận tham gia.',
    answers: [
      { title: 'Quay lại', type: 'outline', onPress: leave },
      { title: 'Đúng, xác nhận đồng ý', onPress: agree },
    ],
  });

const styles = StyleSheet.create({
  foot: { borderTopWidth: 1 },
  buttons: { flexDirection: 'row', gap: 10, paddingVertical: 10, paddingHorizontal: 15 },
  main: { flex: 1 },
});
