import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Overlay } from '../overlay';
import { colors } from '../theme';

/** Lies over everything while something runs that nobody may interrupt. */
export const BusyOverlay = () => (
  <Overlay>
    <View role="progressbar" style={[StyleSheet.absoluteFill, styles.cover]}>
      <View style={styles.spinner}>
        <ActivityIndicator size="large" color={colors.white} />
      </View>
    </View>
  </Overlay>
);

const styles = StyleSheet.create({
  cover: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.25)' },
  spinner: { padding: 18, borderRadius: 12, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
});
