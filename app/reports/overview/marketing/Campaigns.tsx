/*
 * Reads the promotions on offer and shows them as a row of cards, with chips to switch between all
 * of them and those awaiting a decision. The list comes from a read of its own, the open requests
 * from MarketingStore, and the two are joined by campaign id. A failed read puts a retry in place
 * of the cards.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { quiet, readReply, sentList } from '@/core/http';
import { KWBConfiguration } from '@/core/services';
import { AppSession } from '@/core/session';
import { testAccountSuffix } from '@/core/settings';
import { KWBControl } from '@/data/control';
import { KWBConverter } from '@/data/records';
import { MarketingStore } from '@/data/stores';
import { campaignsOf, waitingCampaigns, type DatedCampaign } from '@/domain/reports';
import { KWBChip, KWBRollView } from '@/ui';
import { Kept, Unread, useHeaderReload } from '@/ui/figures';
import { useLoad } from '@/ui/load';
import { OfferedCampaign } from './OfferedCampaign';

/**
 * The suffix has to be checked for being empty first: every string ends with '', so without that
 * check each account would pass as a tester.
 */
function isTester(): boolean {
  const { userUsername, userInfo } = AppSession;
  return (
    KWBControl.isKWBAccount(userUsername, userInfo) ||
    (testAccountSuffix !== '' && userUsername.endsWith(testAccountSuffix))
  );
}

async function readCampaigns() {
  const asked = { compId: AppSession.userInfo.companyId, status: 1, pagesize: 20, version: 1 };
  // A reply without items is treated as an empty list. If the conversion gives nothing, that is
  // handed on as it is, and campaignsOf is not called.
  return readReply(await KWBConfiguration.getCouponGroup(asked, quiet), ({ data }) => {
    const campaigns = KWBConverter.convertCampaigns(sentList(data?.items ?? []));
    return campaigns && campaignsOf(campaigns, isTester());
  });
}

/** All that are open to the company, or those that wait for its decision. */
const Offers = observer(function Offers({ campaigns }: { campaigns: readonly DatedCampaign[] }) {
  // Kept here and not in Campaigns, so the chosen chip lasts as long as this component stays
  // mounted.
  const [isWaiting, setWaiting] = useState(false);
  const waiting = waitingCampaigns(MarketingStore.waitingRegistrationDeals);
  // A campaign without an id is looked up as 0. The request is handed to a card only under the
  // waiting chip, so the same campaign shows its joining view under the other one.
  const shown = isWaiting ? campaigns.filter(({ id = 0 }) => waiting.has(id)) : campaigns;
  return (
    <>
      <View style={styles.tabs}>
        <KWBChip title={`Tất cả (${campaigns.length})`} selected={!isWaiting} onPress={() => setWaiting(false)} />
        <KWBChip
          title={`Chờ NX duyệt (${waiting.size})`}
          hasBadge={waiting.size > 0}
          selected={isWaiting}
          onPress={() => setWaiting(true)}
        />
      </View>
      <KWBRollView isHigh contentContainerStyle={styles.cards} style={styles.roll}>
        {shown.map((campaign, index) => (
          <OfferedCampaign
            key={campaign.id ?? index}
            campaign={campaign}
            request={isWaiting ? waiting.get(campaign.id ?? 0) : undefined}
          />
        ))}
      </KWBRollView>
    </>
  );
});

/** The maker's promotions. */
export function Campaigns() {
  const loaded = useLoad('', readCampaigns);
  useHeaderReload(loaded.reload);
  // While a retry is running after a failure, this is skipped and the loading state below takes
  // over; the failure comes back only if the retry fails too.
  if (loaded.state === 'failed' && !loaded.isReloading)
    return <Unread failure={loaded.failure} onRetry={() => void loaded.reload()} />;
  // Offers is still rendered during a reload as long as the state is ready, while isLoading tells
  // Kept that newer data is on its way.
  return (
    <Kept isLoading={loaded.state !== 'ready' || loaded.isReloading} lines={6}>
      {loaded.state === 'ready' && <Offers campaigns={loaded.data} />}
    </Kept>
  );
}

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  /** The cards go to both edges of the section. */
  roll: { marginHorizontal: -12 },
  cards: { gap: 12, paddingHorizontal: 12 },
});
