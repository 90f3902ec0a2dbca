/*
 * Shows a short notice while something is refreshing. It can be switched by the `refreshing` prop
 * or by the handle, and stays as long as either asks for it, so `hide` does not remove it while
 * the prop is true.
 */
import { useImperativeHandle, useState, type Ref } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { strings } from '@/core/texts';
import { appStyles, colors } from '../theme';
import { KWBText } from './KWBText';

export interface RefreshingHandle {
  show(): void;
  hide(): void;
}

interface KWBRefreshingProps {
  ref?: Ref<RefreshingHandle>;
  refreshing?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function KWBRefreshing({ ref, refreshing, style }: KWBRefreshingProps) {
  const [isShown, setShown] = useState(false);
  // The handle can be made once, since React keeps state setters the same between renders.
  useImperativeHandle(ref, () => ({ show: () => setShown(true), hide: () => setShown(false) }), []);
  if (!refreshing && !isShown) return null;
  // Touches go through the notice to what lies below it.
  return (
    <View pointerEvents="none" role="status" style={[appStyles.toast, style]}>
      <KWBText style={[appStyles.subtext, { color: colors.white }]}>{strings('text_refreshing')}</KWBText>
    </View>
  );
}
