import { withinTime } from '../withinTime';
import { spoken } from './languages';
import { PATIENCE } from './patience';
import type { Link, Ports, PrinterPage, PrinterTarget } from './types';

/** So much goes out at once. A slow link needs some seconds for it. */
const PORTION = 16_384;

async function send(link: Link, bytes: Uint8Array, question: Uint8Array): Promise<boolean> {
  for (let start = 0; start < bytes.length; start += PORTION) {
    if (!(await withinTime(link.write(bytes.subarray(start, start + PORTION)), PATIENCE))) return false;
  }
  return link.confirm === undefined || Boolean(await withinTime(link.confirm(question), PATIENCE));
}

const isSame = (a: PrinterTarget, b: PrinterTarget) =>
  a.connection === b.connection && a.brand === b.brand && a.address === b.address;

/** The one printer that the app is connected to, whichever screen has chosen it. */
export function createPrinter({ prepare, findDevices, open }: Ports) {
  let held: { target: PrinterTarget; link?: Link } | undefined;
  let last: Promise<unknown> = Promise.resolve();

  /** Two screens may want the printer: neither cuts off what the other is sending. */
  function inTurn<Value>(work: () => Promise<Value>): Promise<Value> {
    const own = last.then(work);
    last = own.catch(() => undefined);
    return own;
  }

  async function release() {
    const link = held?.link;
    held = undefined;
    if (link) await withinTime(link.close(), PATIENCE);
  }

  async function connect(target: PrinterTarget): Promise<boolean> {
    if (held && isSame(held.target, target)) return true;
    await release();
    const own: typeof held = { target };
    const opening = open[target.connection](target.address, () => {
      if (held === own) held = undefined;
    });
    own.link = await withinTime(opening, PATIENCE);
    if (own.link) held = own;
    // One that answers too late is not wanted any more.
    else void opening.then((link) => link?.close()).catch(() => undefined);
    return held === own;
  }

  async function print(target: PrinterTarget, page: PrinterPage): Promise<boolean> {
    const link = held && isSame(held.target, target) ? held.link : undefined;
    if (!link) return false;
    try {
      const { bytes, question } = spoken(target.brand, page);
      if (await send(link, bytes, question)) return true;
    } catch {
      // A picture that cannot be read is no printed page.
    }
    await release();
    return false;
  }

  return {
    prepare,
    findDevices,
    /** The printer that is connected now. */
    connected: () => held?.target,
    /** Uses an open way again; another printer is released first. */
    connect: (target: PrinterTarget) => inTurn(() => connect(target)),
    /** True when the whole page is with the printer. After a failure it has to be connected anew. */
    print: (target: PrinterTarget, page: PrinterPage) => inTurn(() => print(target, page)),
    disconnect: () => inTurn(release),
  };
}
