import { FlashList } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { decideDevices } from '@/data/staff';
import { CompanyStore } from '@/data/stores';
import type { DeviceRecord } from '@/domain/records';
import { ButtonFooter } from '@/ui';
import { LoadedList, loadedOf, withData, type Loaded } from '@/ui/load';
import { Rest, useResting } from '@/ui/rest';
import { useColors } from '@/ui/theme';
import { DeviceSkeleton } from '../skeletons';
import { DeviceItem, type DevicePresses } from './DeviceItem';

const PAGE = 20;
const keyOf = ({ id }: DeviceRecord) => id;
const noDevices: readonly DeviceRecord[] = [];

interface PendingListProps {
  /** Whether the company checks devices at all, as it is known now. */
  check: Loaded<boolean>;
  presses: DevicePresses;
  /** A decision, or a new list, is on its way. */
  isWorking: boolean;
  /** Holds the list still until this is done. */
  follow: (work: Promise<unknown>) => void;
}

/** Lets in all that are listed, or none of them. */
function Decisions({ devices, follow }: Pick<PendingListProps, 'follow'> & { devices: readonly DeviceRecord[] }) {
  const { danger } = useColors();
  const isResting = useResting();
  const [deciding, setDeciding] = useState<boolean>();
  async function decide(isAllowed: boolean) {
    setDeciding(isAllowed);
    await decideDevices(devices, isAllowed);
    setDeciding(undefined);
  }
  const button = (isAllowed: boolean) => ({
    title: `${strings(isAllowed ? 'button_accept_all' : 'button_deny_all')} (${devices.length})`,
    loading: deciding === isAllowed,
    disabled: isResting || deciding === !isAllowed,
    onPress: () => follow(decide(isAllowed)),
  });
  return (
    <ButtonFooter
      secondary={{ ...button(false), titleStyle: !isResting && { color: danger } }}
      primary={button(true)}
    />
  );
}

/** The devices that wait to be let in, the last one first. */
export const PendingList = observer(function PendingList(props: PendingListProps) {
  const { check, presses, isWorking, follow } = props;
  const [count, setCount] = useState(PAGE);
  const isChecked = AppSession.systemConfig.checkDeviceLogin ?? false;
  const shown = isChecked ? CompanyStore.devices.slice(0, count) : noDevices;
  const draw = useCallback(
    ({ item }: { item: DeviceRecord }) => <DeviceItem isChecked device={item} presses={presses} />,
    [presses],
  );

  // With the check turned off there is nothing to read; whether it is off, an old setting does not tell.
  const loaded = isChecked || check.state === 'ready' ? loadedOf(CompanyStore, CompanyStore.devices) : check;
  return (
    <Rest of={shown.map(keyOf).join()} isMoving={isWorking || CompanyStore.refreshing}>
      <LoadedList
        loaded={withData(loaded, () => shown)}
        placeholder={<DeviceSkeleton />}
        empty={{ picture: 'ic_empty_request_login', text: strings('text_empty_request_login') }}
      >
        {(list) => (
          <FlashList
            {...list}
            keyExtractor={keyOf}
            renderItem={draw}
            contentContainerStyle={styles.list}
            onEndReachedThreshold={0.5}
            onEndReached={() => count < CompanyStore.devices.length && setCount(count + PAGE)}
          />
        )}
      </LoadedList>
      {shown.length > 0 && <Decisions devices={shown} follow={follow} />}
    </Rest>
  );
});

const styles = StyleSheet.create({ list: { paddingBottom: 15 } });
