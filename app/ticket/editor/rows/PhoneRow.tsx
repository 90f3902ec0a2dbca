import { memo, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { latest } from '@/core/latest';
import { remoteText, strings } from '@/core/texts';
import type { CustomerRecord } from '@/domain/records';
import { KWBHintPicker, KWBText, useDebounced } from '@/ui';
import { useHints } from '@/ui/form';
import { appStyles, fonts } from '@/ui/theme';
import { useDesk, useTexts } from '../desk';
import { earlierPlaces } from '../drafts/places';
import { isRequired, isShown, type EditorView } from '../drafts/view';
import { readCustomers } from '../questions';
import { TypedText, type Row } from './fields';

const PAUSE = 600;

/** A count in bold behind its name. */
const Count = ({ name, count }: { name: string; count: number }) => (
  <>
    {`${name}: `}
    <KWBText define="none" style={styles.count}>
      {count}
    </KWBText>
  </>
);

function Customer({ customer }: { customer: CustomerRecord }) {
  const { phone, name, totalBooked, totalPaid, totalCanceled, vipType } = customer;
  return (
    <View style={styles.customer}>
      <KWBText define="text" style={appStyles.text}>{`${phone} - ${name}`}</KWBText>
      <KWBText define="text" style={appStyles.subtext}>
        <Count name={strings('text_total_booked')} count={totalBooked} />
        {' / '}
        <Count name={strings('text_total_paid')} count={totalPaid} />
        {' / '}
        <Count name={strings('text_total_canceled')} count={totalCanceled} />
      </KWBText>
      {vipType > 0 && (
        <KWBText define="subtext" style={appStyles.subtext}>
          {remoteText(`text_vip_type_${vipType}`)}
        </KWBText>
      )}
    </View>
  );
}

const drawCustomer = (customer: CustomerRecord) => <Customer customer={customer} />;

const look = {
  title: 'input_phone_number',
  placeholder: 'placeholder_phone_number',
  isShown: (view: EditorView) => isShown(view, 'phoneNumberConfig'),
  isRequired: (view: EditorView) => isRequired(view, 'phoneNumber'),
  keyboardType: 'number-pad',
  autoCapitalize: 'none',
  maxLength: 15,
  next: 'fullName',
  event: 'focus_input_phone_number',
  error: 'phoneNumber',
} as const;

/** The passenger's number, which finds the passenger among those who travelled before. */
export const PhoneRow: Row = memo(function PhoneRow() {
  const desk = useDesk();
  const hints = useHints();
  const [customers, setCustomers] = useState<readonly CustomerRecord[]>([]);
  const { phoneNumber } = useTexts(({ first }) => ({ phoneNumber: first.phoneNumber }));
  const fitting = useMemo(
    () => customers.filter(({ phone }) => phoneNumber !== '' && phone.includes(phoneNumber)),
    [customers, phoneNumber],
  );
  /** The number that was typed last; nothing once a passenger is chosen. */
  const wanted = useRef('');

  const lookUp = useDebounced(() => {
    const phone = wanted.current;
    if (!phone) return;
    void latest(hints.list, async (isLatest) => {
      const reply = await readCustomers(desk.view());
      const isWanted = isLatest() && wanted.current === phone && desk.frame.inputOf('phoneNumber').current?.isFocused();
      if (!reply.ok || !isWanted) return;
      setCustomers(reply.data);
      hints.show(reply.data.length > 0);
    });
  }, PAUSE);

  function pick(customer: CustomerRecord) {
    const { trip, points } = desk.view();
    wanted.current = '';
    hints.hide();
    desk.dispatch({ type: 'customerPicked', customer, places: earlierPlaces(customer, trip, points) });
  }
  return (
    <KWBHintPicker
      ref={hints.list}
      source={fitting}
      map={{ text: 'phone' }}
      value={phoneNumber}
      renderText={drawCustomer}
      onPicked={pick}
    >
      <TypedText
        field="phoneNumber"
        look={look}
        onBlur={hints.hide}
        onTyped={() => {
          wanted.current = desk.view().first.phoneNumber;
          lookUp();
        }}
      />
    </KWBHintPicker>
  );
});

const styles = StyleSheet.create({
  customer: { flex: 1, gap: 2 },
  count: { fontFamily: fonts.bold },
});
