import { isLoopback } from '@/platform/loopback';
import { tokenAddresses } from '@/core/settings';

const ownPage = () => (typeof location === 'undefined' ? undefined : location.href);

function parse(address: string): URL | undefined {
  try {
    return new URL(address, ownPage());
  } catch {
    return undefined;
  }
}

const trustedOrigins = new Set(
  tokenAddresses.flatMap((address) => {
    const url = parse(address);
    const isSafe = url && (url.protocol === 'https:' || isLoopback(url.hostname) || url.origin === parse('/')?.origin);
    return isSafe ? [url.origin] : [];
  }),
);

/** The user's token goes to the configured services alone: same scheme, host and port, over https or on this machine. */
export function mayCarryToken(address: string): boolean {
  const url = parse(address);
  return url !== undefined && !url.username && trustedOrigins.has(url.origin);
}

/** An address from outside as it was understood; nothing unless it leads into the web. Written otherwise, a reader might see another one in it. */
export function webAddress(address: string, base?: string): string | undefined {
  if (!URL.canParse(address, base)) return undefined;
  const { protocol, href } = new URL(address, base);
  return protocol === 'http:' || protocol === 'https:' ? href : undefined;
}
