import { DialogAlertHolder, Toast } from '@/core/dialogs';
import { tellUntilRead, type Failure } from '@/core/http';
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

const callingStatuses = () => AppSession.systemConfig.callingStatuses ?? [];

/** Another door may have scanned the same booking: nobody has to look for what they cannot mend. */
async function tellNotBoarded(code: string, failure: Failure) {
  const reply = failure.kind === 'refused' ? await lookUpTickets(code) : failure;
  const now = reply.ok && reply.data.kind === 'found' && boardTickets(reply.data.tickets, callingStatuses());
  if (now && now.kind === 'refuse') tellRefusal(now);
  else await tellUntilRead(failure);
}

/** What a scanned text leads to; `isOvertaken` when another scan has taken its place during the look-up. */
export async function boardScanned(text: string, isOvertaken: () => boolean) {
  const code = getCode(text);
  const reply = await lookUpTickets(code);
  if (isOvertaken()) return;
  if (!reply.ok || reply.data.kind !== 'found') {
    await tellLookUp(reply, code);
    return;
  }
  const outcome = boardTickets(reply.data.tickets, callingStatuses());
  if (outcome.kind === 'refuse') tellRefusal(outcome);
  const [first] = reply.data.tickets;
  if (outcome.kind !== 'ask' || !first || !(await askToBoard(outcome.tickets))) return;
  // The passenger still stands there: the next scan counts when the reason has been read.
  const written = await sendChanges(outcome.yes.tickets, tripOfTicket(first), (failure) =>
    tellNotBoarded(code, failure),
  );
  if (written.ok) Toast.show(strings('toast_boarding_ticket'));
}
