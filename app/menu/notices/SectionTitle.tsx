import { StyleSheet } from 'react-native';
import { KWBText, KWBView } from '@/ui';
import { appStyles, fonts } from '@/ui/theme';

export const SectionTitle = ({ text }: { text: string }) => (
  <KWBView define="container" style={appStyles.pack}>
    <KWBText as="text" accessibilityRole="header" style={styles.title}>
      {text}
    </KWBText>
  </KWBView>
);

const styles = StyleSheet.create({ title: { fontFamily: fonts.bold } });
