import { observer } from 'mobx-react-lite';
import type { RefreshControlProps } from 'react-native';
import { SessionStore } from '@/data/stores';
import { PullToRefresh } from '@/ui/load';
import { loadMap } from '../loadMap';

type PullProps = Omit<RefreshControlProps, 'refreshing' | 'onRefresh'>;

/** Follows the session by itself, so that a reload draws no floor anew. The scroller hands in its own properties. */
export const PullMap = observer(function PullMap(props: PullProps) {
  return <PullToRefresh {...props} refreshing={SessionStore.refreshing} onRefresh={() => void loadMap()} />;
});
