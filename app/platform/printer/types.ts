/** How a printer is reached; the numbers stand in the stored choice of a printer. */
export const Connection = { BLUETOOTH: 0, NETWORK: 1 } as const;
export type Connection = (typeof Connection)[keyof typeof Connection];

/** A Bluetooth device with all that the system says about it. */
export interface BluetoothDevice {
  id: string;
  name?: string;
  [field: string]: unknown;
}

/** Whether Bluetooth can be used, and if not, what stands in the way. "blocked" is refused for good. */
export type Readiness = 'ready' | 'denied' | 'blocked' | 'off';

/** An open way to one printer. */
export interface Link {
  /** False when not all of it went out. */
  write(bytes: Uint8Array): Promise<boolean>;
  /** Whether the printer is still there after the last byte; a way that tells with each byte needs no such question. */
  confirm?(question: Uint8Array): Promise<boolean>;
  close(): Promise<void>;
}

/** Nothing when the printer does not answer. */
export type Open = (address: string, onLost: () => void) => Promise<Link | undefined>;

/** The device's ways to printers. */
export interface Ports {
  /** Asks for the permissions and for Bluetooth to be switched on. */
  prepare(): Promise<Readiness>;
  /** Hands over the devices known so far, each time that there are more; resolves when there will be no others. */
  findDevices(onFound: (devices: readonly BluetoothDevice[]) => void): Promise<void>;
  open: Record<Connection, Open>;
}

/** A printer as it was chosen. */
export interface PrinterTarget {
  connection: Connection;
  brand: string;
  address: string;
  name: string;
}

export interface PrinterPage {
  /** A label's size in millimetres; receipts have none. */
  w?: number;
  h?: number;
  /** In the printer's dots. */
  width: number;
  height: number;
  /** A JPEG picture as Base64 text. */
  uri: string;
}
