import { StyleSheet } from 'react-native';
import { KWBText } from '../basics';
import { LOCKED } from '../theme';

interface ReadTextProps {
  text: string;
  isLocked?: boolean;
}

/** All of a text, whereas a field that is typed in shows no more than its beginning. */
export const ReadText = ({ text, isLocked }: ReadTextProps) => (
  <KWBText as="text" style={[styles.text, isLocked && styles.locked]}>
    {text}
  </KWBText>
);

const styles = StyleSheet.create({ text: { flex: 1, paddingVertical: 8 }, locked: { opacity: LOCKED } });
