import { StyleSheet, View } from 'react-native';
import { KWBText } from '../basics';
import { colors, fonts, metrics } from '../theme';

interface HeaderLinesProps {
  first: string;
  second: string;
}

const oneLine = { allowFontScaling: false, numberOfLines: 1, ellipsizeMode: 'tail' } as const;

/** Two lines in place of a header's title. */
export const HeaderLines = ({ first, second }: HeaderLinesProps) => (
  <View style={styles.lines}>
    <KWBText {...oneLine} style={[styles.line, styles.first]}>
      {first}
    </KWBText>
    <KWBText {...oneLine} style={[styles.line, styles.second]}>
      {second}
    </KWBText>
  </View>
);

const styles = StyleSheet.create({
  lines: { flexShrink: 1 },
  line: { color: colors.white },
  first: { fontSize: metrics.largeText, fontFamily: fonts.bold },
  second: { fontSize: metrics.normalText, fontFamily: fonts.regular },
});
