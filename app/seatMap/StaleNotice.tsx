import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { strings } from '@/core/texts';
import { SessionStore, TicketStore } from '@/data/stores';
import { KWBIcon, KWBText, KWBTouchableOpacity } from '@/ui';
import { appStyles, colors } from '@/ui/theme';
import { loadSession } from './load';

/** The last reload failed: the tickets shown may be older than those of the service. A tap reads them again. */
export const StaleNotice = observer(function StaleNotice() {
  const { failure, refreshing } = TicketStore;
  if (!(failure || SessionStore.failure) || refreshing) return null;
  return (
    <KWBTouchableOpacity accessibilityRole="button" style={styles.notice} onPress={() => void loadSession()}>
      <KWBText style={[appStyles.subtext, styles.text]}>{strings('message_alert_no_connection')}</KWBText>
      <KWBIcon name="refresh" size={18} color={colors.primaryTextColor} />
    </KWBTouchableOpacity>
  );
});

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
  text: { flex: 1, color: colors.primaryTextColor },
});
