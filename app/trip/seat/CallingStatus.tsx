/*
 * Draws the chip that names the ticket's calling status and passes a press on to its owner. The
 * list of statuses is read from the session during rendering, inside an observer, so the chip
 * follows when the settings arrive after the ticket, even if its properties stay the same.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { AppSession } from '@/core/session';
import type { TripTicket } from '@/domain/records';
import { callingStatusOf } from '@/domain/tickets';
import { KWBIcon, KWBText, KWBTouchableOpacity } from '@/ui';
import { appStyles, colors, readableOn } from '@/ui/theme';

interface CallingStatusProps {
  ticket: TripTicket;
  onPress: () => void;
}

/** How the last call to the passenger ended. */
export const CallingStatus = observer(function CallingStatus({ ticket, onPress }: CallingStatusProps) {
  // Without settings or a matching status the lookup falls back to an empty object, so the
  // placeholder name and the default colours below apply.
  const { name = '…Chưa gọi', style } = callingStatusOf(ticket, AppSession.systemConfig.callingStatuses ?? []) ?? {};
  const ground = style?.backgroundColor ?? colors.white;
  // Text and arrow share this colour, which is chosen against the ground actually drawn.
  const color = readableOn(ground, style?.textColor ?? colors.black);
  return (
    <KWBTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={name}
      testID="calling-status"
      style={[styles.chip, { backgroundColor: ground }]}
      onPress={onPress}
    >
      <KWBText allowFontScaling={false} numberOfLines={1} style={[appStyles.blockquote, styles.name, { color }]}>
        {name}
      </KWBText>
      <KWBIcon type="material" name="arrow-drop-down" size={15} color={color} />
    </KWBTouchableOpacity>
  );
});

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: 118,
    paddingVertical: 4,
    paddingLeft: 8,
    paddingRight: 4,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: '#D0D2D3',
    marginHorizontal: 5,
  },
  name: { flexShrink: 1 },
});
