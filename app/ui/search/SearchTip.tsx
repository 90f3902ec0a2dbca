import { StyleSheet, View } from 'react-native';
import { KWBImage, KWBText } from '../basics';

/** Tells what can be searched for, as long as nothing has been. */
export const SearchTip = ({ text }: { text: string }) => (
  <View style={styles.tip}>
    <KWBImage source="ic_tip_search" style={styles.picture} />
    <KWBText as="subtext" style={styles.text}>
      {text}
    </KWBText>
  </View>
);

const styles = StyleSheet.create({
  tip: { alignItems: 'center', padding: 30, gap: 15 },
  picture: { width: 150, height: 120 },
  text: { textAlign: 'center' },
});
