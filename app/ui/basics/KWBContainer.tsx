import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { HeaderHeightContext, HeaderShownContext } from '@react-navigation/elements';
import { useContext, type ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { SafeAreaView, type Edge } from 'react-native-safe-area-context';
import { appStyles, helpers, useScheme } from '../theme';
import { KWBView } from './KWBView';

interface KWBContainerProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Leaves out the layer that makes room for the keyboard on iOS. */
  removeIOS?: boolean;
  /** How far below the window's top the screen begins on iOS; Android's headers tell it. */
  keyboardVerticalOffset?: number;
  /** On Android, the edges kept clear of the system's bars, beside the top. iOS keeps all of them clear. */
  edges?: readonly Edge[];
}

const isIOS = Platform.OS === 'ios';
const bottomOnly: readonly Edge[] = ['bottom'];
const all: readonly Edge[] = ['top', 'left', 'right', 'bottom'];

/** Android's apps begin behind the status bar: without a header the screen itself has to keep clear of it. */
const belowStatusBar = (edges: readonly Edge[]): readonly Edge[] => ['top', ...edges];

/** The header and the tab bar keep clear of the system's bars themselves; the screen between them must not do so again. */
function useFreeEdges(edges: readonly Edge[]) {
  const isBelowHeader = useContext(HeaderShownContext);
  const isAboveTabs = useContext(BottomTabBarHeightContext) !== undefined;
  return edges.filter((edge) => !(edge === 'top' && isBelowHeader) && !(edge === 'bottom' && isAboveTabs));
}

/** The root of a screen. */
export function KWBContainer(props: KWBContainerProps) {
  const { children, style, removeIOS = false, keyboardVerticalOffset = 0, edges = bottomOnly } = props;
  const scheme = useScheme();
  const free = useFreeEdges(isIOS ? all : belowStatusBar(edges));
  const headerHeight = useContext(HeaderHeightContext) ?? 0;
  // Phones lay the keyboard over the window, Android too since apps draw behind its bars.
  const isCovered = Platform.OS === 'android' || (isIOS && !removeIOS);
  const content = (
    <KWBView define="content" style={[appStyles.content, style]}>
      {children}
    </KWBView>
  );
  return (
    <SafeAreaView edges={free} style={[appStyles.container, helpers('container', scheme)]}>
      {isCovered ? (
        <KeyboardAvoidingView
          behavior="padding"
          keyboardVerticalOffset={isIOS ? keyboardVerticalOffset : headerHeight}
          style={styles.keyboard}
        >
          {content}
        </KeyboardAvoidingView>
      ) : (
        content
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ keyboard: { flex: 1 } });
