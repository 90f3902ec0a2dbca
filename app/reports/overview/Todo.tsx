/*
 * Shows how many tickets and campaigns wait for the office, as tiles that lead to where they are
 * handled. The three ticket counts are read together for a date, while the campaign tile takes its
 * number from MarketingStore and is offered only to those who may approve. A press on it is left
 * to the page, which scrolls to the campaigns.
 */
import { observer } from 'mobx-react-lite';
import { apart, quiet, readReply } from '@/core/http';
import { KWBSearch } from '@/core/services';
import { AppSession } from '@/core/session';
import { MarketingStore } from '@/data/stores';
import { decisionEnd } from '@/domain/deals';
import { todoParameters, waitingCampaigns, type Todo as Task } from '@/domain/reports';
import { KWBCan } from '@/ui';
import { Card, Tile, Tiles, useFigures } from '@/ui/figures';
import { colors, useColors } from '@/ui/theme';
import type { OfDay } from '../dayPage';
import { Urgent } from './Urgent';
import { openOnline } from './ways';

/**
 * A reply without a usable total counts as 0, because Number(undefined) is NaN and falls through
 * to the 0.
 */
const count = async (task: Task, date: string) =>
  readReply(
    await KWBSearch.getStatus(todoParameters(task, date, AppSession.userInfo.companyId), quiet),
    ({ data }) => Number(data?.total_count) || 0,
  );

async function read(date: string) {
  const reply = await apart(count('WAIT_TO_CONFIRM', date), count('CUSTOMER_STATUS', date), count('CANCELED', date));
  const [toConfirm, changed, cancelled] = reply.data;
  // The date travels with the counts, so that a tile opens the day its number belongs to even if
  // the page has moved on to another.
  return { ...reply, data: { date, toConfirm, changed, cancelled } };
}

interface CampaignsTileProps {
  isLoading: boolean;
  onPress: () => void;
}

const CampaignsTile = observer(function CampaignsTile({ isLoading, onPress }: CampaignsTileProps) {
  const waiting = MarketingStore.waitingRegistrationDeals;
  // The earliest end that is known. Ends of NaN, 500 and 300 give 300; with none left Math.min
  // returns Infinity, and the check at the badge then hides it.
  const end = Math.min(...waiting.map(decisionEnd).filter(Number.isFinite));
  return (
    <Tile
      title="Xét duyệt KM"
      value={MarketingStore.loaded ? waitingCampaigns(waiting).size : undefined}
      color={colors.cherry}
      isLoading={isLoading}
      badge={Number.isFinite(end) && <Urgent end={end} />}
      onPress={onPress}
    />
  );
});

interface TodoProps extends OfDay {
  /** Campaigns are decided on further down. */
  onCampaigns: () => void;
}

/** What waits for the office. */
export function Todo({ date, onCampaigns }: TodoProps) {
  const { isLoading, data } = useFigures(date, () => read(date));
  const { link } = useColors();
  // Returns a handler for one index. Where no index is wanted, openOnline is wrapped in an arrow
  // function, as the press event would otherwise arrive as its first argument.
  const open = (index: number) => () => openOnline(index, data?.date ?? date);
  const shared = { isLoading, color: colors.cherry };
  return (
    <Card title="Việc cần làm" action={{ title: 'Quản lý vé', onPress: () => openOnline() }}>
      <Tiles>
        <Tile {...shared} title="Vé chờ xác nhận" value={data?.toConfirm} color={link} onPress={open(0)} />
        <Tile {...shared} title="Thay đổi thông tin vé" value={data?.changed} onPress={() => openOnline()} />
        <Tile {...shared} title="Vé đã hủy" value={data?.cancelled} onPress={open(3)} />
        <KWBCan I="approve" a="TolCamp">
          <CampaignsTile isLoading={isLoading} onPress={onCampaigns} />
        </KWBCan>
      </Tiles>
    </Card>
  );
}
