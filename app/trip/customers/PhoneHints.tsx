import { useMemo, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Reply } from '@/core/http';
import { latest } from '@/core/latest';
import { remoteText, strings } from '@/core/texts';
import type { CustomerRecord } from '@/domain/records';
import { KWBHintPicker, KWBText, useDebounced } from '@/ui';
import { useFormFrame, useHints } from '@/ui/form';
import { appStyles, fonts } from '@/ui/theme';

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
      <KWBText as="text">{`${phone} - ${name}`}</KWBText>
      <KWBText define="text" style={appStyles.subtext}>
        <Count name={strings('text_total_booked')} count={totalBooked} />
        {' / '}
        <Count name={strings('text_total_paid')} count={totalPaid} />
        {' / '}
        <Count name={strings('text_total_canceled')} count={totalCanceled} />
      </KWBText>
      {vipType > 0 && (
        <KWBText define="text" style={appStyles.subtext}>
          {remoteText(`text_vip_type_${vipType}`)}
        </KWBText>
      )}
    </View>
  );
}

const drawCustomer = (customer: CustomerRecord) => <Customer customer={customer} />;

export interface PhoneTyping {
  onTyped: (phone: string) => void;
  onBlur: () => void;
}

interface PhoneHintsProps {
  /** The field of the form that holds the number. */
  field: string;
  phone: string;
  read: (phone: string) => Promise<Reply<CustomerRecord[]>>;
  onPicked: (customer: CustomerRecord) => void;
  /** Draws the field, which tells what happens to it. */
  children: (typing: PhoneTyping) => ReactNode;
}

/** Under a passenger's number: those who travelled before and whose number begins like it. */
export function PhoneHints({ field, phone, read, onPicked, children }: PhoneHintsProps) {
  const { inputOf } = useFormFrame();
  const hints = useHints();
  const [customers, setCustomers] = useState<readonly CustomerRecord[]>([]);
  const fitting = useMemo(
    () => customers.filter((customer) => phone !== '' && customer.phone.includes(phone)),
    [customers, phone],
  );
  /** The number that was typed last; nothing once a passenger is chosen. */
  const wanted = useRef('');

  const lookUp = useDebounced(() => {
    const typed = wanted.current;
    if (!typed) return;
    void latest(hints.list, async (isLatest) => {
      const reply = await read(typed);
      const isWanted = isLatest() && wanted.current === typed && inputOf(field).current?.isFocused();
      if (!reply.ok || !isWanted) return;
      setCustomers(reply.data);
      hints.show(reply.data.length > 0);
    });
  }, PAUSE);

  function pick(customer: CustomerRecord) {
    wanted.current = '';
    hints.hide();
    onPicked(customer);
  }
  return (
    <KWBHintPicker
      ref={hints.list}
      source={fitting}
      map={{ text: 'phone' }}
      value={phone}
      renderText={drawCustomer}
      onPicked={pick}
    >
      {children({
        onBlur: hints.hide,
        onTyped(typed) {
          wanted.current = typed;
          lookUp();
        },
      })}
    </KWBHintPicker>
  );
}

const styles = StyleSheet.create({
  customer: { flex: 1, gap: 2 },
  count: { fontFamily: fonts.bold },
});
