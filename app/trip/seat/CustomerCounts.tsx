/*
 * Shows a passenger's earlier bookings as one line of text, found by phone number. Being an
 * observer, it fills itself in when the customer records arrive, without the card being drawn
 * again.
 */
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

/** How often the passenger booked, paid and cancelled before. Known after the tickets, it has its room from the start. */
export const CustomerCounts = observer(function CustomerCounts({ phone, tones }: CustomerCountsProps) {
  const customer = customerWith(phone);
  // Without a number no record can ever be matched, so no room is held for one.
  if (!phone) return null;
  // The single blank keeps the height of one text line, so the rows below do not jump when the
  // counts come. It also stays for a number that has no record.
  if (!customer)
    return (
      <KWBText allowFontScaling={false} style={[appStyles.subtext, styles.line]}>
        {' '}
      </KWBText>
    );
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
