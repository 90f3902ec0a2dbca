import { Children, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { appStyles } from '../theme';
import { KWBText } from './KWBText';

interface DottedProps {
  color: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * Parts after each other, on as many lines as they need, with a dot between two of a line. Each part brings the dot
 * before it along: at the beginning of a line that lies out of sight.
 */
export const Dotted = ({ color, style, children }: DottedProps) => (
  <View style={[styles.frame, style]}>
    <View style={styles.parts}>
      {Children.toArray(children).map((part, index) => (
        <View key={index} style={styles.part}>
          <KWBText allowFontScaling={false} style={[appStyles.text, styles.dot, { color }]}>
            •
          </KWBText>
          {part}
        </View>
      ))}
    </View>
  </View>
);

/** The room of a dot and the spaces around it. */
const DOT = 14;

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  parts: { ...appStyles.wrap, alignItems: 'center', marginLeft: -DOT },
  part: { ...appStyles.row, maxWidth: '100%' },
  dot: { width: DOT, flexShrink: 0, textAlign: 'center' },
});
