import { useEffect, useEffectEvent, useImperativeHandle, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Connection } from '@/platform/printer';
import { RootNavigation } from '@/core/navigation';
import { strings, type TextKey } from '@/core/texts';
import { KWBButtonGroup, KWBIcon, KWBText, KWBView } from '../basics';
import { EmptyState } from '../emptyState';
import { Loading } from '../load';
import { ItemList } from '../pickers';
import { longestSheet, Sheet, useSheet, type SheetHandle, type SheetOptions } from '../sheets';
import { appStyles, colors } from '../theme';
import { addressOf } from './devices';
import { useChooser, type ChooserEvents, type PrintOutcome } from './useChooser';

export interface PrinterSheetProps extends ChooserEvents {
  ref?: Ref<SheetHandle>;
  title?: string;
  options?: SheetOptions;
}

type Chooser = ReturnType<typeof useChooser>;

const connections = ['BLE', 'LAN'];
const noConnection: Partial<Record<string, TextKey>> = {
  off: 'error_bluetooth_off',
  denied: 'error_bluetooth_denied',
  blocked: 'message_alert_block_permission',
};

/** One line above the list, on what goes on or what came of it. */
function Notice({ icon, color, text }: { icon: string; color?: string; text: TextKey }) {
  return (
    <KWBView define="divider" role="status" style={[appStyles.row, appStyles.divider, styles.notice]}>
      <KWBIcon name={icon} color={color} size={22} />
      <KWBText define="text" style={[appStyles.subtext, styles.text]}>
        {strings(text)}
      </KWBText>
    </KWBView>
  );
}

const Outcome = ({ text, isDone }: PrintOutcome) => (
  <Notice
    icon={isDone ? 'checkmark-circle' : 'alert-circle'}
    color={isDone ? colors.green : colors.errorTextColor}
    text={text}
  />
);

const Manufacturers = ({ manufacturers, search }: Chooser) => (
  <ItemList
    searching={false}
    source={manufacturers}
    picked={[]}
    map={{ text: 'text', subtext: 'subtext' }}
    renderEnd={() => <KWBIcon name="chevron-forward-outline" size={20} />}
    onPress={(manufacturer) => void search(manufacturer)}
  />
);

function Devices({ connection, devices, isSearching, choose }: Chooser) {
  const isBluetooth = connection === Connection.BLUETOOTH;
  if (devices.length === 0) {
    const none = isBluetooth ? 'error_no_bluetooth_printer' : 'error_no_network_printer';
    return <EmptyState text={strings(isSearching ? 'text_searching' : none)} />;
  }
  return (
    <ItemList
      searching={false}
      source={devices}
      picked={[]}
      renderText={({ name = '' }) => name}
      renderSubtext={addressOf}
      renderEnd={() => <KWBIcon name={isBluetooth ? 'bluetooth-outline' : 'wifi-outline'} size={20} />}
      onPress={(device) => void choose(device)}
    />
  );
}

function Content(chooser: Chooser) {
  const { step, readiness, isSending, outcome, connection, setConnection, open } = chooser;
  const reason = noConnection[readiness ?? ''];
  return (
    <>
      {step === 'manufacturers' && (
        <KWBButtonGroup
          buttons={connections}
          selectedIndex={connection}
          containerStyle={styles.connections}
          onPress={(index) => setConnection(index === 0 ? Connection.BLUETOOTH : Connection.NETWORK)}
        />
      )}
      {isSending && <Notice icon="hand-right-outline" text="message_alert_no_close_print" />}
      {outcome && <Outcome {...outcome} />}
      {readiness === undefined && <Loading />}
      {reason && <EmptyState text={strings(reason)} onRetry={() => void open()} />}
      {readiness === 'ready' && (step === 'manufacturers' ? <Manufacturers {...chooser} /> : <Devices {...chooser} />)}
    </>
  );
}

/** Finds and connects a printer. It opens as soon as it is drawn. */
export default function PrinterSheet({ ref, title, options, ...events }: PrinterSheetProps) {
  const sheet = useSheet();
  const chooser = useChooser(events);
  const { step, open, release, goBack, leave } = chooser;

  const show = useEffectEvent(() => {
    sheet.show();
    void open();
  });
  useEffect(() => show(), []);
  useImperativeHandle(ref, () => ({
    show() {
      sheet.show();
      void open();
    },
    hide(callback) {
      leave();
      sheet.hide(callback);
    },
  }));

  const closed = {
    isVisible: sheet.isVisible,
    hide() {
      sheet.hide();
      void release();
    },
  };
  function openSettings() {
    leave();
    sheet.hide();
    RootNavigation.navigate('Setting');
  }
  return (
    <Sheet
      sheet={closed}
      title={title}
      options={options}
      height={longestSheet}
      onBack={step === 'devices' ? () => void goBack() : undefined}
      headerRight={
        <KWBIcon
          name="settings-outline"
          accessibilityLabel={strings('screen_setting')}
          containerStyle={appStyles.action}
          onPress={openSettings}
        />
      }
    >
      <View style={styles.content}>
        <Content {...chooser} />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1 },
  connections: { marginHorizontal: 15, marginBottom: 10 },
  notice: { paddingHorizontal: 15, paddingVertical: 10, gap: 10 },
  text: { flex: 1 },
});
