import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DealDocuments } from '@/domain/deals';
import { useSheet, type SheetOptions } from '@/ui';
import { PictureViewer, type PictureViewerHandle } from '@/ui/popups';
import { SectionPage } from '@/ui/tabs/SectionPage';
import { metrics } from '@/ui/theme';
import { InfoSheet } from '../InfoSheet';
import { documentSections } from './sections';

type Content = DealDocuments & { options?: SheetOptions };

export interface BenefitHandle {
  /** Opens the documents of a campaign or deal. */
  show(content: Content): void;
  /** Opens a picture that stands in one of them. */
  showPicture(uri: string): void;
}

/** What a campaign or a deal gives and asks for, in a sheet; and the pictures of it on the whole screen. */
export function BenefitPopup({ ref }: { ref?: Ref<BenefitHandle> }) {
  const sheet = useSheet();
  const viewer = useRef<PictureViewerHandle>(null);
  const [content, setContent] = useState<Content>({});
  const showPicture = (uri: string) => viewer.current?.show([uri]);
  useImperativeHandle(ref, () => ({
    show(next) {
      setContent(next);
      sheet.show();
    },
    showPicture,
  }));
  return (
    <>
      <InfoSheet sheet={sheet} options={content.options}>
        <View style={styles.page}>
          <SectionPage sections={documentSections(content, (uri) => sheet.hide(() => showPicture(uri)))} />
        </View>
      </InfoSheet>
      <PictureViewer ref={viewer} />
    </>
  );
}

const styles = StyleSheet.create({ page: { height: (metrics.heightScreen * 2) / 3 - 120 } });
