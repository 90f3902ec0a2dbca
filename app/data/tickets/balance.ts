import { DialogAlertHolder } from '@/core/dialogs';
import { KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { balanceRefusal } from '@/domain/payments';

/** Whether an agent's deposit, the user's own unless told otherwise, allows a payment. Tells the user when it does not. */
export async function coversDebt(debt = 0, agentId = AppSession.userInfo.agentId): Promise<boolean> {
  if (debt <= 0 || !agentId) return true;
  const reply = await KWBOpx.getBalance({ agentId });
  const refusal = balanceRefusal(reply.ok ? reply.data.data : undefined, debt);
  if (refusal) {
    DialogAlertHolder.alert(strings(refusal.title), strings(refusal.message), [{ text: strings('button_ok') }]);
  }
  return !refusal;
}
