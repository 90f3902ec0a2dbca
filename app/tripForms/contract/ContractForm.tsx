import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Toast } from '@/core/dialogs';
import { isGranted } from '@/core/permissions';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { calendarProps } from '@/data/control';
import { tripNow } from '@/data/trips';
import { offeredPayments } from '@/domain/payments';
import type { PaymentRecord } from '@/domain/records';
import { isTripLocked } from '@/domain/trips';
import { ButtonFooter, KWBAction, KWBCheckBox, KWBIcon, KWBText, KWBView } from '@/ui';
import { ChoiceRow, DateRow, FormBody, MoneyRow, TextRow, type ChoiceList } from '@/ui/form';
import { appStyles, metrics, useColors } from '@/ui/theme';
import type { Contract, ContractValues } from './openContract';
import { PassengerList } from './PassengerList';
import { amountText, collectedText } from './terms';
import { track } from './track';

const LONGEST = 256;

const calendar = <KWBIcon name="calendar-outline" size={20} />;

interface Part {
  contract: Contract;
  isLocked: boolean;
}

const listOf = (payments: readonly PaymentRecord[]): ChoiceList<PaymentRecord> => ({
  title: 'text_select_payment',
  source: () => offeredPayments(payments, { user: AppSession.userInfo, isGranted }),
  text: 'name',
});

interface TermsProps extends Part {
  payments: readonly PaymentRecord[];
}

const Terms = observer(function Terms({ contract, payments, isLocked }: TermsProps) {
  const { form } = contract;
  const common = { form, isLocked };
  return (
    <>
      <DateRow<ContractValues>
        {...common}
        field="toDate"
        isRequired
        title={strings('input_contract_to_date')}
        placeholder={strings('placeholder_contract_to_date')}
        sheetTitle={strings('text_select_date')}
        days={calendarProps()}
        renderPredicate={calendar}
        onOpen={() => track('click_item_toDate')}
      />
      <MoneyRow<ContractValues>
        {...common}
        field="money"
        next="fromArea"
        title={strings('input_contract_money')}
        placeholder={strings('placeholder_contract_money')}
        onFocus={() => track('focus_input_money')}
      />
      <TextRow<ContractValues>
        {...common}
        field="fromArea"
        next="toArea"
        title={strings('input_contract_from_area')}
        placeholder={strings('placeholder_contract_from_area')}
        maxLength={LONGEST}
        onFocus={() => track('focus_input_from_area')}
      />
      <TextRow<ContractValues>
        {...common}
        field="toArea"
        next="prepaid"
        title={strings('input_contract_to_area')}
        placeholder={strings('placeholder_contract_to_area')}
        maxLength={LONGEST}
        onFocus={() => track('focus_input_to_area')}
      />
      <MoneyRow<ContractValues>
        {...common}
        field="prepaid"
        next="note"
        title={strings('input_contract_prepaid')}
        placeholder={strings('placeholder_contract_prepaid')}
        onFocus={() => track('focus_input_prepaid')}
      />
      <ChoiceRow<ContractValues, 'payment'>
        {...common}
        field="payment"
        list={listOf(payments)}
        title={strings('input_contract_payment_source')}
        placeholder={strings('placeholder_contract_payment_source')}
        onOpen={() => track('click_item_payment')}
      />
      <TextRow<ContractValues>
        {...common}
        field="note"
        isLong
        title={strings('input_contract_note')}
        placeholder={strings('placeholder_contract_note')}
        maxLength={LONGEST}
        onFocus={() => track('focus_input_note')}
      />
    </>
  );
});

/** What has been collected, and what remains of the value as it is typed. */
const Sums = observer(function Sums({ contract: { form, trip } }: Pick<Part, 'contract'>) {
  const { danger } = useColors();
  const { isContract, contractRevenue } = tripNow(trip);
  if (!isContract) return null;
  return (
    <KWBView define="footer" style={styles.sums}>
      <KWBText define="text" style={sum}>
        {collectedText(contractRevenue)}
      </KWBText>
      <KWBText define="text" style={sum}>
        {`${strings('input_contract_pay')}: `}
        <KWBText define="none" style={{ color: danger }}>
          {amountText(form.values.money - contractRevenue)}
        </KWBText>
      </KWBText>
    </KWBView>
  );
});

interface ContractFormProps {
  contract: Contract;
  /** The methods that serve this departure. */
  payments: readonly PaymentRecord[];
  /** The user wants to end the contract. */
  onCancel: () => void;
  /** Done; "kept" tells that something was written. */
  onDone: (isKept: boolean) => void;
}

/** Terms and passengers of a charter. */
export const ContractForm = observer(function ContractForm({
  contract,
  payments,
  onCancel,
  onDone,
}: ContractFormProps) {
  const { form, trip, follow } = contract;
  const { danger } = useColors();
  const [isListOpen, setListOpen] = useState(false);
  useEffect(follow, [follow]);

  const now = tripNow(trip);
  const isReadOnly = isTripLocked(now);
  const { isContract } = form.values;
  const isLocked = isReadOnly || !isContract;

  async function save() {
    if (form.isSending) return;
    const wasContract = tripNow(trip).isContract;
    const onKept = () => Toast.show(strings(wasContract ? 'toast_update_contract' : 'toast_create_contract'));
    const outcome = await form.save((values) =>
      values.isContract ? contract.write(onKept) : Promise.resolve('refused'),
    );
    track('click_button_create_or_update', outcome !== 'invalid');
    if (Object.keys(form.errors).some((field) => field.startsWith('phone '))) setListOpen(true);
    if (outcome === 'saved') onDone(true);
    else if (outcome === 'refused' && !isContract) {
      if (wasContract) onCancel();
      else onDone(false);
    }
  }

  return (
    <>
      <FormBody form={form}>
        <KWBCheckBox
          title={strings('text_contract_rental')}
          checked={isContract}
          disabled={isReadOnly}
          onPress={() => {
            track('click_edit_is_contract', !isContract);
            form.change({ isContract: !isContract });
          }}
        />
        <Terms contract={contract} payments={payments} isLocked={isLocked} />
        <KWBAction
          title={strings('action_enter_customer_info')}
          style={{ gap: 5 }}
          disabled={isLocked}
          iconRight={
            <KWBIcon
              name={isListOpen ? 'chevron-down-outline' : 'chevron-forward-outline'}
              size={20}
              define={isLocked ? undefined : 'link'}
            />
          }
          onPress={() => {
            track('click_edit_diagram', !isListOpen);
            setListOpen(!isListOpen);
          }}
        />
        {isListOpen && <PassengerList contract={contract} isLocked={isLocked} isReadOnly={isReadOnly} />}
      </FormBody>
      <View>
        <Sums contract={contract} />
        <ButtonFooter
          secondary={
            now.isContract
              ? {
                  title: strings('button_cancel_contract'),
                  titleStyle: isReadOnly ? undefined : { color: danger },
                  disabled: isReadOnly,
                  onPress: onCancel,
                }
              : undefined
          }
          primary={{
            title: strings(now.isContract ? 'button_update' : 'button_create_contract'),
            isSave: true,
            disabled: isReadOnly,
            loading: form.isSending,
            onPress: () => void save(),
          }}
        />
      </View>
    </>
  );
});

/** Both sums share a line, also when they go into millions. */
const sum = metrics.isNarrow ? appStyles.blockquote : appStyles.subtext;

const styles = StyleSheet.create({
  sums: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    gap: 5,
    paddingHorizontal: 15,
    paddingVertical: 10,
  },
});
