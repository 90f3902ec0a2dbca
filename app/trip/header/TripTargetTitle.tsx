import { observer } from 'mobx-react-lite';
import { DateUtil } from '@/core/dates';
import { TripStore } from '@/data/stores';
import { tripNow } from '@/data/trips';
import type { TripRecord } from '@/domain/records';
import { KWBIcon, KWBTouchableOpacity } from '@/ui';
import { useFrame } from '@/ui/overlay';
import { appStyles, colors } from '@/ui/theme';
import { HeaderLines, SMALL, TITLE } from './HeaderLines';

interface TripTargetTitleProps {
  /** For a screen that keeps to its trip, whatever the work goes on to. */
  trip?: TripRecord;
  /** A touch leads to the other trips. */
  onChangeTrip?: () => void;
  /** The width of the buttons on both sides; headers make room for one only. */
  beside?: number;
}

const WAY_BACK = 60;
const ARROW = 21;

/** Letters that a line may leave free before a word that does not fit any more. */
const BROKEN_WORD = 5;

/** How wide a letter of a name is on average, as a part of its size. */
const LETTER = 0.56;

/** Where the bus goes tells more than where it comes from: a name that is too long for two lines keeps its end. */
function routeIn(name: string, room: number) {
  const lettersOf = (size: number) => room / (size * LETTER);
  if (name.length <= lettersOf(TITLE)) return { first: name };
  const start = name.lastIndexOf(' - ');
  const isWhole = start < 0 || name.length <= 2 * lettersOf(SMALL) - BROKEN_WORD;
  return { first: isWhole ? name : `…${name.slice(start)}`, isLong: true };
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
