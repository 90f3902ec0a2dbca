import { useState, type ReactNode } from 'react';
import { Animated, PanResponder, Platform, StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { KWBIcon, KWBText } from '../basics';
import { appStyles } from '../theme';
import { useStable } from '../useStable';

interface SheetHeaderProps {
  title?: string;
  right?: ReactNode;
  onClose?: () => void;
  /** Goes a step back within the sheet, in place of closing it. */
  onBack?: () => void;
  onSwipe?: () => void;
  /** How far the sheet stands below its place. */
  shift: Animated.Value;
}

const FAR = 60;
const FAST = 0.5;

/** The row above the content. Only it can be swiped: below it a swipe scrolls. */
export function SheetHeader({ title, right, onClose, onBack, onSwipe, shift }: SheetHeaderProps) {
  const isSwipeable = useStable(() => onSwipe !== undefined);
  const swipe = useStable(() => onSwipe?.());
  const [drag] = useState(() => {
    const goBack = () =>
      Animated.timing(shift, { toValue: 0, duration: 120, useNativeDriver: Platform.OS !== 'web' }).start();
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_event, { dx, dy }) => isSwipeable() && dy > 8 && dy > Math.abs(dx),
      onPanResponderMove: (_event, { dy }) => shift.setValue(Math.max(dy, 0)),
      onPanResponderRelease: (_event, { dy, vy }) => {
        if (dy > FAR || vy > FAST) swipe();
        else goBack();
      },
      onPanResponderTerminate: goBack,
    });
  });
  return (
    <View {...drag.panHandlers} testID="sheet-header" style={[appStyles.row, styles.header]}>
      {onClose ? (
        <KWBIcon
          name={onBack ? 'chevron-back-outline' : 'close-outline'}
          size={onBack ? 25 : 30}
          accessibilityLabel={strings(onBack ? 'button_back' : 'button_close')}
          containerStyle={appStyles.action}
          onPress={onBack ?? onClose}
        />
      ) : (
        <View style={appStyles.action} />
      )}
      <KWBText as="label" allowFontScaling={false} numberOfLines={1} ellipsizeMode="tail" style={styles.title}>
        {title}
      </KWBText>
      {right ?? <View style={appStyles.action} />}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { paddingVertical: 4 },
  // In a browser a drag over the title would select it instead of moving the sheet.
  title: { flex: 1, textAlign: 'center', userSelect: 'none' },
});
