import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { TripTicket } from '@/domain/records';
import type { Seat } from '@/domain/seats';

/** Handlers learn which seat was pressed, so that one function serves every cell. */
export type SeatHandler = (seat: Seat, ticket?: TripTicket) => void;

export interface KWBSeatProps {
  /** "in": a card with everything about the ticket; "out": a tile. */
  type: 'in' | 'out';
  seat: Seat;
  ticket?: TripTicket;
  style?: StyleProp<ViewStyle>;
  codeStyle?: TextStyle;
  /** Not the user's to act on: grey, without the passenger's details. */
  disabled?: boolean;
  /** Takes no press, and looks as ever. */
  locked?: boolean;
  selected?: boolean;
  moving?: boolean;
  /** Tiles: boarding and confirmation stand in the row of marks. */
  ico?: boolean;
  /** A small mark of the caller's own. */
  label?: ReactNode;
  /** How many seats the passenger has. */
  count?: number;
  /** How many tickets the seat has, on all stretches. */
  quantity?: number;
  onPress?: SeatHandler;
  onLongPress?: SeatHandler;
  onCall?: SeatHandler;
  onOpenCallingStatus?: SeatHandler;
  onView?: SeatHandler;
}
