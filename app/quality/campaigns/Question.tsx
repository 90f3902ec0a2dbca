/*
 * Builds a question dialog from an icon, a title, a text and a row of answers, and opens it
 * through `showQuestion`. Callers use `ask` alone; the layout stays private to the module.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KWBText } from '@/ui';
import { AnswerButton, QuestionHead, showQuestion } from '@/ui/dialog';
import { metrics } from '@/ui/theme';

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

/**
 * `color` is taken out of an answer because it goes into the button's style; the rest is spread
 * onto `AnswerButton`. Titles serve as React keys, so the answers of one question need different
 * titles.
 */
const Question = ({ icon, title, text, answers }: QuestionProps) => (
  <View style={styles.question}>
    <QuestionHead icon={icon} title={title} />
    <KWBText as="subtext">{text}</KWBText>
    <View style={styles.answers}>
      {answers.map(({ color, ...answer }) => (
        <AnswerButton
          {...answer}
          key={answer.title}
          containerStyle={styles.fill}
          buttonStyle={[styles.button, color !== undefined && { backgroundColor: color }]}
          titleStyle={styles.answer}
        />
      ))}
    </View>
  </View>
);

export const ask = (question: QuestionProps) => showQuestion(<Question {...question} />);

const styles = StyleSheet.create({
  question: { gap: 12 },
  answers: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 8 },
  fill: { flexGrow: 1 },
  button: { paddingHorizontal: 10 },
  answer: { fontSize: metrics.normalText },
});
