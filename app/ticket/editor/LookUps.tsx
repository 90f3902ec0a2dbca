import { autorun } from 'mobx';
import { useEffect } from 'react';
import { useDesk, useView } from './desk';
import { askAgentPrices, askFares, askPoints, followTrip } from './questions';

const PAUSE = 600;

/** Asks the services for what the form needs, behind the seller's back: typing never waits for an answer. */
export function LookUps() {
  const desk = useDesk();
  const { stage, asked } = useView(({ first, agentPrice }) => ({
    stage: `${first.fromArea?.id} ${first.toArea?.id}`,
    asked: agentPrice.asked,
  }));
  useEffect(() => void askFares(desk), [desk]);
  useEffect(() => askPoints(desk), [desk, stage]);
  useEffect(() => autorun(() => followTrip(desk)), [desk]);
  useEffect(() => {
    if (asked === 0) return undefined;
    const timer = setTimeout(() => void askAgentPrices(desk), PAUSE);
    return () => clearTimeout(timer);
  }, [desk, asked]);
  return null;
}
