import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, type StyleProp, type ViewStyle } from 'react-native';
import { SafeAreaView, type Edge } from 'react-native-safe-area-context';
import { appStyles, helpers, useScheme } from '../theme';
import { KWBView } from './KWBView';

interface KWBContainerProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Leaves out the layer that makes room for the keyboard on iOS. */
  removeIOS?: boolean;
  keyboardVerticalOffset?: number;
  /** On Android, the edges kept clear of the system's bars. */
  edges?: readonly Edge[];
}

const isIOS = Platform.OS === 'ios';
const bottomOnly: readonly Edge[] = ['bottom'];
const systemEdges: readonly Edge[] = ['left', 'right', 'bottom'];

/** The root of a screen. */
export function KWBContainer(props: KWBContainerProps) {
  const { children, style, removeIOS = false, keyboardVerticalOffset = 0, edges = bottomOnly } = props;
  const scheme = useScheme();
  const content = (
    <KWBView define="content" style={[appStyles.content, style]}>
      {children}
    </KWBView>
  );
  return (
    <SafeAreaView
      edges={isIOS ? systemEdges : edges}
      style={[appStyles.container, helpers('container', scheme)]}
    >
      {isIOS && !removeIOS ? (
        <KeyboardAvoidingView
          behavior="padding"
          keyboardVerticalOffset={keyboardVerticalOffset}
          style={{ flex: 1 }}
        >
          {content}
        </KeyboardAvoidingView>
      ) : (
        content
      )}
    </SafeAreaView>
  );
}
