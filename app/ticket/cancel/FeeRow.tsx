import { observer } from 'mobx-react-lite';
import { strings } from '@/core/texts';
import { KWBText, KWBTouchableOpacity } from '@/ui';
import { chevron, MoneyField, useFormFrame, type ChoiceList, type Form } from '@/ui/form';
import { appStyles } from '@/ui/theme';
import { track, type Cancellation } from './cancellation';
import { feeUnits, lengthOf, typeFee, type FeeUnit } from './fee';

const units: ChoiceList<FeeUnit> = {
  title: 'text_select_unit',
  source: () => feeUnits,
  text: 'name',
  isShort: true,
};

/** The fee as an amount or as a share of the fare. */
export const FeeRow = observer(function FeeRow({ form }: { form: Form<Cancellation> }) {
  const { lists } = useFormFrame();
  const { fee } = form.values;
  function chooseUnit() {
    track('click_item_unit');
    // An amount is no percentage, so the fee starts anew.
    lists.current?.open(units, [fee.unit], ([unit = fee.unit]) => form.change({ fee: { unit, value: 0 } }));
  }
  return (
    <MoneyField
      name="fee"
      title={strings('input_fee_cancel')}
      placeholder={strings('placeholder_fee_cancel')}
      amount={fee.value}
      error={form.errors.fee}
      maxLength={lengthOf(fee)}
      onFocus={() => track('focus_input_fee')}
      onChangeText={(text) => form.change({ fee: typeFee(text, fee) })}
      unit={
        <KWBTouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={strings('text_select_unit')}
          hitSlop={10}
          style={[appStyles.row, { gap: 5 }]}
          onPress={chooseUnit}
        >
          <KWBText as="text">{fee.unit.name}</KWBText>
          {chevron}
        </KWBTouchableOpacity>
      }
    />
  );
});
