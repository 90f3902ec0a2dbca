import { StyleSheet } from 'react-native';
import { KWBText } from '../basics';
import { LOCKED } from '../theme';

interface ReadTextProps {
  text: string;
  isLocked?: boolean;
  /** Unless it has that of all texts. */
  color?: string;
}

/** All of a text, whereas a field that is typed in shows no more than its beginning. */
export const ReadText = ({ text, isLocked, color }: ReadTextProps) => (
  <KWBText
    as="text"
    define={color ? 'none' : 'text'}
    style={[styles.text, isLocked && styles.locked, color && { color }]}
  >
    {text}
  </KWBText>
);

const styles = StyleSheet.create({ text: { flex: 1, paddingVertical: 8 }, locked: { opacity: LOCKED } });
