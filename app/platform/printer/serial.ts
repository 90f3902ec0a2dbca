import { requireOptionalNativeModule } from 'expo';
import type { Open } from './types';

/** Android's serial link over Bluetooth. Its address is the device's id. */
interface SerialPrinter {
  open(address: string): Promise<void>;
  write(bytes: Uint8Array): Promise<void>;
  close(): Promise<void>;
}

/** Most receipt printers know no low energy. Builds without the module, and iPhones, go without this way. */
export const openSerial: Open = async (address) => {
  const serial = requireOptionalNativeModule<SerialPrinter>('SerialPrinter');
  if (!serial) return undefined;
  try {
    await serial.open(address);
  } catch {
    return undefined;
  }
  return {
    async write(bytes) {
      await serial.write(bytes);
      return true;
    },
    close: () => serial.close(),
  };
};
