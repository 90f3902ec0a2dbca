import { useEffect } from 'react';
import { latest } from '@/core/latest';
import { useDesk, useView } from './desk';
import { noPoints } from './drafts/places';
import { askAgentPrices, askFares, readPoints } from './questions';

const PAUSE = 600;

/** Asks the services for what the form needs, behind the seller's back: typing never waits for an answer. */
export function LookUps() {
  const desk = useDesk();
  const { stage, asked } = useView(({ first, agentPrice }) => ({
    stage: `${first.fromArea?.id} ${first.toArea?.id}`,
    asked: agentPrice.asked,
  }));
  useEffect(() => void askFares(desk), [desk]);
  useEffect(() => {
    void latest(desk, async (isLatest) => {
      const reply = await readPoints(desk.view());
      if (isLatest()) desk.dispatch({ type: 'pointsRead', points: reply.ok ? reply.data : noPoints });
    });
  }, [desk, stage]);
  useEffect(() => {
    if (asked === 0) return undefined;
    const timer = setTimeout(() => void askAgentPrices(desk), PAUSE);
    return () => clearTimeout(timer);
  }, [desk, asked]);
  return null;
}
