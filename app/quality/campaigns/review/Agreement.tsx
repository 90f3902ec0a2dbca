/*
 * Shows the tick by which someone accepts the terms, with a link to them in the sentence. The
 * state belongs to the parent, which gets each press on the box or the words through onToggle.
 */
import { StyleSheet, View } from 'react-native';
import { RootNavigation } from '@/core/navigation';
import { AppEnvironment } from '@/core/settings';
import { KWBCheckBox, KWBText } from '@/ui';
import { appStyles } from '@/ui/theme';

interface AgreementProps {
  isAgreed: boolean;
  onToggle: () => void;
}

/**
 * The space at the end parts the sentence from the link, both on the screen and in the label of
 * the box, where the two are joined.
 */
const TEXT = 'Xác nhận đồng ý với Tolvan về ';
const LINK = 'Điều khoản và Điều kiện quy định';

/**
 * The link has its own press handler inside the pressable sentence, so reading the terms does not
 * set the tick.
 */
const openTerms = () => RootNavigation.navigate('Web', { uri: AppEnvironment.CAMPAIGN_TERMS_URL });

/** Without this tick nothing is approved. */
export const Agreement = ({ isAgreed, onToggle }: AgreementProps) => (
  <View style={styles.row}>
    <KWBCheckBox checked={isAgreed} accessibilityLabel={TEXT + LINK} onPress={onToggle} />
    <KWBText as="heading" style={styles.text} onPress={onToggle}>
      {TEXT}
      <KWBText define="highlight" accessibilityRole="link" onPress={openTerms}>
        {LINK}
      </KWBText>
    </KWBText>
  </View>
);

const styles = StyleSheet.create({
  row: { ...appStyles.row, gap: 10, paddingHorizontal: 15, paddingTop: 10 },
  text: { flex: 1 },
});
