import { autorun } from 'mobx';
import { useEffect } from 'react';
import { useDesk, useView } from './desk';
import { askDocuments, askFormNumbers, askForms } from './document/write';
import { idOf } from './drafts/draft';
import { askAgentPrices, askFares, askPoints, followTrip } from './fetching';

const PAUSE = 600;

/** Asks the services for what the form needs, behind the seller's back: typing never waits for an answer. */
export function LookUps() {
  const desk = useDesk();
  const { stage, asked, tickets, sellerTaxCode } = useView(({ first, drafts, document, agentPrice }) => ({
    stage: `${first.fromArea?.id} ${first.toArea?.id}`,
    asked: agentPrice.asked,
    tickets: drafts.map(idOf).join(),
    sellerTaxCode: document.sellerTaxCode,
  }));
  useEffect(() => void askFares(desk), [desk]);
  useEffect(() => askPoints(desk), [desk, stage]);
  useEffect(() => askDocuments(desk), [desk, tickets]);
  useEffect(() => askForms(desk), [desk, stage]);
  useEffect(() => askFormNumbers(desk), [desk, sellerTaxCode]);
  useEffect(() => autorun(() => followTrip(desk)), [desk]);
  useEffect(() => {
    if (asked === 0) return undefined;
    const timer = setTimeout(() => void askAgentPrices(desk), PAUSE);
    return () => clearTimeout(timer);
  }, [desk, asked]);
  return null;
}
