import { Platform } from 'react-native';
import type { Characteristic } from 'react-native-ble-manager';
import { withinTime } from '../withinTime';
import { CONNECTING } from './patience';
import type { Link, Open } from './types';

/** Every device has these; they hold its name and its like, and nobody prints there. */
const general = /^(0000)?18(00|01|0a)/i;

/** Bytes of a packet that the connection keeps for itself. */
const OVERHEAD = 3;
/** No device takes more at once, however large its packets are. */
const LONGEST = 512;

/** Where a device takes what is to be printed. An outlet that acknowledges each packet loses none. */
function outletIn(characteristics: readonly Characteristic[] = []): Characteristic | undefined {
  const open = characteristics.filter(({ service }) => !general.test(service));
  return (
    open.find(({ properties }) => properties.Write) ?? open.find(({ properties }) => properties.WriteWithoutResponse)
  );
}

/** The library itself throws where its native half is missing. */
export const loadManager = async () => (await import('react-native-ble-manager')).default;
export type Manager = Awaited<ReturnType<typeof loadManager>>;

/** The app shows ids in capitals, as Android has them; the library knows the devices of iPhones by small letters. */
const idOf = (address: string) => (Platform.OS === 'ios' ? address.toLowerCase() : address);

/** What fits into one packet. Longer ones would go in parts that the device has to put together, and few printers can. */
const packetOf = (manager: Manager, id: string) =>
  Platform.OS === 'ios'
    ? manager.getMaximumWriteValueLengthForWithoutResponse(id)
    : manager.requestMTU(id, LONGEST).then((size) => Math.min(size - OVERHEAD, LONGEST));

async function reach(manager: Manager, id: string) {
  await manager.connect(id);
  const outlet = outletIn((await manager.retrieveServices(id)).characteristics);
  return outlet && { ...outlet, size: await packetOf(manager, id).catch(() => undefined) };
}

/** A Bluetooth printer over low energy: all that iPhones allow, and what Android falls back to. */
export const openLowEnergy: Open = async (address, onLost) => {
  const manager = await loadManager();
  const id = idOf(address);
  const outlet = await withinTime(reach(manager, id), CONNECTING);
  if (!outlet) {
    // Left alone an iPhone goes on trying for ever, and a device that is connected is free for nobody else.
    await manager.disconnect(id);
    return undefined;
  }
  const { service, characteristic, properties, size } = outlet;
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
