import { StyleSheet } from 'react-native';
import { KWBScrollView, KWBText } from '@/ui';
import { Conditions, type ConditionsProps } from './Conditions';

/** Stands where a campaign's deals would be that the company may not join. */
export const NotEligible = (judged: ConditionsProps) => (
  <KWBScrollView autoFocus={false} contentContainerStyle={styles.content}>
    <Conditions {...judged} />
    <KWBText as="subtext" style={styles.others}>
      Hãy tìm hiểu các chương trình TolvanCamp hấp dẫn khác nhé!
    </KWBText>
  </KWBScrollView>
);

const styles = StyleSheet.create({
  content: { padding: 15, gap: 15 },
  others: { textAlign: 'center' },
});
