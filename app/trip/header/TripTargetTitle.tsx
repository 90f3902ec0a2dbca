import { observer } from 'mobx-react-lite';
import { DateUtil } from '@/core/dates';
import { TripStore } from '@/data/stores';
import { tripNow } from '@/data/trips';
import type { TripRecord } from '@/domain/records';
import { KWBIcon, KWBTouchableOpacity } from '@/ui';
import { useFrame } from '@/ui/overlay';
import { appStyles, colors } from '@/ui/theme';
import { HeaderLines } from './HeaderLines';

interface TripTargetTitleProps {
  /** For a screen that keeps to its trip, whatever the work goes on to. */
  trip?: TripRecord;
  /** A touch leads to the other trips. */
  onChangeTrip?: () => void;
  /** The width of the buttons on both sides; headers make room for one only. */
  beside?: number;
}

/** The trip worked on, in place of a screen's title. */
export const TripTargetTitle = observer(function TripTargetTitle({
  trip,
  onChangeTrip,
  beside = 0,
}: TripTargetTitleProps) {
  const { width } = useFrame();
  const shown = trip ? tripNow(trip) : TripStore.target;
  if (!shown) return null;
  const { name, time, date } = shown;
  // Where the bus goes tells more than where it comes from.
  const start = Math.max(name.lastIndexOf(' - '), 0);
  return (
    <KWBTouchableOpacity
      accessibilityRole={onChangeTrip && 'button'}
      disabled={!onChangeTrip}
      style={[appStyles.row, { flexShrink: 1, maxWidth: width - beside }]}
      onPress={onChangeTrip}
    >
      <HeaderLines
        first={name.slice(0, start)}
        firstEnd={name.slice(start)}
        second={`${time} • ${DateUtil.convertLocal(date)}`}
      />
      {onChangeTrip && <KWBIcon name="caret-down-outline" size={16} color={colors.white} style={{ marginLeft: 5 }} />}
    </KWBTouchableOpacity>
  );
});
