import { EmptyState } from '../emptyState';
import type { Loaded } from './useLoad';

/** Fills the place of what could not be read, and reads it again. */
export const LoadFailed = ({ failure, isReloading, reload }: Extract<Loaded<unknown>, { state: 'failed' }>) => (
  <EmptyState failure={failure} isRetrying={isReloading} onRetry={() => void reload()} />
);
