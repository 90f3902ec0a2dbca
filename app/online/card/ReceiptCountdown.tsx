import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { SecondClock } from '@/data/stores';
import { timeLeft, type TimeLeft } from '@/domain/onlineBookings';
import { KWBIcon, KWBText } from '@/ui';
import { appStyles, colors } from '@/ui/theme';

const inks: Readonly<Record<TimeLeft['urgency'], string>> = {
  over: colors.red,
  today: colors.red,
  soon: colors.orange,
  later: colors.green,
};

/** How long the office may still confirm a booking. `endTime` is in Unix seconds. */
export const ReceiptCountdown = observer(function ReceiptCountdown({ endTime }: { endTime: number }) {
  const { days, clock, urgency } = timeLeft(endTime, SecondClock.now);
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
