import { memo, type ReactElement } from 'react';
import { StyleSheet, TouchableWithoutFeedback, View, type StyleProp, type ViewStyle } from 'react-native';
import type { Scheme } from '@/domain/tickets';
import { appStyles, colors, helpers, useScheme } from '@/ui/theme';
import { Card } from './Card';
import { Tile, TileQuantity } from './Tile';
import type { KWBSeatProps } from './types';
import { viewOf } from './views';

const CARD_PADDING = 8;

/** A picked seat is framed in blue; where it is as dark as the page, in one that stands out from it. */
const markOf = ({ ticket, disabled }: KWBSeatProps, scheme: Scheme) =>
  ticket || disabled ? colors.seatSelectedColor : helpers('link', scheme);

function frameOf(props: KWBSeatProps, scheme: Scheme): StyleProp<ViewStyle> {
  const { type, ticket, style, disabled, selected, moving } = props;
  return [
    appStyles.seat,
    helpers('seat', scheme),
    styles.frame,
    style,
    ticket ? viewOf(ticket, scheme).colours.eSeatStyle : styles.free,
    type === 'in' && styles.card,
    disabled && styles.disabled,
    selected && [styles.selected, { borderColor: markOf(props, scheme) }],
    // The wider border takes its room from the padding: nothing on the seat moves.
    selected && { padding: (type === 'in' ? CARD_PADDING : appStyles.seat.padding) - (ticket ? 3 : 2) },
    selected && moving && styles.moving,
  ];
}

/**
 * One seat with the ticket on it. It is drawn anew only when a property changes: what comes after the tickets stands
 * in small parts that follow it by themselves.
 */
export const KWBSeat = memo(function KWBSeat(props: KWBSeatProps) {
  const { type, seat, ticket, disabled, locked, selected, quantity } = props;
  const scheme = useScheme();
  const style = frameOf(props, scheme);
  const Content = type === 'in' ? Card : Tile;
  const hasBadge = type === 'out' && Boolean(quantity);
  const content = (
    <>
      <Content {...props} />
      {selected && (
        <View pointerEvents="none" style={[appStyles.triangle, { borderRightColor: markOf(props, scheme) }]} />
      )}
    </>
  );
  // A picked seat that somebody else has sold meanwhile can still be let go of.
  const isFixed = locked || (disabled && !selected);
  // What lies on a closed seat can still be pressed, which a disabled button would prevent in a browser.
  if (isFixed && (ticket || quantity)) {
    return (
      <View role="group" aria-label={seat.code} style={style}>
        {content}
        {hasBadge && <TileQuantity {...props} />}
      </View>
    );
  }
  const buttonAround = (button: ReactElement) => (
    <TouchableWithoutFeedback
      accessibilityRole="button"
      accessibilityLabel={seat.code}
      disabled={isFixed}
      onPress={() => props.onPress?.(seat, ticket)}
      onLongPress={() => props.onLongPress?.(seat, ticket)}
    >
      {button}
    </TouchableWithoutFeedback>
  );
  if (hasBadge) {
    return (
      <View style={style}>
        {content}
        {buttonAround(<View aria-selected={selected} style={StyleSheet.absoluteFill} />)}
        <TileQuantity {...props} />
      </View>
    );
  }
  return buttonAround(
    <View aria-selected={selected} style={style}>
      {content}
    </View>,
  );
});

const styles = StyleSheet.create({
  frame: { borderColor: '#D0D2D3' },
  free: { borderWidth: 1 },
  card: { minHeight: 160, padding: CARD_PADDING, alignItems: 'flex-start', justifyContent: 'flex-start' },
  disabled: { borderWidth: 0, backgroundColor: colors.seatDisabledColor },
  selected: { borderWidth: 3, borderStyle: 'solid' },
  moving: { borderStyle: 'dashed' },
});
