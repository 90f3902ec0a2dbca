import { useState } from 'react';
import { View } from 'react-native';
import { strings } from '@/core/texts';
import { SessionStore, TicketStore } from '@/data/stores';
import { SeatKeyUtil } from '@/domain/seats';
import { KWBSeat } from '@/trip/seat';
import { openContract } from '@/tripForms/contract/openContract';
import { PassengerList } from '@/tripForms/contract/PassengerList';
import { KWBScrollView, KWBTextInput, type KWBTextInputProps } from '@/ui';
import { FormBody } from '@/ui/form';
import { formBench } from './forms';
import { openTrip } from './seats';

openTrip();
const { trip } = SessionStore;
if (!trip) throw new Error('There is no trip to charter');

const contract = openContract(trip);
// The passengers who are on the trip already take their places.
contract.follow()();

const Passengers = () => (
  <FormBody form={contract.form}>
    <PassengerList contract={contract} isLocked={false} isReadOnly={false} />
  </FormBody>
);

/** It holds its own text. */
function Typed({ start, ...look }: KWBTextInputProps & { start: string }) {
  const [value, setValue] = useState(start);
  return (
    <View style={{ flex: 1 }}>
      <KWBTextInput header editable clearable={false} {...look} value={value} onChangeText={setValue} />
    </View>
  );
}

const tickets = new Map(TicketStore.tickets.map((ticket) => [ticket.seatInfo, ticket]));

const Fields = () => (
  <KWBScrollView>
    <View style={{ padding: 15, gap: 15 }}>
      {contract.seats.map((seat) => {
        const key = SeatKeyUtil.getPattern(seat);
        const ticket = tickets.get(key);
        return (
          <View key={key} style={{ flexDirection: 'row', gap: 10 }}>
            <KWBSeat type="out" locked seat={seat} ticket={ticket} style={{ width: 35, height: 35, minHeight: 35 }} />
            <Typed start={ticket ? '0912345678' : ''} title="Điện thoại" placeholder="Điện thoại" maxLength={15} />
            <Typed start={ticket ? 'Lan' : ''} title="Họ tên" placeholder="Họ tên" maxLength={30} />
          </View>
        );
      })}
    </View>
  </KWBScrollView>
);

const bench = formBench({
  app: { page: <Passengers />, name: strings('input_full_name') },
  bare: { page: <Fields />, name: 'Họ tên' },
});

Object.assign(window, { bench });
