import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { strings } from '@/core/texts';
import { SessionStore } from '@/data/stores';
import { ticketUser } from '@/data/tickets';
import { wayRefusal } from '@/domain/tickets';
import { EmptyState } from '@/ui';

/** Passengers of the session trip, for whoever may see them: in their place stands why somebody may not. */
export const IfSeen = observer(function IfSeen({ children }: { children: ReactNode }) {
  const { trip } = SessionStore;
  const refusal = trip && wayRefusal('see', trip, ticketUser());
  return refusal ? <EmptyState text={strings(refusal.text ?? 'toast_not_permission')} /> : children;
});
