import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, TouchableWithoutFeedback, View } from 'react-native';
import { TicketStore, UIConfigStore } from '@/data/stores';
import { isDisplayed } from '@/domain/tickets';
import { isPicked, type PlannedSeat } from '@/domain/seats';
import { isLockedOnline } from '@/domain/trips';
import { perCell } from '@/trip/perCell';
import { codeColour, PLAIN_CODE } from '@/trip/seat/papers';
import { tonesOn } from '@/trip/seat/tones';
import { viewOf } from '@/trip/seat/views';
import { SeatStore } from '@/trip/store';
import { KWBImage, KWBText } from '@/ui';
import { colors, fonts, helpers, isFaint, readableOn, useScheme } from '@/ui/theme';
import { tapSeat } from '../seats';
import { UnitStore } from '../store';
import { TicketFace } from '../ticket/TicketFace';

const cellOf = perCell((key: string) => SeatStore.occupancy?.cells.normal.get(key));
const isSelected = perCell((key: string) => isPicked(UnitStore.selection, key));
const isLocked = perCell((key: string) => {
  const state = UnitStore.states.get(key);
  return state !== undefined && isLockedOnline(state);
});

/** The name of a sold seat: to be read from afar, too. */
const LARGE = 30;

interface SeatCellProps {
  seat: PlannedSeat;
  width: number;
  /** Of the one name that is read from afar. */
  codeSize: number;
}

interface CodeProps {
  seat: PlannedSeat;
  size: number;
  ground: string;
}

/** Its name, in the colour of its price group: on white, as on the map, where the seat would hide that colour. */
const Code = observer(function Code({ seat, size, ground }: CodeProps) {
  if (!isDisplayed(UIConfigStore.dataConfig, 'SeatCode')) return null;
  const colour = codeColour(seat.key);
  const isHidden = colour !== PLAIN_CODE && isFaint(colour, ground);
  const ink = isHidden ? colour : readableOn(ground, colour);
  return (
    <KWBText
      allowFontScaling={false}
      numberOfLines={1}
      adjustsFontSizeToFit
      style={[styles.code, { fontSize: size, lineHeight: size * 1.2, color: ink }, isHidden && styles.onWhite]}
    >
      {seat.code}
    </KWBText>
  );
});

/** On small seats a tap means the seat: nobody calls a passenger by accident. */
const Reachable = observer(function Reachable({ children }: { children: ReactNode }) {
  return (
    <View pointerEvents={UnitStore.isLarge ? 'auto' : 'none'} style={styles.face}>
      {children}
    </View>
  );
});

/** A seat on the canvas. Until the tickets are known it looks closed: nobody can tell whether it is free. */
export const SeatCell = observer(function SeatCell({ seat, width, codeSize }: SeatCellProps) {
  const scheme = useScheme();
  const cell = cellOf(seat.key);
  const selected = isSelected(seat.key);
  const isBlocked = cell?.isDisabled ?? true;
  const isClosed = !isBlocked && isLocked(seat.key);
  const ticket = isBlocked ? undefined : cell?.ticket;
  const view = ticket && viewOf(ticket, scheme);
  const own = view?.colours.eSeatStyle;
  const free = helpers('content', scheme).backgroundColor;
  const ground = isBlocked
    ? colors.seatDisabledColor
    : isClosed
      ? colors.shadowDarkColor
      : String(own?.backgroundColor ?? free);
  const press = () => tapSeat(seat.key);
  return (
    <TouchableWithoutFeedback
      accessibilityRole="button"
      accessibilityLabel={seat.code}
      disabled={isBlocked && !selected}
      onPress={press}
    >
      <View
        aria-selected={selected}
        style={[styles.frame, { width }, selected && styles.selected, selected && TicketStore.moving && styles.moving]}
      >
        <View
          style={[
            styles.box,
            !isBlocked && !ticket && styles.free,
            own,
            { backgroundColor: ground },
            UnitStore.isCompact && styles.compact,
          ]}
        >
          {view && ticket && !UnitStore.isCompact ? (
            <Reachable>
              <TicketFace
                seat={seat}
                ticket={ticket}
                view={view}
                tones={tonesOn(ground)}
                codeSize={Math.min(width / 6, LARGE)}
                count={cell?.count ?? 0}
                onPressBeside={press}
              />
            </Reachable>
          ) : (
            <Code seat={seat} size={Math.min(codeSize, width / 3)} ground={ground} />
          )}
          {isClosed && (
            <View pointerEvents="none" style={styles.lock}>
              <KWBImage source="ic_lock_tol_ticket" style={styles.picture} />
            </View>
          )}
        </View>
      </View>
    </TouchableWithoutFeedback>
  );
});

const styles = StyleSheet.create({
  // The border is always there: nothing moves when a seat is picked.
  frame: { margin: 2, padding: 1, borderWidth: 4, borderColor: 'transparent', borderRadius: 14 },
  selected: { borderColor: colors.seatSelectedColor, backgroundColor: '#DBE9F9' },
  moving: { borderStyle: 'dashed' },
  box: { flexGrow: 1, minHeight: 190, padding: 6, gap: 3, borderRadius: 12, overflow: 'hidden' },
  face: { flexGrow: 1, gap: 3 },
  compact: { borderRadius: 28 },
  free: { borderWidth: 1, borderColor: colors.seatDisabledColor },
  code: { margin: 'auto', maxWidth: '100%', fontFamily: fonts.bold },
  onWhite: { paddingHorizontal: 10, borderRadius: 10, overflow: 'hidden', backgroundColor: colors.white },
  lock: { position: 'absolute', right: 5, bottom: 5 },
  picture: { width: 30, height: 30 },
});
