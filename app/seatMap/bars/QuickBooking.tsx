import { observer } from 'mobx-react-lite';
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { RootNavigation } from '@/core/navigation';
import { strings } from '@/core/texts';
import { Clock, SessionStore, TicketStore } from '@/data/stores';
import { ticketUser } from '@/data/tickets';
import { isCancelledTrip, isOpenDate } from '@/domain/tickets';
import { KWBCan, KWBFloating, KWBIcon, KWBText, KWBTouchableOpacity, type FloatingHandle } from '@/ui';
import { colors, fonts, metrics, useColors } from '@/ui/theme';
import { SeatMapStore } from '../store';
import { track } from '../track';
import { useBar } from './BottomBar';

function open() {
  RootNavigation.navigate('TicketQuicklyBooking');
  track('click_button_quickly_booking');
}

/** Books tickets without a seat; it gives way to every bar, and to the button that tries a failed load again. */
export const QuickBooking = observer(function QuickBooking({ ref }: { ref: Ref<FloatingHandle> }) {
  const { refreshing } = TicketStore;
  const { trip } = SessionStore;
  const { background } = useColors();
  const isOnSale = trip && !isCancelledTrip(trip) && isOpenDate(trip.date, ticketUser(), Clock.now);
  if (useBar() !== 'idle' || !isOnSale || SeatMapStore.loadFailure) return null;
  return (
    <KWBCan I="booking" a="QuicklyTicket">
      <KWBFloating ref={ref} position={10}>
        <View style={[styles.ground, { backgroundColor: background }]}>
          <KWBTouchableOpacity
            define="enabled"
            accessibilityRole="button"
            accessibilityLabel={strings('text_quickly_booking')}
            disabled={refreshing}
            style={[styles.button, refreshing && styles.waiting]}
            onPress={open}
          >
            <KWBIcon type="material-community" name="ticket-confirmation-outline" size={22} color={colors.white} />
            <KWBText allowFontScaling={false} style={styles.title}>
              {strings('text_quickly_booking')}
            </KWBText>
          </KWBTouchableOpacity>
        </View>
      </KWBFloating>
    </KWBCan>
  );
});

const styles = StyleSheet.create({
  // While it waits, no seat shows through.
  ground: { borderRadius: 22 },
  button: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 44, paddingHorizontal: 18, borderRadius: 22 },
  waiting: { opacity: 0.6 },
  title: { color: colors.white, fontFamily: fonts.medium, fontSize: metrics.mediumText },
});
