import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { appAbility } from '@/core/permissions';

interface KWBCanProps {
  /** the action */
  I: string;
  /** the subject */
  a: string;
  children: ReactNode;
}

/** Shows its content to those who may act, and follows every change of the rights. */
export const KWBCan = observer(function KWBCan({ I, a, children }: KWBCanProps) {
  return appAbility.can(I, a) ? <>{children}</> : null;
});
