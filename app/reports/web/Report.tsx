import { observer } from 'mobx-react-lite';
import { useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { device } from '@/platform/device';
import { WebView, type PageState, type WebViewHandle } from '@/platform/webview';
import { RootNavigation } from '@/core/navigation';
import { isGranted } from '@/core/permissions';
import { Right } from '@/core/rights';
import { trackerOf } from '@/core/tracking';
import { events } from '@/data/events';
import { KWBContainer } from '@/ui';
import { useNewCompany } from '@/ui/load';
import { useBackKey } from '@/ui/overlay';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { useScheme } from '@/ui/theme';
import { isClosing, PageButtons, PageFailed, usePageHost, useRotation, withoutTokens } from '@/ui/web';
import { leaveWithout } from '../leaveWithout';
import { isReportSite, reportAddress } from './address';

const track = trackerOf('screen_report');

const opening: PageState = { url: '', title: '', canGoBack: false, canGoForward: false };

/** The company's own reports, on a page of the report site. As a tab it stays open behind the others. */
export default observer(function Report({ navigation, route }: ScreenProps) {
  const view = useRef<WebViewHandle>(null);
  const scheme = useScheme();
  const rotation = useRotation();
  const host = usePageHost({ navigation });
  const [isInFront, setInFront] = useState(true);
  const [page, setPage] = useState(opening);
  /** The site signs in by what the session knew when the address was made. */
  const [{ address, number }, setShown] = useState(() => ({ address: reportAddress(), number: 0 }));
  const source = useMemo(() => ({ uri: address }), [address]);

  function openAnew() {
    host.begin();
    setPage(opening);
    setShown((last) => ({ address: reportAddress(), number: last.number + 1 }));
  }
  // The pages of the former company could be gone back to.
  useNewCompany(openAnew, () => undefined);

  useScreen<'Report'>({
    navigation,
    route,
    onFocus() {
      setInFront(true);
      leaveWithout(Right.VIEW_REPORTS);
      if (host.hasEnded()) openAnew();
    },
    onBlur() {
      setInFront(false);
      rotation.turnBack();
    },
  });
  useEffect(() => events.on('SYNC_SERVICE', () => setShown((last) => ({ ...last, address: reportAddress() }))), []);
  useBackKey(isInFront, () => (page.canGoBack ? view.current?.goBack() : RootNavigation.goBack()));

  const { isUpright, turn } = rotation;
  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <PageButtons isPrivate rotation={{ isUpright, turn }} page={page} view={() => view.current} track={track} />
      ),
    });
  }, [navigation, page, isUpright, turn]);

  const counts = (from: string) => navigation.isFocused() && isReportSite(from);
  function follow(state: PageState) {
    setPage(state);
    if (isClosing(state.url) && counts(state.url)) host.leave();
  }
  return (
    <KWBContainer>
      {isGranted(Right.VIEW_REPORTS) && (
        <WebView
          key={number}
          ref={view}
          source={source}
          incognito={device.os === 'ios'}
          scheme={scheme}
          onState={follow}
          onMessage={(text, from) => counts(from) && host.hear(text)}
          renderFailure={({ code, reason }) => (
            <PageFailed
              code={code}
              reason={withoutTokens(reason)}
              onRetry={() => {
                track('click_button_try_again');
                view.current?.reload();
              }}
            />
          )}
        />
      )}
    </KWBContainer>
  );
});
