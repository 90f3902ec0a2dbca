import { tellFailure, type Reply } from '@/core/http';
import { RootNavigation } from '@/core/navigation';
import { AppSession } from '@/core/session';
import { printPage } from '@/data/control';
import { makeBatch } from '@/data/documents';
import { refuseIfKnownCancelled } from '@/data/tickets';
import { tripNow } from '@/data/trips';
import type { ETicketForm } from '@/domain/company';
import { seatlessTickets, type Batch } from '@/domain/documents';
import { printingUser } from '@/domain/printouts';
import { confirmFormer } from '@/trip/past';
import type { Outcome } from '@/ui/form';
import { withinBounds } from './CountBar';
import type { Exporting } from './exporting';
import { track, type Values } from './form';
import type { Stock } from './stock';

interface Wanted {
  action: 'print' | 'publish';
  amount: number | null;
  form: ETicketForm;
  count: number;
}

/** No ticket is sold for a bus that a colleague has cancelled since the screen was opened. */
async function make({ trip, batches }: Stock, { form, count, ...wanted }: Wanted, made?: Batch): Promise<Reply<Batch>> {
  const refusal = await refuseIfKnownCancelled(trip);
  if (refusal) tellFailure(refusal);
  if (made && !refusal) return { ok: true, status: 200, data: made };
  const batch = refusal ?? (await makeBatch(tripNow(trip), { ...wanted, formId: form.id, size: withinBounds(count) }));
  void batches.reload();
  return batch;
}

/** Makes the tickets, which the operator's page prints. */
export async function printTickets(stock: Stock, { isETicket, eTicket, paper, fare, count }: Values): Promise<Outcome> {
  const form = isETicket ? eTicket : paper;
  if (!form || !(await confirmFormer(stock.trip))) return 'refused';
  const amount = isETicket ? null : (fare ?? null);
  const batch = await make(stock, { action: 'print', amount, form, count });
  if (!batch.ok) return 'failed';
  const { userInfo, userUsername } = AppSession;
  const issued = { trip: tripNow(stock.trip), form, isETicket, companyId: userInfo.companyId ?? '' };
  // A slow answer may find the papers of the next tickets open, or the other way round: none takes another's place.
  RootNavigation.push('Print', {
    title: 'In vé thường',
    uri: printPage().uri,
    dataPrint: seatlessTickets(batch.data, issued),
    dataInvoice: stock.known.eTickets,
    user: printingUser(userInfo, userUsername),
  });
  track('navigate_print_ticket');
  return 'saved';
}

/** Issues e-tickets for good, which takes a while. */
export async function exportTickets(stock: Stock, { eTicket, count }: Values, exporting: Exporting): Promise<Outcome> {
  if (!eTicket || !(await confirmFormer(stock.trip))) return 'refused';
  const made = exporting.givenUp(eTicket.id, withinBounds(count));
  const batch = await make(stock, { action: 'publish', amount: null, form: eTicket, count }, made);
  track('click_button_export', true);
  if (!batch.ok) return 'failed';
  void exporting.start(batch.data, eTicket.id);
  return 'saved';
}
