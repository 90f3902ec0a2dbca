/*
 * Draws the controls above a list of incidents: a button for the routes with a toggle for the
 * order, and below them a scrolling row of severity chips. The bar keeps no state of its own. The
 * filter comes in through the props, and a press hands `onChange` the one field that changes,
 * which the owner has to merge into the rest. Routes take a detour: another screen is asked for
 * them and its answer awaited.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ask } from '@/core/navigation';
import { ALL, nextOrder, severitiesOf, toggleWithAll, type Incident, type IncidentFilter } from '@/domain/quality';
import { KWBButton, KWBChip, KWBIcon, KWBRollView, KWBText, KWBView } from '@/ui';
import { appStyles, metrics, useColors } from '@/ui/theme';
import { severityPicture } from './pictures';

interface FilterBarProps extends IncidentFilter {
  incidents: readonly Incident[];
  onChange: (changes: Partial<IncidentFilter>) => void;
}

/**
 * The empty string is the state without an order; the button then takes the neutral icon and turns
 * grey.
 */
const orderIcons = { '': 'swap-vertical-outline', asc: 'arrow-up-outline', desc: 'arrow-down-outline' } as const;

/** One route is shown by its name, several by their number. */
function routesTitle([first, ...others]: IncidentFilter['routes']) {
  // With no route picked `first` is undefined, and the button keeps its general title.
  if (!first) return 'Tuyến đường';
  // Three routes leave two in `others`, so the title ends in (3). A single route without a name
  // gives an empty title.
  return others.length > 0 ? `Tuyến đường (${others.length + 1})` : (first.name ?? '');
}

/** By which routes and severities the incidents are narrowed, and how they are ordered. */
export const FilterBar = memo(function FilterBar(props: FilterBarProps) {
  const { link, grey1 } = useColors();
  const { incidents, type, routes, levels, order, onChange } = props;
  // Depends on the incidents and the type alone, so picking routes does not take chips away.
  const offered = severitiesOf(incidents, type);
  // Ordering needs two severities to tell apart. With 1 and 3 on offer, `[ALL]` or `[1, 3]` shows
  // the toggle and `[1]` hides it; hiding leaves `order` in the filter as it was.
  const isSortable = offered.length > 1 && (levels.length > 1 || levels.includes(ALL));
  const orderColor = order === '' ? grey1 : link;
  // The chip for `ALL` comes through here as well. It is disabled while selected, so a press on it
  // can turn it on but not off.
  const choose = (level: number) => onChange({ levels: toggleWithAll(levels, level) });
  const chooseRoutes = async () => {
    const chosen = await ask('RoutePicker', { routes });
    // An answer without a value leaves the filter alone. An empty list is truthy and gets through,
    // which is how the routes can be cleared.
    if (chosen) onChange({ routes: chosen });
  };
  return (
    <KWBView define="divider" style={appStyles.divider}>
      <View style={styles.row}>
        <KWBIcon name="options-outline" size={20} />
        <Stroke />
        <KWBButton
          type="outline"
          title={routesTitle(routes)}
          icon={<KWBIcon name="chevron-down-outline" size={16} color={routes.length > 0 ? link : grey1} />}
          iconRight
          containerStyle={styles.routes}
          buttonStyle={[styles.button, routes.length === 0 && { borderColor: grey1 }]}
          titleStyle={[appStyles.subtext, { color: routes.length > 0 ? link : grey1 }]}
          onPress={() => void chooseRoutes()}
        />
        {isSortable && (
          <>
            <Stroke />
            <KWBButton
              type="clear"
              title="Mức độ"
              icon={<KWBIcon name={orderIcons[order]} size={18} color={orderColor} />}
              iconRight
              buttonStyle={[styles.button, styles.order]}
              titleStyle={[appStyles.subtext, { color: orderColor }]}
              onPress={() => onChange({ order: nextOrder(order) })}
            />
          </>
        )}
      </View>
      <KWBRollView showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        <KWBText as="subtext">Sự cố:</KWBText>
        <KWBChip
          title="Tất cả"
          selected={levels.includes(ALL)}
          disabled={levels.includes(ALL)}
          onPress={() => choose(ALL)}
        />
        {offered.map((level) => (
          <KWBChip
            key={level}
            title={`Mức ${level}`}
            picture={severityPicture(level)}
            selected={levels.includes(level)}
            onPress={() => choose(level)}
          />
        ))}
      </KWBRollView>
    </KWBView>
  );
});

const Stroke = () => <KWBView define="stroke" style={[appStyles.stroke, styles.stroke]} />;

const styles = StyleSheet.create({
  row: { ...appStyles.row, gap: metrics.isNarrow ? 6 : 10, paddingHorizontal: 15, paddingVertical: 6 },
  stroke: { height: 20 },
  routes: { flexShrink: 1 },
  // On a small phone the number of routes stays in sight beside the order.
  button: { minHeight: 36, paddingVertical: 4, paddingHorizontal: metrics.isNarrow ? 6 : 10 },
  order: { paddingHorizontal: metrics.isNarrow ? 2 : 10 },
});
