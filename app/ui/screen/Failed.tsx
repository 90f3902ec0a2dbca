import { strings } from '@/core/texts';
import { KWBContainer } from '../basics';
import { EmptyState } from '../emptyState';
import { appStyles } from '../theme';

/** Stands in the place of a screen that cannot be shown. */
export const Failed = ({ onRetry }: { onRetry: () => void }) => (
  <KWBContainer style={appStyles.center}>
    <EmptyState text={strings('message_alert_request')} onRetry={onRetry} />
  </KWBContainer>
);
