/*
 * Ends a trip's charter from a form: it shows the collected sum, takes a fee and a reason, and
 * derives the refund. Pressing the main button runs `end`, which reads the trip again, checks the
 * rules on that fresh state and sends the request if the collected sum is still the one shown. The
 * screen closes with an answer once the contract is over, whoever ended it; otherwise it stays
 * open with the form.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { DateUtil } from '@/core/dates';
import { Toast } from '@/core/dialogs';
import { RootNavigation } from '@/core/navigation';
import { strings } from '@/core/texts';
import { ReasonHandler } from '@/data/database';
import { SessionStore } from '@/data/stores';
import { tripNow } from '@/data/trips';
import type { ReasonRecord, TripRecord } from '@/domain/records';
import { ButtonFooter, EmptyState, KWBContainer, KWBText } from '@/ui';
import { ChoiceRow, FormBody, MoneyField, MoneyRow, useForm, type ChoiceList, type Form } from '@/ui/form';
import { answerFrom, useScreen, type ScreenProps } from '@/ui/screen';
import { metrics, useColors } from '@/ui/theme';
import { endContract, openContractEnd, track, type ContractEnd } from './cancellation';
import { readAgain } from './readAgain';
import { collectedText } from './terms';

const reasonList: ChoiceList<ReasonRecord> = {
  title: 'text_select_reason_contract_cancel',
  source: ReasonHandler.getContractReason,
  text: 'name',
};

/**
 * Derived on render and not stored in the form: 4,000,000 collected less a fee of 500,000 shows
 * 3,500,000. Reading the fee in this small observer keeps that dependency out of `Ending`.
 */
const Refund = observer(function Refund({ form, collected }: { form: Form<ContractEnd>; collected: number }) {
  return (
    <MoneyField name="refund" isLocked title={strings('input_contract_refund')} amount={collected - form.values.fee} />
  );
});

const Ending = observer(function Ending({ trip, navigation }: { trip: TripRecord } & Pick<ScreenProps, 'navigation'>) {
  const { badge } = useColors();
  const form = useForm(() => openContractEnd(trip, ReasonHandler.getContractReason()));
  // `end` closes over this `contractRevenue`, so it stands for the sum the user saw when pressing,
  // even if the trip changes during the awaits.
  const { contractMoney, contractRevenue } = tripNow(trip);

  async function end() {
    const outcome = await form.save(async () => {
      // Has to come before the check, because the fee rule measures against the trip as last read.
      // `readAgain` has already told the failure, so nothing is shown here.
      if (!(await readAgain(trip))) return 'failed';
      if (!form.check()) return 'invalid';
      // Asked for anew, since the outer `contractRevenue` still holds the sum of the render. If
      // 4,000,000 was shown and 4,500,000 is collected by now, the fee row is refused and no
      // request goes out.
      const collected = tripNow(trip).contractRevenue;
      if (collected === contractRevenue) return endContract(trip, { ...form.values });
      // The user has read out another refund than the one that is due by now.
      form.refuse({ fee: collectedText(collected) });
      return 'invalid';
    });
    track('click_button_cancel', outcome !== 'invalid');
    // A colleague may have ended it meanwhile.
    const isOver = outcome === 'saved' || !tripNow(trip).isContract;
    if (isOver) Toast.show(strings(outcome === 'saved' ? 'toast_cancel_contract' : 'text_contract_cancelled'));
    // Also answers `true` when the user's own request did not succeed but the contract is gone, as
    // there is nothing left to end here.
    if (isOver) answerFrom<'TripContractCancel'>(navigation, true);
  }
  return (
    <>
      <FormBody form={form}>
        <KWBText as="subtext">{[trip.time, trip.name, DateUtil.convertLocal(trip.date)].join(' | ')}</KWBText>
        <MoneyField name="money" isLocked title={strings('input_contract_money')} amount={contractMoney} />
        <MoneyField name="revenue" isLocked title={strings('input_contract_revenue')} amount={contractRevenue} />
        <MoneyRow
          form={form}
          field="fee"
          title={strings('input_contract_fee')}
          placeholder={strings('placeholder_contract_fee')}
          returnKeyType="done"
          onFocus={() => track('focus_input_fee')}
        />
        <Refund form={form} collected={contractRevenue} />
        <ChoiceRow
          form={form}
          field="reason"
          list={reasonList}
          isRequired
          title={strings('input_contract_reason')}
          placeholder={strings('placeholder_contract_reason')}
          onOpen={() => track('click_item_reason')}
        />
      </FormBody>
      <ButtonFooter
        secondary={{
          title: strings('button_skip'),
          onPress() {
            track('click_button_skip');
            RootNavigation.goBack();
          },
        }}
        primary={{
          title: strings('button_cancel_contract'),
          buttonStyle: { backgroundColor: badge },
          loading: form.isSending,
          onPress: () => void end(),
        }}
      />
    </>
  );
});

/** Ends the charter of the session trip. What was collected goes back, less a fee. */
export default function TripContractCancel({ navigation, route }: ScreenProps) {
  useScreen<'TripContractCancel'>({ navigation, route });
  // Taken once on mount, so a later change of the session's trip cannot swap the trip under a form
  // that is being filled in.
  const [trip] = useState(() => SessionStore.trip);
  return (
    <KWBContainer keyboardVerticalOffset={metrics.keyboardVerticalOffset}>
      {trip ? <Ending trip={trip} navigation={navigation} /> : <EmptyState />}
    </KWBContainer>
  );
}
