/*
 * Opens a payment order for tickets and answers with the order and the bank account to pay into.
 * The caller needs a permission code and must work for the company of every ticket asked for.
 */
import { texts } from '../http/fields';
import { refuse } from '../http/refusal';
import { permit } from '../http/scope';
import type { Service, UserCall } from '../http/service';
import { openOrder, RECEIVING_BANK } from '../world/tickets/orders';
import { worksFor } from '../world/people/sellers';

function order({ world, body, caller }: UserCall) {
  permit(caller, '5024');
  const ids = new Set(texts(body.ticket_ids).map(Number));
  const tickets = world.tickets.filter((ticket) => ids.has(ticket.id) && worksFor(caller, ticket.companyId));
  // All or nothing: three ids with two tickets found are refused. The set drops repeated ids
  // first, since they would make the count too high.
  if (tickets.length === 0 || tickets.length < ids.size) return refuse('Không tìm thấy vé');
  const { id, value } = openOrder(world, tickets);
  // The bank set in the world holds for one order: it is read first, then put back to the usual
  // one.
  const bank_code = world.nextBank;
  world.nextBank = RECEIVING_BANK;
  return {
    data: {
      order: { merchant_order_id: id, value, status: 'pending' },
      payment: { bank_account_number: '113366880000', bank_code, bank_account_name: 'CONG TY THANH TOAN TOLVAN' },
    },
  };
}

export const paymentGate: Service = { prefix: '/gate', signedIn: { 'POST /v1/order': order } };
