import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { strings } from '@/core/texts';
import { SessionStore, TicketStore } from '@/data/stores';
import { CloseStatus } from '@/domain/records';
import { isCancelledTrip } from '@/domain/tickets';
import { KWBButton, KWBCan } from '@/ui';
import { holdPicked } from '../actions/hold';
import { SeatMapStore } from '../store';
import { pressNext } from '../actions/ticketActions';
import { Cancel, Cross, Round, Seats, Strip, styles } from './barElements';

export const Next = () => (
  <KWBCan I="update" a="Ticket">
    <Round name="arrow-forward" label="button_next" onPress={() => void pressNext()} />
  </KWBCan>
);

export const isConfirmed = () => SessionStore.trip?.closeStatus === CloseStatus.CONFIRMED;

/** Seats of a confirmed trip are settled; those of a cancelled one are for nobody. */
export const isForSale = () => !isConfirmed() && !isCancelledTrip(SessionStore.trip ?? {});

const selectedSeats = () => TicketStore.selected.map(({ seatInfo }) => seatInfo);

/** By itself, so that one more seat draws nothing else of the bar. */
const PickedSeats = observer(function PickedSeats() {
  return <Seats keys={SeatMapStore.codes} />;
});

/** Free seats that wait to be held. */
export const PickedBar = observer(function PickedBar() {
  return (
    <Strip>
      <View style={styles.row}>
        <Cross />
        <PickedSeats />
        {isForSale() && !SeatMapStore.disabledHoldButton && (
          <KWBButton
            type="outline"
            title={strings('action_hold_seat')}
            buttonStyle={styles.button}
            onPress={() => void holdPicked()}
          />
        )}
        {isForSale() && <Next />}
      </View>
    </Strip>
  );
});

export const AddingBar = observer(function AddingBar() {
  return (
    <Strip>
      <View style={styles.row}>
        <Seats keys={selectedSeats()} hint="text_adding_ticket" />
        <Cancel />
        <Next />
      </View>
    </Strip>
  );
});

/** The seats in the order in which their tickets move. */
export const MovingBar = observer(function MovingBar() {
  return (
    <Strip>
      <View style={styles.row}>
        <Seats keys={selectedSeats().reverse()} hint="text_moving_ticket" />
        <Cancel />
      </View>
    </Strip>
  );
});

export const RoundingBar = observer(function RoundingBar() {
  return (
    <Strip>
      <View style={styles.row}>
        <PickedSeats />
        <Cancel />
        <Next />
      </View>
    </Strip>
  );
});
