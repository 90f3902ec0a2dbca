import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { quiet, readReply } from '@/core/http';
import { KWBConfiguration } from '@/core/services';
import { AppSession } from '@/core/session';
import { testAccountSuffix } from '@/core/settings';
import { KWBControl } from '@/data/control';
import { MarketingStore } from '@/data/stores';
import type { Campaign } from '@/domain/deals';
import { campaignsOf, waitingCampaigns } from '@/domain/reports';
import { KWBChip, KWBRollView } from '@/ui';
import { useLoad } from '@/ui/load';
import { Lines } from '../../parts/Lines';
import { Unread } from '../../parts/Unread';
import { useHeaderReload } from '../../parts/useFigures';
import { CampaignCard } from './CampaignCard';

function isTester(): boolean {
  const { userUsername, userInfo } = AppSession;
  return (
    KWBControl.isKWBAccount(userUsername, userInfo) ||
    (testAccountSuffix !== '' && userUsername.endsWith(testAccountSuffix))
  );
}

async function readCampaigns() {
  const asked = { compId: AppSession.userInfo.companyId, status: 1, pagesize: 20, version: 1 };
  return readReply(await KWBConfiguration.getCouponGroup(asked, quiet), ({ data }) =>
    campaignsOf((data?.items ?? []) as Campaign[], isTester()),
  );
}

/** The maker's promotions: all that are open to the company, or those that wait for its decision. */
export const Campaigns = observer(function Campaigns() {
  const loaded = useLoad('', readCampaigns);
  useHeaderReload(loaded.reload);
  const [isWaiting, setWaiting] = useState(false);
  const waiting = waitingCampaigns(MarketingStore.waitingRegistrationDeals);

  if (loaded.state === 'loading' || loaded.isReloading) {
    return (
      <View style={styles.waiting}>
        <Lines count={6} />
      </View>
    );
  }
  if (loaded.state === 'failed') return <Unread failure={loaded.failure} onRetry={() => void loaded.reload()} />;
  const shown = isWaiting ? loaded.data.filter(({ id = 0 }) => waiting.has(id)) : loaded.data;
  return (
    <>
      <View style={styles.tabs}>
        <KWBChip title={`Tất cả (${loaded.data.length})`} selected={!isWaiting} onPress={() => setWaiting(false)} />
        <KWBChip
          title={`Chờ NX duyệt (${waiting.size})`}
          hasBadge={waiting.size > 0}
          selected={isWaiting}
          onPress={() => setWaiting(true)}
        />
      </View>
      <KWBRollView isHigh contentContainerStyle={styles.cards} style={styles.roll}>
        {shown.map((campaign, index) => (
          <CampaignCard
            key={campaign.id ?? index}
            campaign={campaign}
            request={isWaiting ? waiting.get(campaign.id ?? 0) : undefined}
          />
        ))}
      </KWBRollView>
    </>
  );
});

const styles = StyleSheet.create({
  /** As high as the cards, so that nothing below moves when they come. */
  waiting: { minHeight: 325 },
  tabs: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  /** The cards go to both edges of the section. */
  roll: { marginHorizontal: -12 },
  cards: { gap: 12, paddingHorizontal: 12 },
});
