import { memo } from 'react';
import { View } from 'react-native';
import { strings } from '@/core/texts';
import { KWBText } from '@/ui';
import { MoneyField } from '@/ui/form';
import { appStyles } from '@/ui/theme';
import { useView } from '../desk';
import { isShown } from '../drafts/context';
import { couponOf } from '../drafts/money';
import { above, type Row } from './fields';

/** What the booking's coupon takes off a ticket. */
export const CouponRow: Row = memo(function CouponRow() {
  const { isVisible, amount, code } = useView((view) => {
    const { couponCode, couponValue } = view.first.ticket;
    const hasCoupon = couponCode !== '' || couponValue !== 0;
    return {
      isVisible: isShown(view, 'couponConfig') && hasCoupon,
      amount: couponOf(view.first),
      code: couponCode,
    };
  });
  if (!isVisible) return null;
  return (
    <View style={above.amount}>
      <MoneyField
        isLocked
        name="coupon"
        label={strings('input_coupon')}
        placeholder={strings('placeholder_coupon')}
        amount={amount}
      />
      {code !== '' && (
        <KWBText define="highlight" style={[appStyles.subtext, { textAlign: 'right' }]}>
          {`(${code})`}
        </KWBText>
      )}
    </View>
  );
});
