/*
 * Draws the rows that set up printing on this device: switches for kept connections, the paper,
 * the printer and, where a feature allows it, the network addresses. Rendering reads the stored
 * preferences directly, so their writes go through one helper that stores first and then forces a
 * render. Pressing a row opens its sheet through a ref, and what is picked there comes back
 * through the same helper. Addresses are the exception: they stay a draft in state until their
 * sheet reports that it is done.
 */
import { useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { Connection } from '@/platform/printer';
import { strings } from '@/core/texts';
import { KWBControl } from '@/data/control';
import { KWBIcon, KWBInputPicker, KWBPrinter, KWBText, type SheetHandle } from '@/ui';
import { SettingRow, SwitchField } from '@/ui/form';
import { chosenPaper, choosePaper, printerPreferences, useBurst, type PrinterDevice } from '@/ui/printer';
import { PaperChoice } from '../frame';

/**
 * Either feature is enough to show the row of addresses.
 */
const networkFeatures = ['featurePrintReceiptViaLan', 'featurePrintLabelViaLan'];

/** Whether a printer stays connected when its sheet closes. Android keeps no network printer. */
const kept =
  Platform.OS === 'ios'
    ? ([
        [Connection.BLUETOOTH, 'bluetooth-outline', 'BLE'],
        [Connection.NETWORK, 'wifi-outline', 'LAN'],
      ] as const)
    : ([[Connection.BLUETOOTH, 'bluetooth-outline', 'BLE']] as const);

/**
 * Maker and device joined by a bar: maker A with device B reads A|B.
 */
const nameOf = ({ manufacturer, device }: PrinterDevice) => `${manufacturer.text}|${device.name}`;

function Value({ text }: { text: string }) {
  return (
    <View style={styles.value}>
      <KWBText as="subtext" style={styles.text}>
        {text}
      </KWBText>
      <KWBIcon name="chevron-down-outline" size={18} />
    </View>
  );
}

/** The rows of the device's settings about printers and paper. */
export function PrinterSettings() {
  const printers = useRef<SheetHandle>(null);
  const addresses = useRef<SheetHandle>(null);
  // Asked once, when the screen mounts. A feature that is turned on later shows its row only after
  // the screen is opened again.
  const [hasNetwork] = useState(() => networkFeatures.some((name) => KWBControl.featureFor(name)));
  // One string holds all addresses, parted by ~, so a~b appears in the row as two lines.
  const [typed, setTyped] = useState(printerPreferences.addresses);
  const [, setChanges] = useState(0);
  const burst = useBurst();
  /** What is stored is shown; nothing else holds it. */
  const store = (write: () => void) => {
    // The write has to come first, since the render that the counter causes reads the preferences
    // again. The count itself is not used.
    write();
    setChanges((count) => count + 1);
  };
  const { printer } = printerPreferences;

  function choosePrinter(chosen: PrinterDevice) {
    // Choices that follow the first within a burst are dropped, so they cannot overwrite it.
    if (burst.isFirst()) store(() => printerPreferences.choose(chosen));
  }
  function storeAddresses() {
    // An emptied field is not stored. The draft returns to the stored addresses, so the row goes
    // on showing what is in force.
    if (typed) store(() => (printerPreferences.addresses = typed));
    else setTyped(printerPreferences.addresses);
  }
  return (
    <>
      {kept.map(([connection, icon, name]) => (
        <SwitchField
          key={name}
          icon={icon}
          label={`${strings('text_connecting_printer')} (${name})`}
          isOn={printerPreferences.staysConnected(connection)}
          onTurn={(isKept) => store(() => printerPreferences.stayConnected(connection, isKept))}
        />
      ))}
      <SettingRow icon="receipt-outline" label={strings('text_paper')}>
        <PaperChoice paper={chosenPaper() ?? undefined} onChosen={(paper) => store(() => choosePaper(paper))} />
      </SettingRow>
      <SettingRow icon="print-outline" label={strings('text_printer')} onPress={() => printers.current?.show()}>
        <Value text={printer ? nameOf(printer) : strings('text_select_printer')} />
      </SettingRow>
      {hasNetwork && (
        <SettingRow icon="link-outline" label={strings('text_ip_printer')} onPress={() => addresses.current?.show()}>
          <Value text={typed.replaceAll('~', '\n')} />
        </SettingRow>
      )}
      <KWBPrinter
        ref={printers}
        title={strings('text_select_printer')}
        onPrinted={(connection, manufacturer, device) => choosePrinter({ connection, manufacturer, device })}
      />
      <KWBInputPicker
        ref={addresses}
        title={strings('text_select_printer')}
        value={typed}
        onPicked={setTyped}
        onDone={storeAddresses}
      />
    </>
  );
}

const styles = StyleSheet.create({
  value: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  text: { flexShrink: 1, textAlign: 'right' },
});
