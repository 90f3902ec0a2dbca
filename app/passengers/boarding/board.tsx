import { DialogAlertHolder, Toast } from '@/core/dialogs';
import { tellUntilRead } from '@/core/http';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { lookUpTickets, sendChanges, tellLookUp, tellRefusal } from '@/data/tickets';
import { boardTickets, getCode, type Selection } from '@/domain/tickets';
import { tripOfTicket } from '@/domain/trips';
import { BoardingList } from '@/trip/actions/BoardingList';

/** Resolves to the answer when the dialog has closed, which its buttons alone can do. */
const askToBoard = (tickets: Selection) =>
  new Promise<boolean>((resolve) =>
    DialogAlertHolder.alert(
      strings('action_boarding'),
      '',
      [
        { text: strings('button_skip'), onPress: () => resolve(false) },
        { text: strings('button_boarding'), onPress: () => resolve(true) },
      ],
      { cancelable: false, children: <BoardingList tickets={tickets} hasTrip /> },
    ),
  );

/** What a scanned text leads to; `isOvertaken` when another scan has taken its place during the look-up. */
export async function boardScanned(text: string, isOvertaken: () => boolean) {
  const code = getCode(text);
  const reply = await lookUpTickets(code);
  if (isOvertaken()) return;
  if (!reply.ok || reply.data.kind !== 'found') {
    await tellLookUp(reply, code);
    return;
  }
  const outcome = boardTickets(reply.data.tickets, AppSession.systemConfig.callingStatuses ?? []);
  if (outcome.kind === 'refuse') tellRefusal(outcome);
  const [first] = reply.data.tickets;
  if (outcome.kind !== 'ask' || !first || !(await askToBoard(outcome.tickets))) return;
  // The passenger still stands there: the next scan counts when the reason has been read.
  const written = await sendChanges(outcome.yes.tickets, tripOfTicket(first), tellUntilRead);
  if (written.ok) Toast.show(strings('toast_boarding_ticket'));
}
