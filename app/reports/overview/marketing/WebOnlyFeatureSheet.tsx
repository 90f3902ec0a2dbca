/*
 * Offers a sheet that its parent opens through a ref, naming the place of a feature in the web
 * version. Calling show stores the feature and then opens the sheet; the link and the second
 * button close it and go on to the web version.
 */
import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppEnvironment } from '@/core/settings';
import { KWBButton, KWBImage, KWBText } from '@/ui';
import { Sheet, useSheet, type SheetOptions } from '@/ui/sheets';
import { appStyles } from '@/ui/theme';
import { openPage } from '../ways';

interface Feature {
  /** Where it stands in the web version. */
  direction?: string;
  /**
   * Passed on to the sheet; cancelable is also read here.
   */
  options?: SheetOptions;
}

export interface WebOnlyFeatureHandle {
  show(feature: Feature): void;
  hide(callback?: () => void): void;
}

const openWebVersion = () => openPage(AppEnvironment.SLX_ADMIN_URL);

/** Says that something can be done in the web version alone, and leads there. */
export function WebOnlyFeatureSheet({ ref }: { ref?: Ref<WebOnlyFeatureHandle> }) {
  const sheet = useSheet();
  // Replaced as a whole by each show, so a direction or options left out do not linger from the
  // call before.
  const [{ direction = '', options }, setFeature] = useState<Feature>({});
  const { show, hide } = sheet;
  // The handle stays the same object until show or hide changes.
  useImperativeHandle(
    ref,
    () => ({
      show(feature) {
        // Set along with opening, so that the sheet appears with the text of this feature.
        setFeature(feature);
        show();
      },
      hide,
    }),
    [show, hide],
  );
  // Only an explicit false takes away swiping and the close button; left out, it means free. The
  // button "Đóng" closes the sheet in either case.
  const isFree = options?.cancelable !== false;
  // The page is opened from the callback of hide, which ties leaving to the closing of the sheet.
  const leave = () => hide(openWebVersion);
  return (
    <Sheet sheet={sheet} options={options} isSwipeable={isFree} hasCloseButton={isFree}>
      <View style={styles.content}>
        <KWBImage source="ic_empty_plq" style={styles.picture} />
        <KWBText as="title" style={styles.centred}>
          Tính năng đang được phát triển trên ứng dụng di dộng
        </KWBText>
        <KWBText as="heading" style={styles.centred}>
          {'Vui lòng sử dụng tính năng trên phiên bản web của\n'}
          <KWBText define="active" accessibilityRole="link" style={styles.link} onPress={leave}>
            Phần mềm bán vé
          </KWBText>
          {`: ${direction}`}
        </KWBText>
      </View>
      <View style={styles.buttons}>
        <KWBButton type="outline" title="Đóng" containerStyle={styles.button} onPress={() => hide()} />
        <KWBButton title="Truy cập bản web" containerStyle={styles.button} onPress={leave} />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 12, paddingHorizontal: 15, paddingBottom: 15 },
  picture: { width: 160, height: 130 },
  centred: { textAlign: 'center' },
  link: { textDecorationLine: 'underline' },
  buttons: { ...appStyles.wrap, gap: 10, paddingHorizontal: 15 },
  button: { flexGrow: 1 },
});
