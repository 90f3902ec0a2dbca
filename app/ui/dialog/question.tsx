import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DialogAlertHolder, type AlertOptions } from '@/core/dialogs';
import { strings } from '@/core/texts';
import { KWBButton, KWBIcon, KWBText, type KWBButtonProps } from '../basics';
import { fonts } from '../theme';

/** Puts a question into the dialog whose answers are more, or look otherwise, than the dialog's own buttons. */
export const showQuestion = (children: ReactNode, options?: Pick<AlertOptions, 'cancelable'>) =>
  DialogAlertHolder.alert('', '', [], { ...options, hideButtons: true, children });

/** What is asked, with a way out of it. */
export const QuestionHead = ({ icon, title }: { icon: ReactNode; title: string }) => (
  <View style={styles.head}>
    {icon}
    <KWBText as="text" style={styles.title}>
      {title}
    </KWBText>
    <KWBIcon name="close-outline" accessibilityLabel={strings('button_close')} onPress={DialogAlertHolder.dismiss} />
  </View>
);

/** An answer closes the dialog before it acts: the next dialog may be its own. */
export const AnswerButton = ({ onPress, ...button }: KWBButtonProps) => (
  <KWBButton
    {...button}
    onPress={() => {
      DialogAlertHolder.dismiss();
      onPress?.();
    }}
  />
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  title: { flex: 1, fontFamily: fonts.medium },
});
