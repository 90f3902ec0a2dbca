/*
 * Shows the banners one below the other as cards, each opening its page when pressed. Until there
 * is data the list is empty and takes no room.
 */
import { StyleSheet } from 'react-native';
import { KWBScaleImage, KWBShadow, KWBTouchableOpacity } from '@/ui';
import { useFigures } from '@/ui/figures';
import { useFrame } from '@/ui/overlay';
import { appStyles } from '@/ui/theme';
import { readBanners } from './readBanners';
import { openPage } from './ways';

const EDGE = 15;

/** What the maker has to tell. */
export function Banners() {
  const { data = [] } = useFigures('', readBanners);
  // The image needs its width in numbers: a frame of 390 leaves 360. EDGE is also the card's
  // margin, so the two stay in step.
  const width = useFrame().width - 2 * EDGE;
  return data.map(({ picture, page }, index) => (
    <KWBShadow key={index} style={styles.card}>
      <KWBTouchableOpacity accessibilityRole="button" style={styles.picture} onPress={() => openPage(page)}>
        <KWBScaleImage source={picture} width={width} />
      </KWBTouchableOpacity>
    </KWBShadow>
  ));
}

const styles = StyleSheet.create({
  card: { marginHorizontal: EDGE, marginBottom: EDGE },
  picture: { borderRadius: appStyles.shadow.borderRadius, overflow: 'hidden' },
});
