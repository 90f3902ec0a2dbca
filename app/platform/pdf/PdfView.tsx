import { useCallback, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import PdfPages from './PdfPages';
import { readDocument } from './readDocument';
import type { PdfViewProps } from './types';

/** Shows a document with its links: neither Android's web view nor a frame can do that. */
export default function PdfView({ source, onLink, renderFailure }: PdfViewProps) {
  const [data, setData] = useState<string>();
  const [reason, setReason] = useState<string>();
  const [tries, setTries] = useState(0);

  useEffect(() => {
    let isShown = true;
    readDocument(source).then(
      (found) => {
        if (isShown) setData(found);
      },
      (error: Error) => {
        if (isShown) setReason(error.message);
      },
    );
    return () => {
      isShown = false;
    };
  }, [source, tries]);

  const follow = useCallback(async (link: string) => onLink?.(link), [onLink]);
  const fail = useCallback(async (found: string) => setReason(found), []);
  const retry = () => {
    setReason(undefined);
    setData(undefined);
    setTries(tries + 1);
  };

  if (reason !== undefined) return renderFailure?.({ code: '', reason }, retry) ?? null;
  if (data === undefined) return <ActivityIndicator style={styles.fill} />;
  return (
    <View style={styles.fill}>
      <PdfPages data={data} onLink={follow} onUnreadable={fail} dom={phoneView} />
    </View>
  );
}

/** The same web view as that of the app's pages. */
const phoneView = { useExpoDOMWebView: false };

const styles = StyleSheet.create({ fill: { flex: 1 } });
