import { observer } from 'mobx-react-lite';
import { DateUtil } from '@/core/dates';
import { TripStore } from '@/data/stores';
import { KWBIcon, KWBTouchableOpacity } from '@/ui';
import { appStyles, colors } from '@/ui/theme';
import { HeaderLines } from './HeaderLines';

/** The trip worked on, in place of a screen's title. With a handler, a touch leads to the other trips. */
export const TripTargetTitle = observer(function TripTargetTitle({ onChangeTrip }: { onChangeTrip?: () => void }) {
  const { target } = TripStore;
  if (!target) return null;
  const { name, time, date } = target;
  return (
    <KWBTouchableOpacity
      accessibilityRole={onChangeTrip && 'button'}
      disabled={!onChangeTrip}
      style={[appStyles.row, { flexShrink: 1 }]}
      onPress={onChangeTrip}
    >
      <HeaderLines first={name} second={`${time} • ${DateUtil.convertLocal(date)}`} />
      {onChangeTrip && <KWBIcon name="caret-down-outline" size={16} color={colors.white} style={{ marginLeft: 5 }} />}
    </KWBTouchableOpacity>
  );
});
