/*
 * Draws the two rows that narrow a list of reviews: pickers for single fields with a button that
 * opens the full classifier, and below them chips for the reply status. Each way ends in
 * list.narrow, and the bar keeps no filter of its own. The components are MobX observers, so they
 * redraw when the observable filter or reviews they read change.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { ask } from '@/core/navigation';
import { strings } from '@/core/texts';
import type { ReviewList } from '@/data/quality';
import { countFilters, replyChips, starChips } from '@/domain/quality';
import { KWBBadge, KWBIcon, KWBRollView, KWBText, KWBTouchableOpacity, KWBView } from '@/ui';
import { useRevealed } from '@/ui/tabs';
import { appStyles, metrics, useColors } from '@/ui/theme';
import { chosenText, labels, pick, pickedFields, type PickedField } from './choices';
import { StateChips } from './StateChips';

interface FilterBarProps {
  list: ReviewList;
}

const Picker = observer(function Picker({ list, field }: FilterBarProps & { field: PickedField }) {
  const { link, grey1 } = useColors();
  const { filter } = list;
  // Whether this text is there also decides the colour, so a picker in use stands out in text,
  // border and arrow alike.
  const chosen = chosenText(field, filter);
  const color = chosen ? link : grey1;
  const open = async () => {
    // The filter is read from the list at the touch, not taken from the last render. Closing the
    // choice without a result leaves the list as it is.
    const changes = await pick(field, list.filter);
    if (changes) list.narrow(changes);
  };
  // With nothing chosen the button shows this label, with one value just that value, and with
  // several the label followed by the chosen text.
  const label = strings(labels[field]);
  return (
    <KWBTouchableOpacity
      accessibilityRole="button"
      style={[styles.button, { borderColor: color }]}
      onPress={() => void open()}
    >
      <KWBText allowFontScaling={false} style={[appStyles.subtext, { color }]}>
        {filter[field].length > 1 ? `${label} ${chosen}` : chosen || label}
      </KWBText>
      <KWBIcon name="chevron-down-outline" size={16} color={color} />
    </KWBTouchableOpacity>
  );
});

/**
 * Gives undefined until the list has loaded, so that the chips can tell reviews not yet read from
 * a list that is empty.
 */
const readIn = ({ loaded, reviews }: ReviewList) => (loaded ? reviews : undefined);

async function openAll(list: ReviewList) {
  const { filter } = list;
  const reviews = readIn(list);
  // The classifier gets the present filter to start from, plus chips built from the reviews at
  // hand. The chips come after the spread, so they win should a key be the same.
  const chosen = await ask('ReviewClassifier', {
    ...filter,
    priorities: replyChips(reviews),
    clusters: starChips(reviews),
  });
  // No answer means that the screen was left without choosing, and the filter stays.
  if (chosen) list.narrow(chosen);
}

/** By what the reviews are narrowed; those at hand also by whether they were answered. */
export const FilterBar = observer(function FilterBar({ list }: FilterBarProps) {
  const { filter } = list;
  // Feeds the badge on the icon, which disappears at 0. Badge and icon open the same screen, as
  // the badge lies over the icon's corner.
  const count = countFilters(filter);
  const open = () => void openAll(list);
  const chips = replyChips(readIn(list));
  // The chip of the status chosen last. With no status chosen, at(-1) is undefined, and findIndex
  // gives -1 when no chip matches.
  const last = chips.findIndex(({ status }) => status === filter.statuses.at(-1));
  // row goes to the scrolling row and place to its chips, so the hook knows both when it brings
  // the chip into view.
  const { row, place } = useRevealed(last, chips.length, EDGE);
  return (
    <KWBView define="divider" style={appStyles.divider}>
      <KWBRollView contentContainerStyle={styles.row}>
        <View>
          <KWBIcon
            type="font-awesome"
            name="sliders"
            size={20}
            accessibilityLabel={strings('screen_review_classifier')}
            containerStyle={appStyles.action}
            onPress={open}
          />
          {count > 0 && (
            <KWBBadge
              value={count}
              status="error"
              containerStyle={styles.badge}
              textStyle={{ fontSize: metrics.tinyText }}
              onPress={open}
            />
          )}
        </View>
        <KWBView define="stroke" style={[appStyles.stroke, styles.stroke]} />
        {pickedFields.map((field) => (
          <Picker key={field} list={list} field={field} />
        ))}
      </KWBRollView>
      <KWBRollView ref={row} contentContainerStyle={styles.row}>
        <StateChips
          chips={chips}
          chosen={filter.statuses}
          onPlace={place}
          onChange={(statuses) => list.narrow({ statuses })}
        />
      </KWBRollView>
    </KWBView>
  );
});

/**
 * The side padding of the rows and the margin given to useRevealed, which should stay the same
 * number.
 */
const EDGE = 15;

const styles = StyleSheet.create({
  row: { ...appStyles.row, gap: 10, paddingHorizontal: EDGE, paddingVertical: 6 },
  badge: { position: 'absolute', left: 0, top: 0 },
  stroke: { height: 20 },
  button: { ...appStyles.row, gap: 6, minHeight: 36, paddingHorizontal: 12, borderWidth: 1, borderRadius: 8 },
});
