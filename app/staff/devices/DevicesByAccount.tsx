import { FlashList } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppSession } from '@/core/session';
import { listSearch } from '@/core/text';
import { strings } from '@/core/texts';
import { CompanyStore, readDevices } from '@/data/stores';
import type { AccountRecord, DeviceRecord } from '@/domain/records';
import { KWBAction, KWBIcon, KWBSearchBox, KWBSkeleton, whenDragged } from '@/ui';
import { LoadedList, loadedOf, Placeholders, useLoad, withData } from '@/ui/load';
import { Rest } from '@/ui/rest';
import { useReturn } from '@/ui/screen';
import { useColors } from '@/ui/theme';
import { DeviceSkeleton } from '../skeletons';
import { DeviceItem, type DevicePresses } from './DeviceItem';

const PAUSE = 600;

/** What is looked for, once nobody has typed for a moment. */
function useSettled(keyword: string) {
  const [settled, setSettled] = useState(keyword);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(keyword), PAUSE);
    return () => clearTimeout(timer);
  }, [keyword]);
  return { settled: keyword && settled, isTyping: keyword !== '' && keyword !== settled };
}

interface AccountRowProps {
  username: string;
  isChosen?: boolean;
  onPress: () => void;
}

function AccountRow({ username, isChosen, onPress }: AccountRowProps) {
  const { link } = useColors();
  const icon = isChosen ? 'chevron-down-outline' : 'chevron-forward-outline';
  return (
    <KWBAction
      title={username}
      iconLeft={<KWBIcon name={icon} size={20} color={link} />}
      style={styles.account}
      titleStyle={styles.text}
      onPress={onPress}
    />
  );
}

const AccountSkeleton = () => (
  <KWBSkeleton style={styles.account}>
    <View style={styles.bar} />
  </KWBSkeleton>
);

const keyOf = ({ id }: { id: string }) => id;
const drawAccount = ({ item }: { item: AccountRecord }) => (
  <AccountRow username={item.username} onPress={() => CompanyStore.setTarget(item)} />
);

const Accounts = observer(function Accounts({ keyword }: { keyword: string }) {
  const { accounts } = CompanyStore;
  const { settled, isTyping } = useSettled(keyword);
  const search = useMemo(
    () => listSearch(accounts, ({ username }) => username, undefined, { isAnywhere: true }),
    [accounts],
  );
  if (isTyping) {
    return (
      <Placeholders>
        <AccountSkeleton />
      </Placeholders>
    );
  }
  return (
    <LoadedList
      loaded={withData(loadedOf(CompanyStore, accounts), () => search(settled))}
      placeholder={<AccountSkeleton />}
    >
      {(list) => (
        <FlashList
          {...list}
          keyExtractor={keyOf}
          keyboardDismissMode={whenDragged}
          keyboardShouldPersistTaps="handled"
          renderItem={drawAccount}
        />
      )}
    </LoadedList>
  );
});

interface DecidingProps {
  presses: DevicePresses;
  /** A decision is on its way. */
  isWorking: boolean;
}

/** All devices of one account, whatever was decided on them. */
const Devices = observer(function Devices({ username, presses, isWorking }: DecidingProps & { username: string }) {
  const loaded = useLoad(username, () => readDevices({ username }));
  const { reload } = loaded;
  useReturn(reload);
  // A decision, also one in the list of those that wait, reads the company's devices anew.
  const { refreshing } = CompanyStore;
  const wasRefreshing = useRef(refreshing);
  useEffect(() => {
    if (wasRefreshing.current && !refreshing) void reload();
    wasRefreshing.current = refreshing;
  }, [refreshing, reload]);
  const isChecked = AppSession.systemConfig.checkDeviceLogin ?? false;
  const draw = useCallback(
    ({ item }: { item: DeviceRecord }) => <DeviceItem hasMark device={item} isChecked={isChecked} presses={presses} />,
    [isChecked, presses],
  );
  return (
    <Rest of={loaded.state === 'ready' && loaded.data} isMoving={isWorking || refreshing || loaded.isReloading}>
      <LoadedList
        loaded={loaded}
        placeholder={<DeviceSkeleton />}
        empty={{ picture: 'ic_empty_request_login', text: strings('text_empty_request_login') }}
      >
        {(list) => (
          <FlashList
            {...list}
            keyExtractor={keyOf}
            keyboardDismissMode={whenDragged}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.list}
            renderItem={draw}
          />
        )}
      </LoadedList>
    </Rest>
  );
});

/** The company's accounts, and the devices of the one that was chosen. */
export const DevicesByAccount = observer(function DevicesByAccount(deciding: DecidingProps) {
  const [keyword, setKeyword] = useState('');
  const { target } = CompanyStore;
  function search(text: string) {
    setKeyword(text);
    // Typing looks for another account.
    CompanyStore.setTarget(undefined);
  }
  return (
    <View style={styles.frame}>
      <KWBSearchBox
        style={styles.search}
        placeholder={strings('input_search_account')}
        value={keyword}
        maxLength={128}
        onChangeText={search}
      />
      {target ? (
        <>
          <AccountRow isChosen username={target.username} onPress={() => CompanyStore.setTarget(undefined)} />
          <Devices username={target.username} {...deciding} />
        </>
      ) : (
        <Accounts keyword={keyword} />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  search: { marginHorizontal: 15, marginVertical: 15 },
  account: { minHeight: 44, paddingHorizontal: 15, gap: 8, justifyContent: 'flex-start' },
  text: { flex: 1 },
  bar: { width: '50%', height: 12 },
  list: { paddingBottom: 15 },
});
