import { observer } from 'mobx-react-lite';
import { RefreshControl, type RefreshControlProps } from 'react-native';
import { SessionStore } from '@/data/stores';
import { loadMap } from '../load';

type PullProps = Omit<RefreshControlProps, 'refreshing' | 'onRefresh'>;

/** Follows the session by itself, so that a reload draws no floor anew. The scroller hands in its own properties. */
export const PullToRefresh = observer(function PullToRefresh(props: PullProps) {
  return <RefreshControl {...props} refreshing={SessionStore.refreshing} onRefresh={() => void loadMap()} />;
});
