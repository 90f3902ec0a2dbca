/*
 * Draws a two-row bar that tells by what online orders are filtered: routes and trips above, the
 * kind of date and its range below. It keeps no state of its own: the texts are worked out from
 * `value`, and a press merely calls back to the owner, so a new choice shows once the owner passes
 * another `value`. `listText` and `rangeText` find the wording, and `Part` draws each button.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { DateUtil } from '@/core/dates';
import { strings, type TextKey } from '@/core/texts';
import { KWBIcon, KWBShadow, KWBText, KWBTouchableOpacity, KWBView } from '@/ui';
import { appStyles, fonts, metrics, useColors } from '@/ui/theme';

type Named = { name: string };

/** Which online orders are listed. */
export interface OrderFilter {
  /** The date that the range is about. */
  condition: 'created_date' | 'trip_date' | 'canceled_date';
  /**
   * For `rangeText` an absent end and an empty one are the same.
   */
  fromDate?: string;
  toDate?: string;
  classifier?: { routes?: readonly Named[]; trips?: readonly Named[] };
}

interface KWBSequencePickerProps {
  value: OrderFilter;
  onFilter?: () => void;
  /**
   * Asks for another date range, whereas `onFilter` asks for another kind of date.
   */
  onTimer?: () => void;
  onClassifier?: (mode: 'route' | 'trip') => void;
  style?: StyleProp<ViewStyle>;
}

/** One is shown by its name, several by their number. */
function listText(chosen: readonly Named[], none: TextKey, kind: TextKey) {
  // From two on the names are dropped: routes a, b and c read `Tuyến (3)` in Vietnamese.
  if (chosen.length > 1) return `${strings(kind)} (${chosen.length})`;
  // With `||` an entry whose name is empty falls back to the prompt, just as an empty list does;
  // `??` would leave the button blank.
  return chosen[0]?.name || strings(none);
}

function rangeText({ fromDate = '', toDate = '' }: OrderFilter) {
  if (!fromDate && !toDate) return strings('text_select_date');
  // A single day is written once: from 2024-06-01 to 2024-06-01 gives `01/06/2024`, while an end
  // of 2024-06-07 adds ` - 07/06/2024`.
  const end = toDate && toDate !== fromDate ? ` - ${DateUtil.convertLocal(toDate)}` : '';
  return DateUtil.convertLocal(fromDate) + end;
}

/** Shows by what the online orders are filtered. Each part is a button for which the owner opens the choice. */
export function KWBSequencePicker({ value, onFilter, onTimer, onClassifier, style }: KWBSequencePickerProps) {
  const { background } = useColors();
  // A missing classifier counts as no route. The trip button depends on the routes alone, so
  // chosen trips stay out of sight while `routes` is empty.
  const { routes = [], trips = [] } = value.classifier ?? {};
  return (
    <KWBShadow style={[{ backgroundColor: background }, style]}>
      <View style={appStyles.row}>
        <Part
          text={listText(routes, 'text_select_route', 'text_route')}
          style={styles.routes}
          isBold
          onPress={() => onClassifier?.('route')}
        />
        {routes.length > 0 && (
          <>
            <Stroke />
            <Part
              text={listText(trips, 'text_select_trip', 'text_trip')}
              style={styles.less}
              onPress={() => onClassifier?.('trip')}
            />
          </>
        )}
      </View>
      <KWBView define="separator" style={appStyles.separator} />
      <View style={appStyles.row}>
        <Part text={strings(`action_${value.condition}`)} define="active" style={styles.field} onPress={onFilter}>
          <KWBIcon name="chevron-down-outline" size={20} define="link" style={{ marginLeft: 5 }} />
        </Part>
        <Stroke />
        <Part text={rangeText(value)} style={styles.range} onPress={onTimer} />
      </View>
    </KWBShadow>
  );
}

/**
 * 40 is also the height of a `Part`; change both together.
 */
const Stroke = () => <KWBView define="stroke" style={[appStyles.stroke, { height: 40 }]} />;

interface PartProps {
  text: string;
  define?: 'text' | 'active';
  isBold?: boolean;
  style: ViewStyle;
  onPress?: () => void;
  children?: ReactNode;
}

/** Each part just fits into its share of the row: a larger text would lose its end. */
const Part = ({ text, define = 'text', isBold, style, onPress, children }: PartProps) => (
  <KWBTouchableOpacity accessibilityRole="button" style={[styles.part, style]} onPress={onPress}>
    <KWBText
      define={define}
      allowFontScaling={false}
      numberOfLines={1}
      ellipsizeMode="tail"
      style={[styles.text, isBold && { fontFamily: fonts.bold }]}
    >
      {text}
    </KWBText>
    {children}
  </KWBTouchableOpacity>
);

/**
 * In the upper row routes and trips share the width 3 to 2, and routes alone take all of it. In
 * the lower row `field` may shrink but `range` may not, since `flexShrink` is 0 by default in
 * React Native: when space is short, the kind of date loses its end first.
 */
const styles = StyleSheet.create({
  part: { ...appStyles.row, justifyContent: 'center', height: 40, paddingHorizontal: 15 },
  text: { ...(metrics.isNarrow ? appStyles.blockquote : appStyles.heading), flexShrink: 1 },
  routes: { flex: 3, justifyContent: 'flex-start' },
  field: { flexGrow: 1, flexShrink: 1, paddingHorizontal: 5 },
  // Both years are to be seen.
  range: { flexGrow: 1, paddingHorizontal: 8 },
  less: { flex: 2 },
});
