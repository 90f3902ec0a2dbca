import { DialogAlertHolder } from '@/core/dialogs';
import { KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { balanceRefusal } from '@/domain/payments';

/** Whether the deposit of the user's agent allows a payment; tells the user when it does not. */
export async function coversDebt(debt = 0): Promise<boolean> {
  const { agentId } = AppSession.userInfo;
  if (debt <= 0 || !agentId) return true;
  const reply = await KWBOpx.getBalance({ agentId });
  const refusal = balanceRefusal(reply.ok ? reply.data.data : undefined, debt);
  if (refusal) {
    DialogAlertHolder.alert(strings(refusal.title), strings(refusal.message), [{ text: strings('button_ok') }]);
  }
  return !refusal;
}
