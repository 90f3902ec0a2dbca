import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppSession } from '@/core/session';
import { widePrintPages } from '@/core/settings';
import { printPage } from '@/data/control';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { WebPage, type WebPageHandle } from '@/ui/web';
import { PrintFooter, usePrinting } from '../frame';
import { feedScript, narrowETickets } from './feedScript';

/** Prints tickets without a seat, which its opener hands over, as the operator's own web page lays them out. */
export default function Print(props: ScreenProps) {
  const { defaultParam } = useScreen<'Print'>(props);
  const page = useRef<WebPageHandle>(null);
  // Until the page shows its tickets there is nothing to print.
  const [feeding, setFeeding] = useState<'waiting' | 'fed' | 'ready'>('waiting');
  const { paperChoice, printButton, chooser } = usePrinting({
    takePage: async ({ width }) => page.current?.capture(width) ?? '',
    isReady: feeding === 'ready',
  });

  function feed() {
    const { dataPrint: tickets, dataInvoice: signatures, user } = defaultParam;
    // Whatever opens this screen, a notice too, must not bring a script that reads the tickets.
    const { userscript } = printPage();
    const isWide = widePrintPages.eTickets.includes(AppSession.userInfo.companyId ?? '');
    const message = { tickets, signatures, user };
    page.current?.inject(feedScript({ message, userscript, fix: isWide ? narrowETickets : '' }));
    setFeeding(tickets?.length ? 'fed' : 'waiting');
  }
  return (
    <WebPage
      {...props}
      ref={page}
      javascript={printPage().javascript}
      onReady={feed}
      onMeasured={() => setFeeding((now) => (now === 'fed' ? 'ready' : now))}
      renderHeader={() => <View style={styles.papers}>{paperChoice}</View>}
      renderFooter={() => (
        <PrintFooter>
          <View />
          {printButton}
          {chooser}
        </PrintFooter>
      )}
    />
  );
}

const styles = StyleSheet.create({ papers: { padding: 15 } });
