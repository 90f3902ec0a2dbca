import { useEffect } from 'react';
import { RootNavigation } from '@/core/navigation';

/** The browser's back button would leave the page with everything typed: a step of history of its own catches it. */
export function useBrowserBack() {
  useEffect(() => {
    const step = () => window.history.pushState(null, '');
    const back = () => {
      step();
      RootNavigation.goBack();
    };
    step();
    window.addEventListener('popstate', back);
    return () => {
      window.removeEventListener('popstate', back);
      window.history.back();
    };
  }, []);
}
