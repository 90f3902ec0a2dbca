import { observer } from 'mobx-react-lite';
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { TicketStore } from '@/data/stores';
import { isClosedTicket } from '@/data/tickets';
import { isInSession } from '@/data/trips';
import type { TripTicket } from '@/domain/records';
import { SeatKeyUtil, type Seat } from '@/domain/seats';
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

/** The number of whoever sits on a seat. The hints below it take the whole width. */
const Phone = observer(function Phone({
  contract,
  seat,
  isLocked,
  children,
}: PassengerProps & { children: ReactNode }) {
  const { form, trip } = contract;
  const key = SeatKeyUtil.getPattern(seat);
  const phone = phoneField(key);
  const field = ({ onTyped, onBlur }: PhoneTyping) => (
    <View style={styles.row}>
      {children}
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
    </View>
  );
  return (
    <PhoneHints
      field={phone}
      phone={form.values[phone] ?? ''}
      read={(typed) => readCustomers(typed, trip, { from_id: trip.fromId, to_id: trip.toId })}
      onPicked={(customer) => form.change({ [phone]: customer.phone, [nameField(key)]: customer.name })}
    >
      {field}
    </PhoneHints>
  );
});

interface RowProps extends PassengerProps {
  ticket: TripTicket | undefined;
  isReadOnly: boolean;
}

/** The name has a line of its own: beside the number there is no room for a long one. */
const Row = memo(function Row({ ticket, isReadOnly, ...passenger }: RowProps) {
  const { contract, seat, isLocked } = passenger;
  return (
    <View style={styles.passenger}>
      <Phone {...passenger}>
        <KWBSeat
          type="out"
          locked
          disabled={isReadOnly}
          seat={seat}
          ticket={ticket}
          style={styles.seat}
          codeStyle={styles.code}
        />
      </Phone>
      <View style={styles.name}>
        <TextRow<ContractValues>
          form={contract.form}
          field={nameField(SeatKeyUtil.getPattern(seat))}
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
});

interface PassengerListProps extends Pick<PassengerProps, 'contract' | 'isLocked'> {
  isReadOnly: boolean;
}

/** Who travels on which seat of the chartered bus. */
export const PassengerList = observer(function PassengerList({ contract, isLocked, isReadOnly }: PassengerListProps) {
  const tickets = isInSession(contract.trip) ? TicketStore.tickets : [];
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
const GAP = 10;

const styles = StyleSheet.create({
  passenger: { gap: 8, paddingBottom: 10 },
  row: { flexDirection: 'row', gap: GAP },
  // Beside the field, below its title.
  seat: { width: SEAT, height: SEAT, minHeight: SEAT, marginTop: 28, padding: 0 },
  code: { fontSize: metrics.tinyText },
  field: { flex: 1 },
  name: { marginLeft: SEAT + GAP },
});
