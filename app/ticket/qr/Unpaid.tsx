import { ActivityIndicator, View } from 'react-native';
import { strings } from '@/core/texts';
import { KWBAction, KWBIcon, KWBText } from '@/ui';
import { appStyles, colors, helpers, useScheme } from '@/ui/theme';
import type { PaymentOrder } from './order';
import { Amount, CodeBox, Fact, styles, Title } from './paymentElements';

interface UnpaidProps {
  /** Missing until the payment gateway has answered. */
  order?: PaymentOrder;
  isChecking: boolean;
  onCheck: () => void;
}

/** Where the passenger transfers the money: by the code, or by hand. */
export function Unpaid({ order, isChecking, onCheck }: UnpaidProps) {
  const link = helpers('link', useScheme());
  const hasCode = !order || order.code !== undefined;
  return (
    <>
      {hasCode && <Title text="text_scan_qr_to_pay" />}
      {hasCode && <CodeBox code={order?.code} />}
      <Amount text="text_sum_to_pay" value={order?.value} />
      {order && (
        <KWBAction
          iconLeft={
            <View style={{ marginRight: 5 }}>
              {isChecking ? <ActivityIndicator size={18} /> : <KWBIcon name="reload" size={18} color={link} />}
            </View>
          }
          title={strings('text_press_to_update_payment_status')}
          onPress={onCheck}
        />
      )}
      {order?.code && (
        <>
          <View style={[styles.hint, styles.fact, { backgroundColor: colors.yellowHint }]}>
            <KWBIcon name="alert-circle-outline" size={20} color={colors.reminderColor} />
            <KWBText style={[appStyles.heading, { flex: 1 }]}>{strings('text_viet_qr_warning')}</KWBText>
          </View>
          <KWBText define="text" style={[appStyles.heading, { textAlign: 'center' }]}>
            {strings('text_viet_qr_transfer')}
          </KWBText>
        </>
      )}
      <View style={[styles.hint, { backgroundColor: colors.blueHint }]}>
        <Fact label="text_bank" value={order?.bank_code} />
        <Fact label="text_account_number" value={order?.bank_account_number} isCopied />
        <Fact label="text_account_name" value={order?.bank_account_name} isCopied />
        <Fact label="text_transfer_content" value={strings('text_no_obligate')} />
      </View>
    </>
  );
}
