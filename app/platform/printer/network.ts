import sockets from 'react-native-tcp-socket';
import { CONNECTING } from './patience';
import type { Link, Open } from './types';

/** Where printers listen, unless the address names another port. */
const PORT = 9100;

/** Printers that know no question stay silent: then nobody having hung up is the best that can be known. */
const SILENCE = 2000;

function placeOf(address: string) {
  const [host = '', port] = address.trim().split(':');
  return { host, port: Number(port) || PORT, connectTimeout: CONNECTING };
}

/** A printer on the network. */
export const openNetwork: Open = (address, onLost) =>
  new Promise<Link | undefined>((resolve) => {
    const socket = sockets.createConnection(placeOf(address), () => resolve({ write, confirm, close }));
    const ended = new Promise<false>((end) => {
      socket.on('error', () => socket.destroy());
      for (const event of ['error', 'close'] as const) socket.on(event, () => end(false));
    });
    void ended.then(() => {
      resolve(undefined);
      onLost();
    });

    async function write(bytes: Uint8Array) {
      const written = new Promise<boolean>((done) => socket.write(bytes, undefined, (error) => done(!error)));
      return Promise.race([ended, written]);
    }
    /** What was written may still lie on the way: only an answer tells that it has arrived. */
    async function confirm(question: Uint8Array) {
      let silence: ReturnType<typeof setTimeout> | undefined;
      const answered = new Promise<boolean>((done) => {
        socket.once('data', () => done(true));
        silence = setTimeout(() => done(true), SILENCE);
      });
      await write(question);
      return Promise.race([ended, answered]).finally(() => clearTimeout(silence));
    }
    async function close() {
      socket.destroy();
    }
  });
