import { useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import PdfPages from './PdfPages';
import { readDocument } from './readDocument';
import type { PagePicture, PdfViewProps } from './types';

/** Shows a document with its links: neither Android's web view nor a frame can do that. */
export default function PdfView({ ref, source, onLink, onPages, renderFailure }: PdfViewProps) {
  const [data, setData] = useState<string>();
  const [reason, setReason] = useState<string>();
  const [tries, setTries] = useState(0);
  const [wanted, setWanted] = useState<PagePicture>();
  const hand = useRef<(picture: string) => void>(undefined);

  useImperativeHandle(ref, () => ({
    picture: (asked) =>
      new Promise((resolve) => {
        hand.current = resolve;
        setWanted({ ...asked });
      }),
  }));

  useEffect(() => {
    let isShown = true;
    const reading = 'data' in source ? Promise.resolve(source.data) : readDocument(source);
    reading.then(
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
  const count = useCallback(async (pages: number) => onPages?.(pages), [onPages]);
  const take = useCallback(async (picture: string) => hand.current?.(picture), []);
  const retry = () => {
    setReason(undefined);
    setData(undefined);
    setTries(tries + 1);
  };

  if (reason !== undefined) return renderFailure?.({ code: '', reason }, retry) ?? null;
  if (data === undefined) return <ActivityIndicator style={styles.fill} />;
  return (
    <View style={styles.fill}>
      <PdfPages
        data={data}
        onLink={follow}
        onUnreadable={fail}
        onPages={count}
        wanted={wanted}
        onPicture={take}
        dom={phoneView}
      />
    </View>
  );
}

/** The same web view as that of the app's pages. */
const phoneView = { useExpoDOMWebView: false };

const styles = StyleSheet.create({ fill: { flex: 1 } });
