import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View, type ScrollViewProps, type StyleProp, type ViewStyle } from 'react-native';
import { KWBScrollView } from '../basics';
import { FrameContext, type FormFrame } from './frame';
import { ListSheet } from './ListSheet';

/** Room for the lines under the focused field. */
const EXTRA_HEIGHT = 200;

interface FormBodyProps extends Pick<ScrollViewProps, 'refreshControl'> {
  form: { frame: FormFrame };
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The rows of a form, which scrolls, and the one list sheet that serves its choices. */
export const FormBody = observer(function FormBody({
  form: { frame },
  style,
  refreshControl,
  children,
}: FormBodyProps) {
  return (
    <FrameContext value={frame}>
      <KWBScrollView
        ref={frame.scroll}
        extraHeight={EXTRA_HEIGHT}
        refreshControl={refreshControl}
        {...(frame.isHinting && { keyboardDismissMode: 'none' })}
      >
        <View ref={frame.content} style={[styles.content, style]}>
          {children}
        </View>
      </KWBScrollView>
      <ListSheet ref={frame.lists} />
    </FrameContext>
  );
});

const styles = StyleSheet.create({ content: { padding: 15, gap: 15 } });
