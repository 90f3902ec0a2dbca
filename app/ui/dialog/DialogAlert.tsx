import { useCallback, useEffect, useImperativeHandle, useMemo, useRef, useState, type Ref } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { DialogAlertHolder, type AlertButton, type AlertOptions, type DialogHandle } from '@/core/dialogs';
import { onSessionCleared } from '@/core/session';
import { strings } from '@/core/texts';
import { openLink } from '@/data/control';
import { KWBImage, KWBText, KWBTouchableOpacity, KWBView } from '../basics';
import { Overlay } from '../overlay';
import { RichText } from '../richText';
import { appStyles, helpers, useScheme } from '../theme';
import { CentredFrame } from './CentredFrame';
import { press, type Press } from './press';

interface Content {
  title: string;
  message: string;
  buttons: AlertButton[];
  options: AlertOptions;
}

type Closing = Pick<Press, 'onAction'> & Pick<DialogHandle, 'hide'>;

const AFTER = 300;
const SOURCE = 'master_popup';

const isBinding = (content: Content | undefined) => content?.options.cancelable === false;

interface DialogAlertProps extends Pick<Press, 'onAction'> {
  ref?: Ref<DialogHandle>;
}

/** The one dialog of the app. One that cannot be cancelled is not replaced: the next ones wait for it. */
export function DialogAlert({ ref, onAction }: DialogAlertProps) {
  const [content, setContent] = useState<Content>();
  const shown = useRef<Content>(undefined);
  const waiting = useRef<Content[]>([]);

  const show = useCallback((next: Content | undefined) => {
    shown.current = next;
    setContent(next);
  }, []);

  const hide = useCallback(
    (callback?: () => void, which?: 'cancelable') => {
      const closed = shown.current;
      if (!closed || (which && isBinding(closed))) return;
      show(undefined);
      closed.options.onDismiss?.();
      setTimeout(() => {
        callback?.();
        if (!shown.current) show(waiting.current.shift());
      }, AFTER);
    },
    [show],
  );

  const handle = useMemo<DialogHandle>(
    () => ({
      alert(title = '', message = '', buttons = [], options = {}) {
        Keyboard.dismiss();
        const next = { title, message, buttons, options };
        if (isBinding(shown.current)) waiting.current.push(next);
        else show(next);
      },
      hide,
    }),
    [hide, show],
  );
  useImperativeHandle(ref, () => handle, [handle]);
  // What waited behind "your session has ended" is nothing for whoever signs in next.
  useEffect(
    () =>
      onSessionCleared(() => {
        waiting.current = [];
      }),
    [],
  );
  // In a browser the root draws its content late, so the dialog reports itself when it is really there.
  useEffect(() => {
    DialogAlertHolder.setDialogAlert(handle);
    return () => DialogAlertHolder.setDialogAlert(undefined);
  }, [handle]);

  if (!content) return null;
  return (
    <Overlay isModal>
      <Dialog content={content} hide={hide} onAction={onAction} />
    </Overlay>
  );
}

function Dialog({ content, ...closing }: Closing & { content: Content }) {
  const { hide } = closing;
  const { title, message, buttons, options } = content;
  const scheme = useScheme();
  const closeIfAllowed = () => hide(undefined, 'cancelable');
  const above = (space: number) => ({ marginTop: options.uri ? 15 : space });
  return (
    <CentredFrame
      role="alertdialog"
      title={title}
      style={[styles.dialog, helpers('content', scheme)]}
      onClose={closeIfAllowed}
    >
      <ScrollView bounces={false} contentContainerStyle={{ padding: 15 }}>
        {options.uri && <KWBImage source={options.uri} resizeMode="cover" style={appStyles.cover} />}
        {title !== '' && (
          <KWBText as="title" style={[styles.centred, above(0)]}>
            {title}
          </KWBText>
        )}
        {message !== '' && (
          <KWBText as="text" style={[styles.centred, title ? { marginTop: 10 } : above(0)]}>
            {message}
          </KWBText>
        )}
        {options.html && (
          <View style={{ marginTop: 10 }}>
            <RichText html={options.html} style={styles.centred} onLink={(link) => hide(() => openLink(link))} />
          </View>
        )}
        {options.children}
      </ScrollView>
      {!options.hideButtons && <Buttons buttons={buttons} {...closing} />}
    </CentredFrame>
  );
}

/** Two at most: the first refuses, the second agrees. */
function Buttons({ buttons, ...closing }: Closing & { buttons: AlertButton[] }) {
  const shown = buttons.length > 0 ? buttons.slice(0, 2) : [{ text: strings('button_close'), tracking: 'close' }];
  return (
    <KWBView define="border" style={styles.buttons}>
      {shown.map((button, index) => {
        const role = shown.length === 2 && index === 0 ? 'negative' : 'positive';
        return (
          <KWBTouchableOpacity
            key={index}
            define="border"
            accessibilityRole="button"
            style={[styles.button, index > 0 && { borderLeftWidth: 1 }]}
            onPress={() => press(button, { source: SOURCE, ...closing })}
          >
            <KWBText
              define={button.buttonTextStyle ? 'none' : role}
              numberOfLines={2}
              style={[styles.centred, button.buttonTextStyle ?? appStyles[role]]}
            >
              {(button.text ?? '').toUpperCase()}
            </KWBText>
          </KWBTouchableOpacity>
        );
      })}
    </KWBView>
  );
}

const styles = StyleSheet.create({
  dialog: {
    width: '90%',
    maxWidth: 480,
    borderRadius: 8,
    overflow: 'hidden',
  },
  centred: { textAlign: 'center' },
  buttons: { flexDirection: 'row', borderTopWidth: 1 },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center', minHeight: 48, paddingHorizontal: 8 },
});
