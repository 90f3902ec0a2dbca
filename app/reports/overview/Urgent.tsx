import { StyleSheet, View } from 'react-native';
import { DateUtil } from '@/core/dates';
import { timeLeft } from '@/domain/deals';
import { KWBImage, KWBText } from '@/ui';
import { appStyles, colors, SchemeContext } from '@/ui/theme';

/** How long the company may still decide, on a ground that stays light. `end` is in Unix seconds, where one is known. */
export function Urgent({ end }: { end: number }) {
  if (Number.isNaN(end)) return null;
  return (
    <View style={styles.pill}>
      <SchemeContext value="light">
        <KWBImage source="ic_emergency_home" style={styles.bell} />
      </SchemeContext>
      <KWBText style={styles.left}>{timeLeft(end, DateUtil.getUnix())}</KWBText>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    ...appStyles.row,
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 12,
    backgroundColor: colors.tang,
  },
  bell: { width: 16, height: 16 },
  left: { ...appStyles.blockquote, color: colors.primaryTextColor },
});
