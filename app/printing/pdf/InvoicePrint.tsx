import { useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PdfView, type PdfHandle } from '@/platform/pdf';
import { printPage } from '@/data/control';
import { EmptyState, KWBContainer } from '@/ui';
import { renderHeaderBackImage, useScreen, type ScreenProps } from '@/ui/screen';
import { PrintFooter, usePrinting } from '../frame';

const NoDocument = () => (
  <View style={styles.fill}>
    <EmptyState />
  </View>
);

/** Prints an e-ticket or an invoice, page by page. */
export default function InvoicePrint({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'InvoicePrint'>({
    navigation,
    route,
    setOptions: () => navigation.setOptions({ headerLeft: renderHeaderBackImage }),
  });
  const { data } = defaultParam;
  const source = useMemo(() => (data ? { data } : undefined), [data]);
  const document = useRef<PdfHandle>(null);
  const [pages, setPages] = useState(0);
  const { paperChoice, printButton, chooser } = usePrinting({
    countPages: () => pages,
    takePage: async ({ width }, page) => {
      const { scale } = printPage();
      return document.current?.picture({ page, width, scale }) ?? '';
    },
    isReady: pages > 0,
  });
  return (
    <KWBContainer>
      {source ? (
        <PdfView ref={document} source={source} onPages={setPages} renderFailure={NoDocument} />
      ) : (
        <NoDocument />
      )}
      <PrintFooter>
        {paperChoice}
        {printButton}
      </PrintFooter>
      {chooser}
    </KWBContainer>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
