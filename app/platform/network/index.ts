import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import type { Network, NetworkReport } from './types';

export type { Network, NetworkReport } from './types';

// Whether the network leads anywhere would be tried at a foreign address; the app's own requests tell it.
NetInfo.configure({ reachabilityShouldRun: () => false });

function reportOf({ isConnected, details }: NetInfoState): NetworkReport {
  const connected = isConnected !== false;
  return details && 'ipAddress' in details && typeof details.ipAddress === 'string'
    ? { connected, ipAddress: details.ipAddress }
    : { connected };
}

export const network: Network = {
  subscribe: (report) => NetInfo.addEventListener((state) => report(reportOf(state))),
};
