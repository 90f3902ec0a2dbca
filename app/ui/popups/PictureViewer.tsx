import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { strings } from '@/core/texts';
import { Overlay, useBackKey, useFrame, useSurface } from '../overlay';
import { Pager } from '../tabs';
import { appStyles, colors } from '../theme';
import { KWBIcon, KWBImage, KWBText, useSheet } from '..';

export interface PictureViewerHandle {
  /** Opens pictures by their addresses on one of them. */
  show(pictures: readonly string[], index?: number): void;
}

interface ViewerProps {
  pictures: readonly string[];
  first: number;
  onClose: () => void;
}

function Viewer({ pictures, first, onClose }: ViewerProps) {
  const [index, setIndex] = useState(first);
  const { width, height } = useFrame();
  const { top } = useSafeAreaInsets();
  useBackKey(true, onClose);
  useSurface(true);

  const place = (of: number) => `${of + 1}/${pictures.length}`;
  const drawStep = (name: string, to: number) => {
    if (!pictures[to]) return <View style={appStyles.action} />;
    return (
      <KWBIcon
        name={name}
        color={colors.white}
        accessibilityLabel={place(to)}
        containerStyle={appStyles.action}
        onPress={() => setIndex(to)}
      />
    );
  };
  const pages = pictures.map((uri, key) => ({
    key: String(key),
    content: <KWBImage source={{ uri }} accessibilityLabel={place(key)} style={[styles.picture, { width, height }]} />,
  }));
  return (
    <View accessibilityViewIsModal aria-modal role="dialog" style={[styles.ground, { width }]}>
      <Pager pages={pages} shown={index} onTurn={setIndex} />
      <View style={[styles.bar, { top }]}>
        <View style={appStyles.action} />
        {pictures.length > 1 && (
          <View style={styles.steps}>
            {drawStep('chevron-back-outline', index - 1)}
            <KWBText style={styles.place}>{place(index)}</KWBText>
            {drawStep('chevron-forward-outline', index + 1)}
          </View>
        )}
        <KWBIcon
          name="close"
          color={colors.white}
          accessibilityLabel={strings('button_close')}
          containerStyle={appStyles.action}
          onPress={onClose}
        />
      </View>
    </View>
  );
}

/** Pictures on the whole screen, one beside the other. */
export function PictureViewer({ ref }: { ref?: Ref<PictureViewerHandle> }) {
  const { isVisible, ...sheet } = useSheet();
  const [content, setContent] = useState<Omit<ViewerProps, 'onClose'>>({ pictures: [], first: 0 });
  useImperativeHandle(ref, () => ({
    show(pictures, first = 0) {
      if (pictures.length === 0) return;
      setContent({ pictures, first });
      sheet.show();
    },
  }));
  if (!isVisible) return null;
  return (
    <Overlay isModal>
      <Viewer {...content} onClose={() => sheet.hide()} />
    </Overlay>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, alignSelf: 'center', backgroundColor: colors.black },
  // Its place stays dark while it is on its way.
  picture: { backgroundColor: colors.black },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    // Its own ground shows it on bright pictures too.
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  steps: { flexDirection: 'row', alignItems: 'center' },
  place: { ...appStyles.text, color: colors.white },
});
