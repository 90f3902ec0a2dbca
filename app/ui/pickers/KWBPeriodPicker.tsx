import type { StyleProp, ViewStyle } from 'react-native';
import { DateUtil } from '@/core/dates';
import { strings } from '@/core/texts';
import { KWBBadge, KWBIcon, KWBShadow, KWBText, KWBTouchableOpacity, KWBView } from '../basics';
import { appStyles, fonts, useColors } from '../theme';

/** The filters of the trip board, as far as they are counted here. */
interface Classifier {
  routes?: readonly unknown[];
  statuses?: readonly unknown[];
  categories?: readonly unknown[];
  templates?: readonly unknown[];
  drivers?: readonly unknown[];
  assistants?: readonly unknown[];
  /** Minutes of the day, from and to. */
  ranges?: readonly number[];
}

interface KWBPeriodPickerProps {
  value: { fromDate?: string; toDate?: string; classifier?: Classifier };
  onTimer?: () => void;
  onClassifier?: () => void;
  style?: StyleProp<ViewStyle>;
}

const lists = ['routes', 'statuses', 'categories', 'templates', 'drivers', 'assistants'] as const;
const LAST_MINUTE = 1439;

/** A time range counts by its two ends, and the whole day is no filter. */
export function countFilters(classifier: Classifier = {}): number {
  const { ranges = [] } = classifier;
  const [from = 0, to = LAST_MINUTE] = ranges;
  const inLists = lists.reduce((sum, name) => sum + (classifier[name]?.length ?? 0), 0);
  return inLists + (from > 0 || to < LAST_MINUTE ? ranges.length : 0);
}

/** Shows the chosen period and how many filters are set. */
export function KWBPeriodPicker({ value, onTimer, onClassifier, style }: KWBPeriodPickerProps) {
  const { background } = useColors();
  const filters = countFilters(value.classifier);
  const period = [value.fromDate, value.toDate].map((date) => DateUtil.getHalfString(date ?? '')).filter(Boolean);
  return (
    <KWBShadow style={[appStyles.row, { backgroundColor: background }, style]}>
      <KWBTouchableOpacity
        accessibilityRole="button"
        style={{ flex: 1, height: 40, justifyContent: 'center', marginHorizontal: 15 }}
        onPress={onTimer}
      >
        {/* Two dates just fit: a larger text would lose the second one. */}
        <KWBText
          define="text"
          allowFontScaling={false}
          numberOfLines={1}
          ellipsizeMode="tail"
          style={[appStyles.heading, { fontFamily: fonts.bold }]}
        >
          {period.join(' - ')}
        </KWBText>
      </KWBTouchableOpacity>
      <KWBView define="stroke" style={[appStyles.stroke, { height: 40 }]} />
      <KWBTouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={strings('screen_trip_filter')}
        style={appStyles.action}
        onPress={onClassifier}
      >
        <KWBIcon name="funnel-outline" size={20} />
        {filters > 0 && (
          <KWBBadge
            status="primary"
            value={filters}
            textProps={{ allowFontScaling: false }}
            containerStyle={{ position: 'absolute', top: 5, right: 5 }}
          />
        )}
      </KWBTouchableOpacity>
    </KWBShadow>
  );
}
