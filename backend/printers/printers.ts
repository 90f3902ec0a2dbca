import { createServer, type AddressInfo, type Server } from 'node:net';
import { readerOf, type PrinterLanguage } from './reader';

/** 0 Bluetooth, 1 network: as clients number them. */
type Connection = 0 | 1;

interface VirtualPrinter {
  connection: Connection;
  address: string;
  name: string;
  language: PrinterLanguage;
}

export interface Paper {
  printer: string;
  language: PrinterLanguage;
  rows: Buffer[];
}

const seeds: readonly VirtualPrinter[] = [
  { connection: 0, address: 'DC:0D:30:11:22:01', name: 'InnerPrinter', language: 'receipt' },
  { connection: 0, address: 'DC:0D:30:11:22:02', name: 'HM-A300-7F21', language: 'receipt' },
  { connection: 0, address: 'DC:0D:30:11:22:03', name: 'XP-P323B', language: 'receipt' },
  { connection: 1, address: '192.168.1.50', name: 'Quầy vé', language: 'receipt' },
  { connection: 1, address: '192.168.1.51', name: 'Tem hành lý', language: 'label' },
];

/** Paired as well, but nothing that prints. */
const headset = { id: '40:CA:63:11:22:09', name: 'Tai nghe' };

const asNew = () => ({
  papers: [] as Paper[],
  /** What a client is told when it asks for Bluetooth: "ready", "denied", "blocked" or "off". */
  readiness: 'ready',
  /** Nothing is paired. */
  isEmpty: false,
  /** The next page breaks off half-way. */
  failsNext: false,
});

type Take = (bytes: Buffer) => void;

/** Printers that a browser can reach, and a real one on the network. They outlive the world, as real ones do. */
export class Printers {
  state = asNew();
  private readonly links = new Map<string, Take>();
  private server: Server | undefined;

  clear() {
    this.state = asNew();
    this.links.clear();
  }

  /** Every client has to connect anew. */
  breakLinks() {
    this.links.clear();
  }

  list() {
    const { port } = this.server?.address() as AddressInfo;
    return [...seeds, { connection: 1, address: `127.0.0.1:${port}`, name: 'TCP', language: 'receipt or label' }];
  }

  devices() {
    if (this.state.isEmpty) return [];
    const printers = seeds.filter(({ connection }) => connection === 0);
    return [headset, ...printers.map(({ address, name }) => ({ id: address, name }))];
  }

  open(connection: number, address: string): string | undefined {
    const printer = seeds.find((one) => one.connection === connection && one.address === address);
    if (!printer) return undefined;
    const link = `${address} ${this.links.size + 1} ${Date.now()}`;
    this.links.set(link, this.paperTray(printer));
    return link;
  }

  /** False: the link is broken, or breaks now. */
  write(link: string, bytes: Buffer): boolean {
    const take = this.links.get(link);
    if (this.breaksOff()) this.links.delete(link);
    if (!take || !this.links.has(link)) return false;
    take(bytes);
    return true;
  }

  close(link: string) {
    this.links.delete(link);
  }

  private breaksOff() {
    const fails = this.state.failsNext;
    this.state.failsNext = false;
    return fails;
  }

  private paperTray({ name, language }: Pick<VirtualPrinter, 'name' | 'language'>, onQuestion?: () => void): Take {
    const onPaper = (rows: Buffer[]) => this.state.papers.push({ printer: name, language, rows });
    return readerOf(language, { onPaper, onQuestion });
  }

  /** The real printer knows both languages, by the first byte that it gets. */
  async listen(host: string) {
    const server = createServer((socket) => {
      let take: Take | undefined;
      socket.unref();
      socket.on('error', () => socket.destroy());
      socket.on('data', (bytes) => {
        if (this.breaksOff()) return socket.resetAndDestroy();
        const language = bytes[0] === 0x1b ? 'receipt' : 'label';
        take ??= this.paperTray({ name: 'TCP', language }, () => socket.write(Buffer.of(0x12)));
        return take(bytes);
      });
    });
    this.server = server;
    await new Promise<void>((resolve) => server.listen(0, host, resolve));
    // It holds nobody up who is done.
    server.unref();
  }

  async stop() {
    this.server?.close();
  }
}
