import { useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { addressAt, emptyTrail, step, visit, type Trail } from './trail';
import type { PageFailure, WebViewProps } from './types';

interface Opened {
  address: string;
  /** Each opening gets a frame of its own, also that of the same address once more. */
  number: number;
}

const whole = (address: string) => new URL(address, window.location.href);
const isOwn = (address: string) => whole(address).origin === window.location.origin;

/** Browsers let nobody look into a page of another origin. */
function documentIn(frame: HTMLIFrameElement | null): Document | undefined {
  try {
    return frame?.contentDocument ?? undefined;
  } catch {
    return undefined;
  }
}

function run(frame: HTMLIFrameElement | null, script: string) {
  const page = documentIn(frame);
  if (!page || !script) return;
  const element = page.createElement('script');
  element.textContent = script;
  page.documentElement.append(element);
  element.remove();
}

/** A frame does not tell that its page never came. Asking once more does. */
async function failureOf(address: string): Promise<PageFailure | undefined> {
  try {
    await fetch(address, { redirect: 'manual' });
    return undefined;
  } catch (error) {
    return { code: 'ERR_CONNECTION', reason: error instanceof Error ? error.message : '' };
  }
}

/** All that a page may do outside a frame, but put another page in the place of the app. */
const allowed = [
  'allow-downloads',
  'allow-forms',
  'allow-modals',
  'allow-orientation-lock',
  'allow-pointer-lock',
  'allow-popups',
  'allow-popups-to-escape-sandbox',
  'allow-presentation',
  'allow-same-origin',
  'allow-scripts',
  'allow-storage-access-by-user-activation',
  'allow-top-navigation-to-custom-protocols',
].join(' ');

/** A frame in the app's page. Extra headers and private pages exist on phones only. */
export default function FrameWebView(props: WebViewProps) {
  const { ref, source, scheme, javascript = '', onState, onMessage, renderFailure } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const trail = useRef(emptyTrail);
  const [opened, setOpened] = useState<Opened>();
  const [isLoading, setLoading] = useState(true);
  const [failure, setFailure] = useState<PageFailure>();

  const open = useCallback((to: Trail) => {
    if (!addressAt(to)) return;
    trail.current = to;
    setFailure(undefined);
    setOpened((last) => ({ address: addressAt(to), number: (last?.number ?? 0) + 1 }));
  }, []);

  useEffect(() => open(visit(trail.current, whole(source.uri).href)), [source, open]);

  useImperativeHandle(
    ref,
    () => ({
      goBack: () => open(step(trail.current, -1)),
      goForward: () => open(step(trail.current, 1)),
      reload: () => open(trail.current),
      inject: (script) => run(frame.current, script),
    }),
    [open],
  );

  useEffect(() => {
    const hear = ({ source: sender, origin, data }: MessageEvent) => {
      const shown = addressAt(trail.current);
      const isExpected = sender === frame.current?.contentWindow && shown !== '' && origin === whole(shown).origin;
      if (isExpected && typeof data === 'string') onMessage?.(data, origin);
    };
    window.addEventListener('message', hear);
    return () => window.removeEventListener('message', hear);
  }, [onMessage]);

  async function onLoad(loaded: HTMLIFrameElement) {
    const page = documentIn(loaded);
    const asked = addressAt(trail.current);
    const isHidden = !page && isOwn(asked);
    const found = isHidden ? await failureOf(asked) : undefined;
    if (frame.current !== loaded) return;
    setFailure(found);
    setLoading(false);
    // A page of another origin that a link has led to has no address that could be known.
    const address = page ? page.URL : isHidden && !found ? '' : asked;
    trail.current = visit(trail.current, address);
    run(loaded, javascript);
    onState?.({
      url: address,
      title: page?.title ?? '',
      canGoBack: addressAt(trail.current, -1) !== '',
      canGoForward: addressAt(trail.current, 1) !== '',
    });
  }

  return (
    <View style={styles.fill}>
      {opened && (
        <iframe
          key={opened.number}
          ref={frame}
          src={opened.address}
          sandbox={allowed}
          title={whole(opened.address).host}
          style={{ flex: 1, minHeight: 0, border: 0, background: 'white', colorScheme: scheme }}
          onLoad={({ currentTarget }) => void onLoad(currentTarget)}
        />
      )}
      {isLoading && <ActivityIndicator style={StyleSheet.absoluteFill} />}
      {failure && renderFailure && <View style={StyleSheet.absoluteFill}>{renderFailure(failure)}</View>}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
