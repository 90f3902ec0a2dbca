import { useEffect } from 'react';
import { lifecycle } from '@/platform/lifecycle';
import { tracking } from '@/platform/tracking';

const SETTLE = 1000;

async function askOnce() {
  if (!(await tracking.isGranted())) await tracking.request();
}

/** Asks iOS for the permission to follow the user across apps, once the page has settled and at each return to it. */
export function useTracking() {
  useEffect(() => {
    const timer = setTimeout(() => void askOnce(), SETTLE);
    const unsubscribe = lifecycle.subscribe((state) => {
      if (state === 'active') void askOnce();
    });
    return () => {
      clearTimeout(timer);
      unsubscribe();
    };
  }, []);
}
