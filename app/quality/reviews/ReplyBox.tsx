/*
 * Shows an input for the answer held in a draft, and nothing while the draft has no review. Text
 * and sending state live in the draft; the box passes on typing and sending, and reports focus and
 * keyboard changes through goOn and leave.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { Keyboard, StyleSheet, type View } from 'react-native';
import { strings } from '@/core/texts';
import { KWBIcon, KWBTextInput, KWBView } from '@/ui';
import { appStyles } from '@/ui/theme';
import type { Draft } from './draft';

/** Below the list, while an answer is written. Leaving it gives the answer up. */
export const ReplyBox = observer(function ReplyBox({ draft }: { draft: Draft }) {
  // Read here, inside the observer, and handed down as props: Writing is no observer and would not
  // notice changes by itself.
  const { review, text, isSending } = draft;
  // The key joins review and reply, so turning to another answer mounts a new input, which takes
  // the focus again.
  return review ? (
    <Writing key={`${review.id} ${draft.replyId}`} draft={draft} text={text} isSending={isSending} />
  ) : null;
});

interface WritingProps {
  draft: Draft;
  text: string;
  isSending: boolean;
}

/** In a browser the focus may go to the box's own button. */
const staysInside = (box: View | null, to: unknown) =>
  typeof Node !== 'undefined' && to instanceof Node && box instanceof Node && box.contains(to);

function Writing({ draft, text, isSending }: WritingProps) {
  const box = useRef<View>(null);
  // The keyboard can be hidden while the input keeps its focus, so blur alone would miss it. goOn
  // and leave are passed without their object and must work that way.
  useEffect(() => {
    const ends = [
      Keyboard.addListener('keyboardDidShow', draft.goOn),
      Keyboard.addListener('keyboardDidHide', draft.leave),
    ];
    // Both listeners go when the box closes or the draft changes; otherwise an old draft would
    // still be told to leave.
    return () => ends.forEach((end) => end.remove());
  }, [draft]);
  const send = () => void draft.send();
  return (
    <KWBView ref={box} define="footer" style={[appStyles.footer, styles.box]}>
      <KWBTextInput
        autoFocus
        clearable={false}
        placeholder="Nhập phản hồi"
        returnKeyType="go"
        submitBehavior="submit"
        value={text}
        style={styles.input}
        onChangeText={draft.setText}
        onSubmitEditing={send}
        onFocus={draft.goOn}
        onBlur={({ nativeEvent }) => {
          // The event's type does not name relatedTarget, and it may be missing, hence the cast to
          // an optional field.
          const { relatedTarget } = nativeEvent as { relatedTarget?: unknown };
          // Without this check, a click on the send button in a browser would blur the input and
          // leave the draft before the press counted.
          if (!staysInside(box.current, relatedTarget)) draft.leave();
        }}
      />
      {text !== '' && (
        <KWBIcon
          name="send"
          define={isSending ? 'skeleton' : 'link'}
          accessibilityLabel={strings('button_send')}
          containerStyle={appStyles.action}
          onPress={send}
        />
      )}
    </KWBView>
  );
}

const styles = StyleSheet.create({ box: { flexDirection: 'row', alignItems: 'center' }, input: { flex: 1 } });
