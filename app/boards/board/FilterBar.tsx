import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { fill, strings } from '@/core/texts';
import type { TripClassifier } from '@/domain/trips';
import { KWBIcon, KWBRollView, KWBText, KWBTouchableOpacity, KWBView } from '@/ui';
import { appStyles, fonts, metrics, useColors } from '@/ui/theme';
import { fieldTitle, pickedFields, type PickedField } from '../fields';

interface FilterChipProps {
  title: string;
  isActive: boolean;
  onPress: () => void;
}

function FilterChip({ title, isActive, onPress }: FilterChipProps) {
  const { primary, link, grey1, divider } = useColors();
  return (
    <KWBTouchableOpacity
      accessibilityRole="button"
      aria-selected={isActive}
      hitSlop={{ top: 6, bottom: 6 }}
      style={[styles.chip, { borderColor: isActive ? primary : divider }]}
      onPress={onPress}
    >
      <KWBText
        define={isActive ? 'highlight' : 'text'}
        allowFontScaling={false}
        numberOfLines={1}
        style={[styles.title, isActive && { fontFamily: fonts.medium }]}
      >
        {title}
      </KWBText>
      <KWBIcon name="chevron-down-outline" size={14} color={isActive ? link : grey1} />
    </KWBTouchableOpacity>
  );
}

interface FilterBarProps {
  board: { classifier: TripClassifier };
  /** On a board of one route there is none to choose. */
  hidesRoutes?: boolean;
  /** Opens the picker of one field, or the whole filter. */
  onFilter: (field?: PickedField) => void;
}

/** The filter in short: what is chosen, and the way to choose. */
export const FilterBar = observer(function FilterBar({ board, hidesRoutes = false, onFilter }: FilterBarProps) {
  const { classifier } = board;
  const { groupBy = [] } = classifier;
  return (
    <KWBRollView style={styles.bar} contentContainerStyle={styles.chips}>
      <KWBIcon
        type="feather"
        name="sliders"
        size={20}
        accessibilityLabel={strings('screen_operator_classifier')}
        containerStyle={styles.icon}
        onPress={() => onFilter()}
      />
      <KWBView define="stroke" style={[appStyles.stroke, styles.stroke]} />
      <FilterChip
        title={fill(strings('text_group_trip'), groupBy.length)}
        isActive={groupBy.length > 0}
        onPress={() => onFilter()}
      />
      {pickedFields
        .filter((field) => !(hidesRoutes && field === 'routes'))
        .map((field) => (
          <FilterChip
            key={field}
            title={fieldTitle(field, classifier)}
            isActive={Boolean(classifier[field]?.length)}
            onPress={() => onFilter(field)}
          />
        ))}
    </KWBRollView>
  );
});

const styles = StyleSheet.create({
  bar: { flexGrow: 0 },
  chips: { alignItems: 'center', gap: 8, paddingHorizontal: 15, paddingVertical: 8 },
  icon: { width: 28, height: 32, alignItems: 'center', justifyContent: 'center' },
  stroke: { height: 24 },
  chip: {
    ...appStyles.row,
    gap: 4,
    height: 32,
    maxWidth: 200,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 16,
  },
  title: { flexShrink: 1, fontFamily: fonts.regular, fontSize: metrics.normalText },
});
