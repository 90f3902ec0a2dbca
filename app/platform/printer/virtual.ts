/*
 * Lets a browser page find and use printers by sending each step as a request to its own origin.
 * Opening yields a link id that later writes and the close pass back; a refused write also reports
 * the link as lost.
 */
import { Connection, type BluetoothDevice, type Open, type Ports, type Readiness } from './types';

interface Surroundings {
  readiness: Readiness;
  devices: BluetoothDevice[];
}

/**
 * With a body it is a POST, without one a GET. A refusal gives undefined, a network failure
 * rejects.
 */
async function ask<Answer>(path: string, body?: object): Promise<Answer | undefined> {
  const reply = await fetch(`/printers/${path}`, body && { method: 'POST', body: JSON.stringify(body) });
  return reply.ok ? ((await reply.json()) as Answer) : undefined;
}

/**
 * One character per byte keeps btoa within its range: 72, 105 becomes "Hi" and then "SGk=".
 */
const textOf = (bytes: Uint8Array) => btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));

const openVia =
  (connection: Connection): Open =>
  async (address, onLost) => {
    const opened = await ask<{ link: string }>('open', { connection, address });
    if (!opened) return undefined;
    const { link } = opened;
    return {
      async write(bytes) {
        // Whatever JSON an accepted write returns counts as written, even null.
        const isWritten = (await ask('write', { link, data: textOf(bytes) })) !== undefined;
        if (!isWritten) onLost();
        return isWritten;
      },
      async close() {
        await ask('close', { link });
      },
    };
  };

/** A browser reaches no printer: the local back end has some that take the same bytes. */
export const virtualPorts: Ports = {
  async prepare() {
    const found = await ask<Surroundings>('bluetooth').catch(() => undefined);
    return found?.readiness ?? 'off';
  },
  async findDevices(onFound) {
    const found = await ask<Surroundings>('bluetooth').catch(() => undefined);
    onFound(found?.devices ?? []);
  },
  open: { [Connection.BLUETOOTH]: openVia(Connection.BLUETOOTH), [Connection.NETWORK]: openVia(Connection.NETWORK) },
};
