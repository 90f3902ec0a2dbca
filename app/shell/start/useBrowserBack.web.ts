import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import { useEffect } from 'react';
import { pressBackKey } from '@/ui/overlay';

const IN_APP = 'in app';
const LEAVING = 500;

/**
 * The browser's back button does what a phone's back key does: it closes what lies on top, else the screen, and leaves
 * the page only from the first one. The page stands on a second step of the history, to which it returns each time:
 * browsers skip steps that are added without a touch.
 */
export function useBrowserBack(navigation: NavigationContainerRef<ParamListBase>) {
  useEffect(() => {
    const back = () => {
      if (history.state === IN_APP) return;
      if (pressBackKey()) {
        history.forward();
      } else if (navigation.isReady() && navigation.canGoBack()) {
        history.forward();
        navigation.goBack();
      } else {
        history.back();
        // Where no page lies before this one, the app stays.
        setTimeout(() => history.forward(), LEAVING);
      }
    };
    if (history.state !== IN_APP) history.pushState(IN_APP, '');
    window.addEventListener('popstate', back);
    return () => window.removeEventListener('popstate', back);
  }, [navigation]);
}
