/*
 * Prints the selected tickets from a web page that the app fills with data. Once the page is
 * ready, the tickets and perhaps their invoices are read, packed into a message and injected; the
 * button works only after the page has then told its height. A state variable follows these steps
 * and also holds a failure, which the footer shows with a way to try again. When the trip or the
 * number of gone tickets changes, the page is fed anew.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { quiet, type Failure } from '@/core/http';
import { latest } from '@/core/latest';
import { KWBInvoice, KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import { AppEnvironment, wholeAddress, widePrintPages } from '@/core/settings';
import { strings } from '@/core/texts';
import { printPage } from '@/data/control';
import { pageMessage, printingUser, ticketsToPrint } from '@/domain/printouts';
import { tripQuery } from '@/domain/tickets';
import { tripKey } from '@/domain/trips';
import { failureText, KWBButton, KWBText } from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { useStable } from '@/ui/useStable';
import { WebPage, type WebPageHandle } from '@/ui/web';
import { PrintFooter, usePrinting } from '../frame';
import { endPrinting } from '../endPrinting';
import { useOpened } from '../useOpened';
import { feedScript, narrowTickets } from './feedScript';

/** Whether the page has its tickets: until it shows them there is nothing to print. */
type Feeding = 'waiting' | 'fed' | 'ready' | 'empty' | Failure;

/**
 * Yields one of three results: undefined without a trip, the failed reply as it came, or the
 * message under ok. The caller has to tell them apart.
 */
async function readMessage({ trip, tickets: selected }: ReturnType<typeof useOpened>) {
  if (!trip) return undefined;
  const reply = await KWBOpx.getTicket(tripQuery(trip), quiet);
  if (!reply.ok) return reply;
  const tickets = ticketsToPrint(reply.data.data?.tickets, selected);
  const { userInfo, userUsername, systemConfig } = AppSession;
  // Invoices are asked for only when they are in use and there are tickets to ask about. If that
  // request fails the tickets are still printed, with an empty list of invoices.
  const invoices =
    systemConfig.isUseInvoice && tickets.length > 0
      ? await KWBInvoice.getInvoiceTicket({ where: { ticketId: tickets.map(({ id }) => id) } }, quiet)
      : undefined;
  const message = pageMessage({
    trip,
    tickets,
    invoiceService: wholeAddress(AppEnvironment.INVOICE_URL),
    invoices: invoices?.ok ? invoices.data.data : [],
    user: printingUser(userInfo, userUsername),
  });
  return { ok: true, message } as const;
}

/** Prints the selected tickets as the operator's own web page lays them out. */
export default observer(function TicketWebPrint(props: ScreenProps) {
  const { defaultParam } = useScreen<'TicketWebPrint'>(props);
  const opened = useOpened();
  const page = useRef<WebPageHandle>(null);
  const [feeding, setFeeding] = useState<Feeding>('waiting');
  const { paperChoice, printButton, chooser } = usePrinting({
    takePage: async ({ width }) => page.current?.capture(width) ?? '',
    onPrinted: (sheet) => {
      if (defaultParam.isOnlyOne) endPrinting(sheet);
    },
    isReady: feeding === 'ready',
  });

  // Feeding can start again while an earlier read is under way. Only the latest one may go on
  // after the wait, or older tickets could replace newer ones on the page.
  const feed = useStable(() =>
    latest(page, async (isLatest) => {
      // Takes the print button away at once, so the former content cannot be printed during the
      // read.
      setFeeding('waiting');
      const read = await readMessage(opened);
      if (!read || !isLatest()) return;
      if (!read.ok) {
        setFeeding(read);
        return;
      }
      const isWide = widePrintPages.tickets.includes(AppSession.userInfo.companyId ?? '');
      // Whatever opens this screen, a notice too, must not bring a script that reads the tickets.
      const { userscript } = printPage();
      page.current?.inject(feedScript({ message: read.message, fix: isWide ? narrowTickets : '', userscript }));
      // A page without tickets is none that somebody could hand over.
      setFeeding(read.message.tickets.length > 0 ? 'fed' : 'empty');
    }),
  );
  // Nobody gets a paper for a ticket that was cancelled while it was shown, or for the time of before.
  const content = [opened.gone.length, opened.trip && tripKey(opened.trip)].join();
  // Starts with the present content, so the effect does nothing on mount and the first feeding is
  // left to the page's onReady. One ticket gone turns the start of the text from 0 to 1, which
  // feeds again.
  const fed = useRef(content);
  useEffect(() => {
    if (fed.current === content) return;
    fed.current = content;
    void feed();
  }, [content, feed]);

  // Only a failure is an object among the states; for the plain waiting, fed and ready this is
  // false and the footer shows paper and button.
  const problem =
    feeding === 'empty' ? strings('text_empty_information') : typeof feeding === 'object' && failureText(feeding);
  const renderFooter = () => (
    <PrintFooter>
      {problem ? (
        <>
          <KWBText as="error" role="alert" style={{ flex: 1 }}>
            {problem}
          </KWBText>
          <KWBButton type="outline" title={strings('button_try_again')} onPress={() => void feed()} />
        </>
      ) : (
        <>
          {paperChoice}
          {printButton}
        </>
      )}
      {chooser}
    </PrintFooter>
  );
  return (
    <WebPage
      {...props}
      ref={page}
      javascript={printPage().javascript}
      onReady={() => void feed()}
      onMeasured={() => setFeeding((now) => (now === 'fed' ? 'ready' : now))}
      renderFooter={renderFooter}
    />
  );
});
