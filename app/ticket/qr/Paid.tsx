import { StyleSheet, View } from 'react-native';
import { DateUtil } from '@/core/dates';
import { strings } from '@/core/texts';
import type { TicketRecord } from '@/domain/records';
import { KWBIcon, KWBText } from '@/ui';
import { appStyles, colors, fonts, hexToRGBA } from '@/ui/theme';
import type { PaymentOrder } from './order';
import { Amount, CodeBox, Fact, styles, Title } from './paymentElements';
import { transferOf } from './tickets';

/** What the seller compares with the bank's own list. */
export function Paid({ order, tickets }: { order?: PaymentOrder; tickets: readonly TicketRecord[] }) {
  const { amount, date, id } = transferOf(tickets);
  return (
    <>
      <Title text="text_scan_qr_paid" />
      <CodeBox code={order?.code}>
        <View style={own.cover}>
          <KWBIcon name="checkmark-circle" size={60} color={colors.green} />
          <KWBText style={[appStyles.title, own.success]}>{strings('text_payment_success')}</KWBText>
        </View>
      </CodeBox>
      {/* Of money taken at the counter no bank tells. */}
      <Amount text="text_paid" value={amount || order?.value} />
      <View style={[styles.hint, { backgroundColor: colors.blueHint }]}>
        <KWBText style={[appStyles.heading, own.heading]}>{strings('text_viet_qr_paid').toUpperCase()}</KWBText>
        <Fact label="text_viet_qr_date" value={date && DateUtil.transDate(date)} />
        <Fact label="text_viet_qr_order_code" value={order?.merchant_order_id} />
        <Fact label="text_viet_qr_trans_id" value={id} />
      </View>
    </>
  );
}

const own = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    borderRadius: 8,
    backgroundColor: hexToRGBA(colors.white, 0.8),
  },
  // The code still shows through the cover.
  success: {
    paddingHorizontal: 8,
    borderRadius: 4,
    overflow: 'hidden',
    textAlign: 'center',
    fontFamily: fonts.bold,
    color: colors.green,
    backgroundColor: colors.white,
  },
  heading: { fontFamily: fonts.bold, color: colors.tooltipColor },
});
