import { apart } from '@/core/http';
import { readProfile } from '@/data/reports';
import { useFigures } from '@/ui/figures';

/** What passengers think of the company now: a verdict of before is none any more when it could not be read again. */
export function useProfile() {
  const { isLoading, data: [profile] = [] } = useFigures('', async () => apart(readProfile()));
  return { isLoading, profile };
}
