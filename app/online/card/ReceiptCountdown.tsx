import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { SecondClock } from '@/data/stores';
import { holdEnd, timeLeft, type TimeLeft } from '@/domain/onlineBookings';
import type { OnlineReceipt } from '@/domain/records';
import { KWBIcon, KWBText } from '@/ui';
import { appStyles, colors } from '@/ui/theme';

const inks: Readonly<Record<TimeLeft['urgency'], string>> = {
  over: colors.red,
  today: colors.red,
  soon: colors.orange,
  later: colors.green,
};

/** How long the office may still confirm a booking. */
export const ReceiptCountdown = observer(function ReceiptCountdown({ receipt }: { receipt: OnlineReceipt }) {
  const end = holdEnd(receipt, AppSession.systemConfig.bookingConfirmationCountdown ?? 0);
  const { days, clock, urgency } = timeLeft(end, SecondClock.now);
  const color = inks[urgency];
  return (
    <View style={[appStyles.row, styles.time]}>
      <KWBIcon name="notifications-outline" size={18} color={color} />
      <KWBText style={[appStyles.heading, styles.digits, { color }]}>
        {`${days ? `${days} ${strings('text_date').toLowerCase()} ` : ''}${clock} s`}
      </KWBText>
    </View>
  );
});

const styles = StyleSheet.create({
  time: {
    gap: 4,
    flexShrink: 1,
    backgroundColor: colors.white,
    borderRadius: 4,
    paddingVertical: 3,
    paddingHorizontal: 4,
  },
  // The text keeps its width while the digits change.
  digits: { fontVariant: ['tabular-nums'], flexShrink: 1 },
});
