import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { unexpected } from '@/core/http';
import { RootNavigation } from '@/core/navigation';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { trackerOf } from '@/core/tracking';
import { decideDevices } from '@/data/staff';
import { CompanyStore } from '@/data/stores';
import { KWBSync } from '@/data/sync';
import type { DeviceRecord } from '@/domain/records';
import { KWBContainer } from '@/ui';
import { useLoad } from '@/ui/load';
import { useCatchUp, useReturn, useScreen, type ScreenProps } from '@/ui/screen';
import { Tabs } from '@/ui/tabs';
import { DevicesByAccount } from './DevicesByAccount';
import type { DevicePresses } from './DeviceItem';
import { openAddress } from './openAddress';
import { PendingList } from './PendingList';

const track = trackerOf('screen_request_login');

function open(device: DeviceRecord) {
  const account = CompanyStore.accounts.find(({ username }) => username === device.username);
  RootNavigation.navigate('RequestLoginDetail', { account, device });
}

/** The setting is read twice a day: until then "no requests" would stand here while a colleague waits. */
const readCheck = async () =>
  (await KWBSync.syncConfigOpx())
    ? ({ ok: true, status: 200, data: AppSession.systemConfig.checkDeviceLogin ?? false } as const)
    : unexpected(0);

/** Counts what is being read or decided: it will move the cards. */
function useWork() {
  const [count, setCount] = useState(0);
  const follow = useCallback((work: Promise<unknown>) => {
    setCount((before) => before + 1);
    void work.finally(() => setCount((before) => before - 1));
  }, []);
  return [count > 0, follow] as const;
}

const newest = () => {
  const count = AppSession.systemConfig.checkDeviceLogin ? CompanyStore.devices.length : 0;
  return strings('action_newest_request') + (count > 0 ? ` (${count})` : '');
};

/** Devices that ask to sign in: those that wait, and all of one account. */
export default observer(function RequestLogin({ navigation, route }: ScreenProps) {
  useScreen<'RequestLogin'>({ navigation, route });
  const [shown, setShown] = useState(0);
  const check = useLoad('', readCheck);
  const [isWorking, follow] = useWork();
  const presses = useMemo<DevicePresses>(
    () => ({
      open,
      openAddress,
      decide(device, isAllowed) {
        track(isAllowed ? 'click_button_accept_request' : 'click_button_deny_request');
        follow(decideDevices([device], isAllowed));
      },
    }),
    [follow],
  );
  const read = useCallback(async () => {
    if (CompanyStore.refreshing) return;
    const reading = CompanyStore.fetchCompany();
    follow(reading);
    await reading;
  }, [follow]);
  // A notice that is tapped while the screen is open brings new parameters, and no return.
  const { params } = route;
  useEffect(() => void read(), [read, params]);
  useReturn(read);
  useCatchUp(read);
  return (
    <KWBContainer>
      <Tabs
        shown={shown}
        onTurn={(index) => {
          track('click_button_newest_or_all', index);
          setShown(index);
        }}
        tabs={[
          {
            key: 'newest',
            title: newest(),
            content: <PendingList check={check} presses={presses} isWorking={isWorking} follow={follow} />,
          },
          {
            key: 'all',
            title: strings('action_all_request'),
            content: <DevicesByAccount presses={presses} isWorking={isWorking} />,
          },
        ]}
      />
    </KWBContainer>
  );
});
