import { Platform } from 'react-native';
import type { Characteristic } from 'react-native-ble-manager';
import type { Link, Open } from './types';

/** Every device has these; they hold its name and its like, and nobody prints there. */
const general = /^(0000)?18(00|01|0a)/i;

/** Bytes of a packet that the connection keeps for itself. */
const OVERHEAD = 3;
const LARGEST = 512;

/** Where a device takes what is to be printed. An outlet that acknowledges each packet loses none. */
function outletIn(characteristics: readonly Characteristic[] = []): Characteristic | undefined {
  const open = characteristics.filter(({ service }) => !general.test(service));
  return (
    open.find(({ properties }) => properties.Write) ?? open.find(({ properties }) => properties.WriteWithoutResponse)
  );
}

/** The library itself throws where its native half is missing. */
export const loadManager = async () => (await import('react-native-ble-manager')).default;

/** A Bluetooth printer over low energy: all that iPhones allow, and what Android falls back to. */
export const openLowEnergy: Open = async (id, onLost) => {
  const manager = await loadManager();
  const packetSize = () =>
    Platform.OS === 'android'
      ? manager.requestMTU(id, LARGEST).then((size) => size - OVERHEAD)
      : manager.getMaximumWriteValueLengthForWithResponse(id);

  await manager.connect(id);
  const { characteristics } = await manager.retrieveServices(id);
  const outlet = outletIn(characteristics);
  if (!outlet) {
    await manager.disconnect(id);
    return undefined;
  }
  const { service, characteristic, properties } = outlet;
  const size = await packetSize().catch(() => undefined);
  const listening = manager.onDisconnectPeripheral(({ peripheral }) => {
    if (peripheral === id) onLost();
  });
  const link: Link = {
    async write(bytes) {
      const send = properties.Write ? manager.write.bind(manager) : manager.writeWithoutResponse.bind(manager);
      await send(id, service, characteristic, Array.from(bytes), size);
      return true;
    },
    async close() {
      listening.remove();
      await manager.disconnect(id);
    },
  };
  return link;
};
