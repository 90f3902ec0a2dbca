import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { strings } from '@/core/texts';
import { KWBText } from '@/ui';
import { appStyles } from '@/ui/theme';
import { customerWith } from './papers';
import type { Tones } from './tones';

interface CustomerCountsProps {
  phone: string;
  tones: Tones;
}

/** How often the passenger booked, paid and cancelled before. */
export const CustomerCounts = observer(function CustomerCounts({ phone, tones }: CustomerCountsProps) {
  const customer = customerWith(phone);
  if (!customer) return null;
  const { totalBooked, totalPaid, totalCanceled } = customer;
  const caption = { color: tones.caption };
  return (
    <KWBText allowFontScaling={false} numberOfLines={1} style={[appStyles.subtext, styles.line, { color: tones.text }]}>
      <KWBText style={caption}>{`${strings('text_booked_customer')}: `}</KWBText>
      {totalBooked}
      <KWBText style={caption}>{` • ${strings('text_paid_customer')}: `}</KWBText>
      {totalPaid}
      <KWBText style={caption}>{` • ${strings('text_canceled_customer')}: `}</KWBText>
      {totalCanceled}
    </KWBText>
  );
});

const styles = StyleSheet.create({ line: { width: '100%' } });
