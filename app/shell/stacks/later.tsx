import { lazy, Suspense, type ComponentType } from 'react';
import type { ScreenProps } from '@/ui/screen';

/** A screen is loaded when it is first opened; its code arrives while its page is already sliding in. */
export function later(load: () => Promise<{ default: ComponentType<ScreenProps> }>): ComponentType<ScreenProps> {
  const Content = lazy(load);
  return function Screen(props) {
    return (
      <Suspense fallback={null}>
        <Content {...props} />
      </Suspense>
    );
  };
}
