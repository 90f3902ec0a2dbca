import { useState, type ReactNode } from 'react';
import { Animated, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KWBView } from '../basics';
import { Backdrop, Overlay, useBackKey, useKeyboardLift, useOnLeave, useSurface } from '../overlay';
import { appStyles, metrics } from '../theme';
import { SheetHeader } from './SheetHeader';
import type { SheetOptions, SheetState } from './useSheet';
import { useSlide } from './useSlide';

interface SheetProps {
  sheet: Pick<SheetState, 'isVisible' | 'hide'>;
  title?: string;
  options?: SheetOptions;
  /** As high as its content when left out. */
  height?: number;
  /** A sheet that is typed in uses all the room above the keyboard. */
  fillsAboveKeyboard?: boolean;
  hasCloseButton?: boolean;
  /** The sheet has a step to go back to: the button leads there instead of closing it. */
  onBack?: () => void;
  /** Content that is dragged downwards itself, such as a wheel, keeps the sheet from being swiped away. */
  isSwipeable?: boolean;
  onSwipe?: () => void;
  headerRight?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The one sheet from the bottom edge, under every picker, menu and form. While it is closed it draws nothing. */
export function Sheet(props: SheetProps) {
  const { sheet, options } = props;
  const [isMounted, setMounted] = useState(sheet.isVisible);
  if (sheet.isVisible && !isMounted) setMounted(true);
  const closeIfAllowed = () => {
    if (options?.cancelable !== false) sheet.hide();
  };
  useOnLeave(sheet.isVisible, closeIfAllowed);
  if (!isMounted) return null;
  const finish = () => {
    setMounted(false);
    options?.onDismiss?.();
  };
  return (
    <Overlay isModal>
      <Panel {...props} closeIfAllowed={closeIfAllowed} onHidden={finish} />
    </Overlay>
  );
}

interface PanelProps extends Omit<SheetProps, 'options'> {
  closeIfAllowed: () => void;
  onHidden: () => void;
}

function Panel(props: PanelProps) {
  const {
    sheet,
    title,
    height,
    hasCloseButton = true,
    isSwipeable = true,
    headerRight,
    closeIfAllowed,
    children,
  } = props;
  const { isVisible } = sheet;
  const distance = height ?? metrics.heightScreen;
  const { shift, panel, backdrop } = useSlide({ isVisible, distance, onHidden: props.onHidden });
  const { lift, top: keyboardTop, onLayout } = useKeyboardLift();
  const isTyping = keyboardTop !== undefined;
  const { bottom } = useSafeAreaInsets();

  useBackKey(isVisible, closeIfAllowed);
  useSurface(isVisible, props.onBack !== undefined);

  const swipeAway = () => {
    sheet.hide();
    props.onSwipe?.();
  };
  return (
    <View style={styles.layer} pointerEvents={isVisible ? 'auto' : 'none'} onLayout={onLayout}>
      {isVisible && (
        <Animated.View style={[StyleSheet.absoluteFill, { opacity: shift.interpolate(fading(distance)) }]}>
          <Backdrop style={backdrop} onPress={closeIfAllowed} />
        </Animated.View>
      )}
      <Animated.View
        accessibilityViewIsModal
        aria-modal
        role="dialog"
        aria-label={title}
        style={{ transform: [{ translateY: shift }], marginBottom: lift }}
      >
        <KWBView
          define="sheet"
          style={[
            appStyles.sheet,
            styles.panel,
            {
              height: isTyping && props.fillsAboveKeyboard ? keyboardTop - metrics.statusBar : height,
              paddingBottom: isTyping ? 0 : Math.max(bottom, metrics.bottomSpace),
            },
            props.style,
            panel,
          ]}
        >
          <SheetHeader
            title={title}
            right={headerRight}
            onClose={hasCloseButton ? () => sheet.hide() : undefined}
            onBack={props.onBack}
            onSwipe={isSwipeable ? swipeAway : undefined}
            shift={shift}
          />
          {children}
        </KWBView>
      </Animated.View>
    </View>
  );
}

/** The backdrop clears as the sheet goes down. */
const fading = (distance: number): Animated.InterpolationConfigType => ({
  inputRange: [0, distance],
  outputRange: [1, 0],
  extrapolate: 'clamp',
});

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end' },
  panel: { width: '100%', overflow: 'hidden' },
});
