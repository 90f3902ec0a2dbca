import { useEffect } from 'react';
import { onCompanyCleared, sameSession } from '@/core/session';
import { useStable } from '../useStable';
import { useWhenSeen } from './useWhenSeen';

/**
 * A tab stays open while the user goes over to another company. Nothing of the former one may stand there any more; what
 * belongs to the new one is read when somebody looks.
 */
export function useNewCompany(forget: () => void, read: () => unknown) {
  const readWhenSeen = useWhenSeen(read);
  const change = useStable(() => {
    forget();
    readWhenSeen();
  });
  useEffect(() => {
    // Who signs out leaves every screen.
    const isSameSession = sameSession();
    return onCompanyCleared(() => isSameSession() && change());
  }, [change]);
}
