import { lazy, Suspense, type ComponentType } from 'react';
import { updates } from '@/platform/updates';
import { strings } from '@/core/texts';
import { EmptyState, KWBContainer } from '@/ui';
import type { ScreenProps } from '@/ui/screen';
import { appStyles } from '@/ui/theme';

/** A browser may lose its line, or ask for a part of the program that the server has replaced by a newer one. */
const Missing = () => (
  <KWBContainer style={appStyles.center}>
    <EmptyState text={strings('message_alert_request')} onRetry={() => void updates.restart()} />
  </KWBContainer>
);

/** Offers to start anew where a part of the program does not come: else the whole app would be blank. */
export const orRestart = <Part,>(part: Promise<Part>) => part.catch(() => ({ default: Missing }));

/** A screen is loaded when it is first opened; its code arrives while its page is already sliding in. */
export function later(load: () => Promise<{ default: ComponentType<ScreenProps> }>): ComponentType<ScreenProps> {
  const Content = lazy(() => orRestart(load()));
  return function Screen(props) {
    return (
      <Suspense fallback={null}>
        <Content {...props} />
      </Suspense>
    );
  };
}
