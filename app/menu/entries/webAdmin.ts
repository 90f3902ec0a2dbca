import { CryptoUtil } from '@/core/cipher';
import { RootNavigation } from '@/core/navigation';
import { lastSignIn } from '@/core/session';
import { AppEnvironment } from '@/core/settings';

/** Where the web admin lands whoever has just signed in. */
const SIGNED_IN = '/?t=';

/** The operators' web admin, signed in as on this device. Without a name and password it asks for them. */
function signInPage(): string {
  const { username = '', password = '' } = lastSignIn.read() ?? {};
  const hash = CryptoUtil.encryptOPX(`username=${username}&password=${password}`);
  return `${AppEnvironment.OPX_HOME_URL}?hash=${encodeURIComponent(hash)}`;
}

/** Opens the start page of the web admin, or a part of it. */
export function openWebAdmin(part?: '/reports' | '/customers') {
  RootNavigation.navigate('Web', {
    uri: signInPage(),
    ...(part && { suffix: SIGNED_IN, subdomain: part }),
    ...(part === '/reports' && { isOrientation: true }),
  });
}
