import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DealDocuments } from '@/domain/deals';
import { KWBButton, Sheet, useSheet } from '@/ui';
import { PictureViewer, type PictureViewerHandle } from '@/ui/popups';
import { SectionPage } from '@/ui/tabs/SectionPage';
import { metrics } from '@/ui/theme';
import { documentSections } from './sections';

export interface BenefitHandle {
  /** Opens the documents of a campaign or deal. */
  show(texts: DealDocuments): void;
  /** Opens a picture that stands in one of them. */
  showPicture(uri: string): void;
}

/** What a campaign or a deal gives and asks for, in a sheet; and the pictures of it on the whole screen. */
export function BenefitPopup({ ref }: { ref?: Ref<BenefitHandle> }) {
  const sheet = useSheet();
  const viewer = useRef<PictureViewerHandle>(null);
  const [texts, setTexts] = useState<DealDocuments>({});
  const showPicture = (uri: string) => viewer.current?.show([uri]);
  useImperativeHandle(ref, () => ({
    show(next) {
      setTexts(next);
      sheet.show();
    },
    showPicture,
  }));
  return (
    <>
      <Sheet sheet={sheet}>
        <View style={styles.page}>
          <SectionPage sections={documentSections(texts, (uri) => sheet.hide(() => showPicture(uri)))} />
        </View>
        <KWBButton title="Đã hiểu" containerStyle={styles.button} onPress={() => sheet.hide()} />
      </Sheet>
      <PictureViewer ref={viewer} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { height: (metrics.heightScreen * 2) / 3 - 120 },
  button: { paddingHorizontal: 15, paddingTop: 10 },
});
