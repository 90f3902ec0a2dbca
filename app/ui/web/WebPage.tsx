import { useImperativeHandle, useLayoutEffect, useMemo, useRef, useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { capture } from '@/platform/capture';
import { PdfView } from '@/platform/pdf';
import { WebView, type PageRequest, type PageState, type WebViewHandle } from '@/platform/webview';
import { strings } from '@/core/texts';
import { trackerOf } from '@/core/tracking';
import { openLink } from '@/data/control';
import { KWBContainer } from '../basics';
import { renderHeaderBackImage, useScreen, type ScreenProps } from '../screen';
import { colors, metrics, useScheme } from '../theme';
import { isClosing, isPdf, redirectOf, requestOf } from './address';
import { PageButtons } from './PageButtons';
import { PageFailed } from './PageFailed';
import { usePageHost } from './usePageHost';
import { useRotation } from './useRotation';

export interface WebPageHandle {
  /** Runs a script in the page. */
  inject(script: string): void;
  /** The page as high as it says it is, as the Base64 text of a JPEG picture that is so many pixels wide. */
  capture(width: number): Promise<string>;
}

interface WebPageProps extends ScreenProps {
  ref?: Ref<WebPageHandle>;
  /** The page says that it can take its data. */
  onReady?: () => void;
  /** The page has told how high it is. */
  onMeasured?: () => void;
  /** Runs in the page, in place of the script that the screen was opened with. */
  javascript?: string;
  renderHeader?: () => ReactNode;
  renderFooter?: () => ReactNode;
}

const track = trackerOf('screen_web');

const tracked = (retry: () => void) => () => {
  track('click_button_try_again');
  retry();
};

/** The frame needs this long to grow to the page's whole height. */
const LAYOUT_TIME = 1000;

interface Shown {
  asked?: PageRequest;
  /** What was asked for, or where a sign-in has led on to. */
  source?: PageRequest;
  page: PageState;
}

const openingOf = (asked?: PageRequest): Shown => ({
  asked,
  source: asked,
  page: { url: asked?.uri ?? '', title: '', canGoBack: false, canGoForward: false },
});

/** A web page as a screen of the app: its header, its menu, and what the page has to say to the app. */
export function WebPage({ ref, navigation, route, javascript, onReady, onMeasured, ...rest }: WebPageProps) {
  const { renderHeader, renderFooter } = rest;
  const scheme = useScheme();
  const rotation = useRotation();
  const host = usePageHost({ navigation, onReady, onHeight: measure });
  const { defaultParam, getParam } = useScreen<'Web'>({
    navigation,
    route,
    // A page that has ended below another screen goes now.
    onFocus: () => host.hasEnded() && host.leave(),
    onBlur: rotation.turnBack,
  });
  const view = useRef<WebViewHandle>(null);
  const frame = useRef<View>(null);
  const [height, setHeight] = useState<number>(metrics.heightScreen);
  const [isCapturing, setCapturing] = useState(false);
  const asked = useMemo(() => requestOf(defaultParam), [defaultParam]);
  const [shown, setShown] = useState(() => openingOf(asked));
  // The open screen comes back with another address when a page or a notice asks for one.
  if (shown.asked !== asked) setShown(openingOf(asked));
  const { source, page } = shown;
  const isDocument = isPdf(source?.uri ?? '');
  const title = getParam('title', '') || page.title || strings('screen_web');
  const canTurn = getParam('isOrientation', false);
  const { isUpright, turn } = rotation;

  useImperativeHandle(ref, () => ({
    inject: (script) => view.current?.inject(script),
    async capture(width) {
      setCapturing(true);
      await new Promise((resolve) => setTimeout(resolve, LAYOUT_TIME));
      try {
        return await capture(frame, { width, isWebPage: true });
      } finally {
        setCapturing(false);
      }
    },
  }));

  useLayoutEffect(() => {
    navigation.setOptions({ title, headerLeft: renderHeaderBackImage });
  }, [navigation, title]);

  useLayoutEffect(() => {
    const buttons = () => (
      <PageButtons
        rotation={canTurn ? { isUpright, turn } : undefined}
        page={page}
        isDocument={isDocument}
        view={() => view.current}
        track={track}
      />
    );
    navigation.setOptions({ headerRight: buttons });
  }, [navigation, page, isDocument, canTurn, isUpright, turn]);

  function onState(state: PageState) {
    if (isClosing(state.url)) host.leave();
    const next = redirectOf(state.url, defaultParam);
    setShown((last) => ({
      ...last,
      page: state,
      // Once only: later addresses may hold the mark again.
      source: next && last.source === last.asked ? { ...last.source, uri: next } : last.source,
    }));
  }

  function measure(found: number) {
    setHeight(found);
    onMeasured?.();
  }

  return (
    <KWBContainer>
      {renderHeader?.()}
      <View
        ref={frame}
        collapsable={false}
        style={[styles.frame, isCapturing ? { width: metrics.widthScreen, height } : styles.fill]}
      >
        {!source && <PageFailed code="" reason={strings('text_not_found')} />}
        {source && isDocument && (
          <PdfView
            source={source}
            onLink={openLink}
            renderFailure={(failure, retry) => <PageFailed {...failure} onRetry={tracked(retry)} />}
          />
        )}
        {source && !isDocument && (
          <WebView
            ref={view}
            source={source}
            incognito={defaultParam.incognito}
            // Paper is white.
            scheme={isCapturing ? 'light' : scheme}
            javascript={javascript ?? defaultParam.javascript}
            onState={onState}
            onMessage={host.hear}
            renderFailure={(failure) => <PageFailed {...failure} onRetry={tracked(() => view.current?.reload())} />}
          />
        )}
      </View>
      {renderFooter?.()}
    </KWBContainer>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  frame: { backgroundColor: colors.white },
});
