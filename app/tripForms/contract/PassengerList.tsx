import { observer } from 'mobx-react-lite';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { SessionStore, TicketStore } from '@/data/stores';
import { isClosedTicket } from '@/data/tickets';
import type { TripTicket } from '@/domain/records';
import { SeatKeyUtil, type Seat } from '@/domain/seats';
import { isSameTrip } from '@/domain/trips';
import { PhoneHints, readCustomers, type PhoneTyping } from '@/trip/customers';
import { KWBSeat } from '@/trip/seat';
import { TextRow } from '@/ui/form';
import { metrics } from '@/ui/theme';
import type { Contract, ContractValues } from './openContract';
import { nameField, phoneField } from './passengers';
import { track } from './track';

interface PassengerProps {
  contract: Contract;
  seat: Seat;
  isLocked: boolean;
}

/** Phone and name of one seat. Only what is typed here draws it again. */
const Passenger = observer(function Passenger({ contract, seat, isLocked }: PassengerProps) {
  const { form, trip } = contract;
  const key = SeatKeyUtil.getPattern(seat);
  const phone = phoneField(key);
  const fields = ({ onTyped, onBlur }: PhoneTyping) => (
    <View style={styles.fields}>
      <View style={styles.field}>
        <TextRow<ContractValues>
          form={form}
          field={phone}
          next={nameField(key)}
          isLocked={isLocked}
          title={strings('input_phone_number')}
          placeholder={strings('placeholder_phone_number')}
          keyboardType="number-pad"
          autoCapitalize="none"
          maxLength={15}
          clearable={false}
          onFocus={() => track('focus_input_phone_number')}
          onBlur={onBlur}
          onChangeText={(text) => {
            form.change({ [phone]: text });
            onTyped(text);
          }}
        />
      </View>
      <View style={styles.field}>
        <TextRow<ContractValues>
          form={form}
          field={nameField(key)}
          isLocked={isLocked}
          title={strings('input_full_name')}
          placeholder={strings('placeholder_full_name')}
          autoCapitalize="words"
          maxLength={30}
          clearable={false}
          onFocus={() => track('focus_input_full_name')}
        />
      </View>
    </View>
  );
  return (
    <View style={styles.hints}>
      <PhoneHints
        field={phone}
        phone={form.values[phone] ?? ''}
        read={(typed) => readCustomers(typed, trip, { from_id: trip.fromId, to_id: trip.toId })}
        onPicked={(customer) => form.change({ [phone]: customer.phone, [nameField(key)]: customer.name })}
      >
        {fields}
      </PhoneHints>
    </View>
  );
});

interface RowProps extends PassengerProps {
  ticket: TripTicket | undefined;
  isReadOnly: boolean;
}

const Row = memo(function Row({ ticket, isReadOnly, ...passenger }: RowProps) {
  return (
    <View style={styles.row}>
      <KWBSeat
        type="out"
        locked
        disabled={isReadOnly}
        seat={passenger.seat}
        ticket={ticket}
        style={styles.seat}
        codeStyle={styles.code}
      />
      <Passenger {...passenger} />
    </View>
  );
});

interface PassengerListProps extends Pick<PassengerProps, 'contract' | 'isLocked'> {
  isReadOnly: boolean;
}

/** Who travels on which seat of the chartered bus. */
export const PassengerList = observer(function PassengerList({ contract, isLocked, isReadOnly }: PassengerListProps) {
  const tickets = isSameTrip(SessionStore.trip, contract.trip) ? TicketStore.tickets : [];
  return contract.seats.map((seat) => {
    const key = SeatKeyUtil.getPattern(seat);
    const ticket = tickets.find(({ seatInfo }) => seatInfo === key);
    const isClosed = ticket !== undefined && isClosedTicket(ticket);
    return (
      <Row
        key={key}
        contract={contract}
        seat={seat}
        ticket={ticket}
        isLocked={isLocked || isClosed}
        isReadOnly={isReadOnly || isClosed}
      />
    );
  });
});

const SEAT = 35;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  // Beside the fields, below their titles.
  seat: { width: SEAT, height: SEAT, minHeight: SEAT, marginTop: 28, padding: 0 },
  code: { fontSize: metrics.tinyText },
  hints: { flex: 1 },
  fields: { flexDirection: 'row', gap: 10 },
  field: { flex: 1 },
});
