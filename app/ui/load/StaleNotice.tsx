import { StyleSheet } from 'react-native';
import { KWBIcon, KWBText, KWBTouchableOpacity } from '../basics';
import { appStyles, colors } from '../theme';

interface StaleNoticeProps {
  text: string;
  onPress: () => void;
  /** Where it stands, the edges are kept already. */
  isInCard?: boolean;
}

/** The last reload failed: what is shown may be older than what the service has. A tap reads it again. */
export const StaleNotice = ({ text, onPress, isInCard }: StaleNoticeProps) => (
  <KWBTouchableOpacity accessibilityRole="button" style={[styles.notice, isInCard && styles.inCard]} onPress={onPress}>
    <KWBText style={[appStyles.subtext, styles.text]}>{text}</KWBText>
    <KWBIcon name="refresh" size={18} color={colors.primaryTextColor} />
  </KWBTouchableOpacity>
);

const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginHorizontal: 15,
    marginBottom: 5,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 4,
    backgroundColor: colors.yellowHint,
  },
  inCard: { marginHorizontal: 0, marginBottom: 0 },
  text: { flex: 1, color: colors.primaryTextColor },
});
