import { Connection } from '@/platform/printer';

/** A family of printers that are found and spoken to in the same way; `text` is the brand. */
export interface PrinterManufacturer {
  id: number;
  text: string;
  subtext: string;
  /** Looked for in the names of devices. */
  pattern: string;
  platform: { android: boolean; ios: boolean };
  connections: Connection[];
}

/** Remote features that open the printers on the network to a user. */
export interface NetworkPrinting {
  receipts: boolean;
  labels: boolean;
}

const both = (isOffered: boolean) => ({ android: isOffered, ios: isOffered });
const bluetooth = [Connection.BLUETOOTH];
const network = [Connection.NETWORK];

type Row = [text: string, subtext: string, pattern: string, PrinterManufacturer['platform'], Connection[]];

export const manufacturersFor = ({ receipts, labels }: NetworkPrinting): PrinterManufacturer[] => {
  const rows: Row[] = [
    ['Sunmi', 'V1s, P2 Pro', 'Printer', { android: true, ios: false }, bluetooth],
    ['HPRT', 'HM-A300', 'HM', both(true), bluetooth],
    ['TV', 'MPT-III', 'MPT', both(false), bluetooth],
    ['Xprinter', 'All', '', both(true), bluetooth],
    ['StarPOS', 'B08', 'Printer', both(false), bluetooth],
    ['Xprinter (Receipt)', 'All', '', both(receipts), network],
    ['ZyWell (Receipt)', 'All', '', both(receipts), network],
    ['Xprinter (Label)', 'All', '', both(labels), network],
    ['ResPos (Label)', 'RP-400UE', '', both(labels), network],
    ['Others', 'All', 'Printer|MPT|MTP|MJ|GP|MT|PT|XP|P', both(true), bluetooth],
  ];
  return rows.map(([text, subtext, pattern, platform, connections], id) => ({
    id,
    text,
    subtext,
    pattern,
    platform,
    connections,
  }));
};

export const offered = (
  manufacturers: readonly PrinterManufacturer[],
  connection: Connection,
  os: keyof PrinterManufacturer['platform'],
) => manufacturers.filter(({ platform, connections }) => platform[os] && connections.includes(connection));
