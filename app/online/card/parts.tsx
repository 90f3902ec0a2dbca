import { createContext, useContext, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Bold, KWBIcon, KWBText, KWBTouchableOpacity } from '@/ui';
import { useResting } from '@/ui/rest';
import { appStyles, fonts } from '@/ui/theme';
import type { Ink } from './ink';

export const InkContext = createContext<Ink>({ ground: '', title: '', body: '' });

interface LineProps {
  children: ReactNode;
  isBold?: boolean;
  lines?: number;
}

/** A line of the card's body. */
export function Line({ children, isBold, lines }: LineProps) {
  const { body } = useContext(InkContext);
  return (
    <KWBText numberOfLines={lines} style={[appStyles.heading, styles.line, { color: body }, isBold && styles.bold]}>
      {children}
    </KWBText>
  );
}

/** "Giá: 500.000 đ", the value in bold. */
export const Labelled = ({ label, value }: { label: string; value: string }) => (
  <Line>
    {`${label}: `}
    <Bold>{value}</Bold>
  </Line>
);

/** Something to touch, inside a line. */
export function Action({ title, onPress }: { title: string; onPress: () => void }) {
  const { title: color } = useContext(InkContext);
  return (
    <KWBTouchableOpacity
      accessibilityRole="button"
      hitSlop={{ top: 8, bottom: 8 }}
      style={styles.action}
      onPress={onPress}
    >
      <KWBText style={[appStyles.heading, styles.link, { color }]}>{title}</KWBText>
    </KWBTouchableOpacity>
  );
}

interface EditableProps {
  label: string;
  value: string;
  /** Left out, the value cannot be changed any more. */
  onPress?: () => void;
}

/** A labelled value that the office writes itself, in a sheet that does not say whose booking it is. */
export function Editable({ label, value, onPress }: EditableProps) {
  const { title } = useContext(InkContext);
  const isResting = useResting();
  return (
    <KWBTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={`${label}: ${value}`}
      disabled={!onPress || isResting}
      hitSlop={{ top: 4, bottom: 4 }}
      style={[appStyles.row, styles.editable]}
      onPress={onPress}
    >
      <Labelled label={label} value={value} />
      {onPress && <KWBIcon name="pencil" size={16} color={title} style={isResting && styles.resting} />}
    </KWBTouchableOpacity>
  );
}

export function Divider() {
  const { body } = useContext(InkContext);
  return <View style={[styles.divider, { backgroundColor: body }]} />;
}

const styles = StyleSheet.create({
  // A name without a blank wraps too.
  line: { flexShrink: 1, minWidth: 0 },
  bold: { fontFamily: fonts.bold },
  link: { fontFamily: fonts.medium },
  action: { minHeight: 28, justifyContent: 'center' },
  editable: { gap: 6, minHeight: 28, flexShrink: 1, minWidth: 0 },
  resting: { opacity: 0.3 },
  divider: { height: 1, opacity: 0.15 },
});
