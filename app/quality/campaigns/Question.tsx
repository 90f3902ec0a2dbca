import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DialogAlertHolder } from '@/core/dialogs';
import { strings } from '@/core/texts';
import { KWBButton, KWBIcon, KWBText } from '@/ui';
import { fonts, metrics } from '@/ui/theme';

interface Answer {
  title: string;
  type?: 'clear' | 'outline';
  color?: string;
  onPress?: () => void;
}

interface QuestionProps {
  icon: ReactNode;
  title: string;
  text: string;
  answers: readonly Answer[];
}

const close = () => DialogAlertHolder.dismiss();

/** More than the usual two answers, each of which closes the dialog. */
const Question = ({ icon, title, text, answers }: QuestionProps) => (
  <View style={styles.question}>
    <View style={styles.head}>
      {icon}
      <KWBText as="text" style={styles.title}>
        {title}
      </KWBText>
      <KWBIcon name="close-outline" accessibilityLabel={strings('button_close')} onPress={close} />
    </View>
    <KWBText as="subtext">{text}</KWBText>
    <View style={styles.answers}>
      {answers.map(({ title: answer, type, color, onPress }) => (
        <KWBButton
          key={answer}
          title={answer}
          type={type}
          containerStyle={styles.fill}
          buttonStyle={[styles.button, color !== undefined && { backgroundColor: color }]}
          titleStyle={styles.answer}
          onPress={() => {
            close();
            onPress?.();
          }}
        />
      ))}
    </View>
  </View>
);

export const ask = (question: QuestionProps) =>
  DialogAlertHolder.alert('', '', [], { hideButtons: true, children: <Question {...question} /> });

const styles = StyleSheet.create({
  question: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  title: { flex: 1, fontFamily: fonts.medium },
  answers: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 8 },
  fill: { flexGrow: 1 },
  button: { paddingHorizontal: 10 },
  answer: { fontSize: metrics.normalText },
});
