import { StyleSheet } from 'react-native';
import { strings } from '@/core/texts';
import { openLink } from '@/data/control';
import { KWBContainer, KWBScrollView, KWBText, KWBYoutubePlayer } from '@/ui';
import { useFrame } from '@/ui/overlay';
import { RichText } from '@/ui/richText';
import { useScreen, type ScreenProps } from '@/ui/screen';

const EDGE = 15;

/** "https://youtu.be/aqz-KE-bpKQ" */
const videoIn = (address: string) => address.slice(address.lastIndexOf('/') + 1);

/** One article of the user guide: a film, a heading and a text, as far as it has them. */
export default function GuideDetail({ navigation, route }: ScreenProps) {
  const { defaultParam, getParam } = useScreen<'GuideDetail'>({
    navigation,
    route,
    setOptions: () => navigation.setOptions({ title: getParam('title', strings('screen_guide_detail')) }),
  });
  const { width } = useFrame();
  const { uri, thumbnail, title, content } = defaultParam.guide ?? {};
  return (
    <KWBContainer>
      <KWBScrollView autoFocus={false} contentContainerStyle={styles.page}>
        {uri && thumbnail && <KWBYoutubePlayer videoId={videoIn(uri)} width={width - 2 * EDGE} source={thumbnail} />}
        {title && <KWBText as="title">{title}</KWBText>}
        {content && <RichText html={content} onLink={openLink} />}
      </KWBScrollView>
    </KWBContainer>
  );
}

const styles = StyleSheet.create({ page: { padding: EDGE, gap: EDGE } });
