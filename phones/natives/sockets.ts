import { connect, type Socket } from 'node:net';
import { DeviceEventEmitter, Platform } from 'react-native';

/** Nobody answers there, as in a network without the printer. */
export const SILENT = '10.255.255.1';
/** How long the system itself goes on trying. */
const SYSTEM_PATIENCE = 127_000;

const sockets = new Map<number, Socket>();
const tell = (event: string, about: object) => DeviceEventEmitter.emit(event, about);

/** Android connects and lets go on two threads; whoever comes third waits. */
const threads = Platform.OS === 'android' ? 2 : Infinity;
const waiting: (() => Promise<void>)[] = [];
let busy = 0;
function run(job: () => Promise<void>) {
  if (busy === threads) return void waiting.push(job);
  busy += 1;
  void job().finally(() => {
    busy -= 1;
    const next = waiting.shift();
    if (next) run(next);
  });
}

async function open(id: number, host: string, port: number, patience: number) {
  if (host === SILENT) {
    await new Promise((resolve) => setTimeout(resolve, patience));
    tell('error', { id, error: 'connect timed out' });
    return;
  }
  const socket = connect({ host, port });
  sockets.set(id, socket);
  socket.on('data', (data) => tell('data', { id, data: data.toString('base64') }));
  socket.on('end', () => tell('end', { id }));
  socket.on('close', (hadError) => tell('close', { id, hadError }));
  await new Promise<void>((done) => {
    socket.on('connect', () => {
      tell('connect', { id, connection: { remoteAddress: host, remotePort: port, remoteFamily: 'IPv4' } });
      done();
    });
    socket.on('error', ({ message }) => {
      tell('error', { id, error: message });
      done();
    });
  });
}

const close = (id: number) =>
  run(async () => {
    const socket = sockets.get(id);
    if (!sockets.delete(id)) return;
    // What the other side still says interests nobody.
    socket?.removeAllListeners().on('error', () => undefined);
    socket?.destroy();
    tell('close', { id, hadError: false });
  });

/** Follows TcpSocketModule.java and TcpSockets.m of react-native-tcp-socket. */
export const TcpSockets = {
  addListener: () => undefined,
  removeListeners: () => undefined,
  connect: (id: number, host: string, port: number, { connectTimeout }: { connectTimeout?: number }) =>
    run(() => open(id, host, port, connectTimeout || SYSTEM_PATIENCE)),
  write(id: number, data: string, msgId: number) {
    sockets.get(id)?.write(Buffer.from(data, 'base64'), (error) => tell('written', { id, msgId, err: error?.message }));
  },
  end: close,
  destroy: close,
};
