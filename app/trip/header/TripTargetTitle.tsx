import { observer } from 'mobx-react-lite';
import { DateUtil } from '@/core/dates';
import { TripStore } from '@/data/stores';
import { tripNow } from '@/data/trips';
import type { TripRecord } from '@/domain/records';
import { KWBIcon, KWBTouchableOpacity } from '@/ui';
import { useFrame } from '@/ui/overlay';
import { appStyles, colors } from '@/ui/theme';
import { HeaderLines } from './HeaderLines';
import { lettersIn, lettersInTwo, routeWithin, TITLE, WAY_BACK } from './room';

interface TripTargetTitleProps {
  /** For a screen that keeps to its trip, whatever the work goes on to. */
  trip?: TripRecord;
  /** A touch leads to the other trips. */
  onChangeTrip?: () => void;
  /** The width of the buttons on both sides; headers make room for one only. */
  beside?: number;
}

const ARROW = 21;

function routeIn(name: string, room: number) {
  if (name.length <= lettersIn(room, TITLE)) return { first: name };
  return { first: routeWithin(lettersInTwo(room), name), isLong: true };
}

/** The trip worked on, in place of a screen's title. */
export const TripTargetTitle = observer(function TripTargetTitle({
  trip,
  onChangeTrip,
  beside = WAY_BACK,
}: TripTargetTitleProps) {
  const { width } = useFrame();
  const shown = trip ? tripNow(trip) : TripStore.target;
  if (!shown) return null;
  const { name, time, date } = shown;
  const room = width - beside;
  return (
    <KWBTouchableOpacity
      accessibilityRole={onChangeTrip && 'button'}
      disabled={!onChangeTrip}
      style={[appStyles.row, { flexShrink: 1, maxWidth: room }]}
      onPress={onChangeTrip}
    >
      <HeaderLines
        {...routeIn(name, onChangeTrip ? room - ARROW : room)}
        second={`${time} • ${DateUtil.convertLocal(date)}`}
      />
      {onChangeTrip && <KWBIcon name="caret-down-outline" size={16} color={colors.white} style={{ marginLeft: 5 }} />}
    </KWBTouchableOpacity>
  );
});
