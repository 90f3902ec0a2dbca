import { useEffect, useRef, useState, type ReactNode } from 'react';
import { Animated, PanResponder, Platform, Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { strings } from '@/core/texts';
import { KWBIcon, KWBText, KWBView } from '../basics';
import { Overlay, useBackKey, useKeyboardHeight } from '../overlay';
import { appStyles, metrics } from '../theme';
import type { SheetOptions } from './useSheet';

interface SheetProps {
  visible: boolean;
  title?: string;
  options?: SheetOptions;
  height?: number;
  /** Asked to close by the close button, the backdrop or the back key. */
  onClose: () => void;
  /** Swiped down, which always closes. */
  onSwipe?: () => void;
  headerRight?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const DURATION = 250;
const SWIPE = 60;
const useNativeDriver = Platform.OS !== 'web';

/** The one sheet from the bottom edge, under every picker, menu and form. While it is closed it draws nothing. */
export function Sheet(props: SheetProps) {
  const { visible, options = {} } = props;
  const [isMounted, setMounted] = useState(visible);
  if (visible && !isMounted) setMounted(true);
  if (!isMounted) return null;
  return (
    <Overlay>
      <Panel
        {...props}
        onHidden={() => {
          setMounted(false);
          options.onDismiss?.();
        }}
      />
    </Overlay>
  );
}

function Panel(props: SheetProps & { onHidden: () => void }) {
  const { visible, title, options = {}, height, onClose, onSwipe = onClose, headerRight, style, children } = props;
  const isCancelable = options.cancelable !== false;
  const [shift] = useState(() => new Animated.Value(height ?? metrics.heightScreen));
  const newest = useRef(props);
  useEffect(() => {
    newest.current = props;
  });

  useEffect(() => {
    const toValue = visible ? 0 : (newest.current.height ?? metrics.heightScreen);
    const slide = Animated.timing(shift, { toValue, duration: DURATION, useNativeDriver });
    slide.start(({ finished }) => {
      if (finished && !visible) newest.current.onHidden();
    });
    return () => slide.stop();
  }, [visible, shift]);

  const closeIfAllowed = () => {
    if (isCancelable) onClose();
  };
  useBackKey(visible, closeIfAllowed);
  const keyboard = useKeyboardHeight();

  return (
    <View style={styles.layer} pointerEvents={visible ? 'auto' : 'none'}>
      {visible && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={strings('button_close')}
          testID="backdrop"
          style={[StyleSheet.absoluteFill, styles.backdrop]}
          onPress={closeIfAllowed}
        />
      )}
      <Animated.View
        accessibilityViewIsModal
        role="dialog"
        aria-label={title}
        style={{ transform: [{ translateY: shift }], marginBottom: keyboard }}
      >
        <KWBView define="sheet" style={[appStyles.sheet, styles.panel, { height }, style]}>
          <Header
            title={title}
            headerRight={headerRight}
            onClose={isCancelable ? onClose : undefined}
            shift={shift}
            onSwipe={onSwipe}
          />
          {children}
        </KWBView>
      </Animated.View>
    </View>
  );
}

interface HeaderProps extends Pick<SheetProps, 'title' | 'headerRight'> {
  onClose?: () => void;
  onSwipe: () => void;
  shift: Animated.Value;
}

/** The row above the content. Only it can be swiped: below it a swipe scrolls. */
function Header({ title, headerRight, onClose, onSwipe, shift }: HeaderProps) {
  const swiped = useRef(onSwipe);
  useEffect(() => {
    swiped.current = onSwipe;
  });
  const [swipe] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_event, { dx, dy }) => dy > 8 && dy > Math.abs(dx),
      onPanResponderMove: (_event, { dy }) => shift.setValue(Math.max(dy, 0)),
      onPanResponderRelease: (_event, { dy, vy }) => {
        if (dy > SWIPE || vy > 0.5) swiped.current();
        else Animated.timing(shift, { toValue: 0, duration: DURATION / 2, useNativeDriver }).start();
      },
    }),
  );
  return (
    <View {...swipe.panHandlers} testID="sheet-header" style={[appStyles.row, { paddingVertical: 4 }]}>
      {onClose ? (
        <KWBIcon
          name="close-outline"
          size={30}
          accessibilityLabel={strings('button_close')}
          containerStyle={appStyles.action}
          onPress={onClose}
        />
      ) : (
        <View style={appStyles.action} />
      )}
      <KWBText define="label" numberOfLines={1} ellipsizeMode="tail" style={[appStyles.label, styles.title]}>
        {title}
      </KWBText>
      {headerRight ?? <View style={{ width: 40 }} />}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end', alignItems: 'center' },
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  panel: { overflow: 'hidden' },
  title: { flex: 1, textAlign: 'center' },
});
