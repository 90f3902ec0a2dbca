import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { listSearch } from '@/core/text';
import { strings, type TextKey } from '@/core/texts';
import { displayTransit } from '@/data/stores';
import type { FormFieldConfig } from '@/domain/company';
import type { JourneyEnd } from '@/domain/customers';
import type { PickUpPoint } from '@/domain/records';
import { KWBHintPicker, KWBText } from '@/ui';
import { useHints } from '@/ui/form';
import { appStyles } from '@/ui/theme';
import { track, useDesk, useTexts, useView } from '../desk';
import { ends } from '../drafts/draft';
import { chosenPoint, pointTime } from '../drafts/places';
import { isShown } from '../drafts/context';
import { isLocked, type EditorView } from '../drafts/view';
import { above, choiceRow, HalfRadio, pair, TypedText, type Row } from './fields';

interface PlaceLook {
  title: TextKey;
  placeholder: TextKey;
  roadside: TextKey;
  shuttle: TextKey;
  configs: readonly [roadside: FormFieldConfig, shuttle: FormFieldConfig];
  next: string;
  /** The name under which usage is counted. */
  event: string;
}

const looks: Record<JourneyEnd, PlaceLook> = {
  pickUp: {
    title: 'input_pick_up',
    placeholder: 'placeholder_pick_up',
    roadside: 'text_pick_up',
    shuttle: 'text_transit_pick_up',
    configs: ['pickUpConfig', 'transitPickUpConfig'],
    next: 'dropOff',
    event: 'pick_up',
  },
  dropOff: {
    title: 'input_drop_off',
    placeholder: 'placeholder_drop_off',
    roadside: 'text_drop_off',
    shuttle: 'text_transit_drop_off',
    configs: ['dropOffConfig', 'transitDropOffConfig'],
    next: 'note',
    event: 'drop_off',
  },
};

/** By the roadside, or by a shuttle. */
function Kinds({ end }: { end: JourneyEnd }) {
  const { roadside, shuttle, configs, event } = looks[end];
  const desk = useDesk();
  const { hasRoadside, hasShuttle, isTransit, disabled } = useView((view) => ({
    hasRoadside: isShown(view, configs[0]),
    hasShuttle: isShown(view, configs[1]) || Boolean(view.script.isToggleTransit),
    isTransit: view.first[ends[end].isTransit],
    disabled: isLocked(view, ends[end].isTransit),
  }));
  const choose = (kind: boolean) => () => {
    desk.dispatch({ type: 'transitPicked', end, isTransit: kind });
    track(`click_item_transit_${event}`, kind);
  };
  return (
    <View role="radiogroup" style={styles.kinds}>
      {hasRoadside && (
        <HalfRadio title={strings(roadside)} disabled={disabled} checked={!isTransit} onPress={choose(false)} />
      )}
      {hasShuttle && (
        <HalfRadio title={strings(shuttle)} disabled={disabled} checked={isTransit} onPress={choose(true)} />
      )}
    </View>
  );
}

/** A point, and when the trip is there. */
function Point({ point }: { point: PickUpPoint }) {
  const { trip } = useDesk().view();
  return (
    <View style={styles.point}>
      <KWBText as="text" style={styles.name}>
        {displayTransit(point.name)}
      </KWBText>
      <KWBText as="subtext">{pointTime(trip, point.duration).time}</KWBText>
    </View>
  );
}

const drawPoint = (point: PickUpPoint) => <Point point={point} />;

export const placeRow = (end: JourneyEnd): Row => {
  const { title, placeholder, configs, next, event } = looks[end];
  const look = {
    placeholder,
    isShown: (view: EditorView) => isShown(view, ...configs),
    maxLength: 256,
    next,
    event: `focus_input_${event}`,
    error: end,
  };
  return memo(function PlaceRow() {
    const desk = useDesk();
    const hints = useHints();
    const { value, points, isTransit } = useTexts((view) => ({
      value: view.first[end],
      points: view.points[end],
      isTransit: view.first[ends[end].isTransit],
    }));
    const search = useMemo(() => {
      const offered = points.filter((point) => point.isTransit === isTransit);
      return listSearch(offered, ({ name }) => name);
    }, [points, isTransit]);
    // Without a fitting place the list folds up: any text may be typed.
    const offered = useMemo(() => search(value), [search, value]);
    if (!look.isShown(desk.view())) return null;

    function pick(point: PickUpPoint) {
      hints.hide();
      desk.dispatch({
        type: 'pointPicked',
        end,
        name: point.name,
        point: chosenPoint(desk.view().trip, point),
      });
    }
    return (
      <View style={above.field}>
        <KWBText as="heading">{strings(title)}</KWBText>
        <Kinds end={end} />
        <KWBHintPicker
          ref={hints.list}
          source={offered}
          map={{ text: 'name' }}
          value={value}
          renderText={drawPoint}
          onPicked={pick}
        >
          <TypedText field={end} look={look} onFocus={() => hints.show(offered.length > 0)} onBlur={hints.hide} />
        </KWBHintPicker>
      </View>
    );
  });
};

/** The part of a town that the shuttle serves. */
export const shuttleAreaRow = (end: JourneyEnd): Row =>
  choiceRow(ends[end].transitArea, {
    title: 'input_area',
    placeholder: 'placeholder_area',
    isShown: (view) => isShown(view, looks[end].configs[1]) && view.first[ends[end].isTransit],
  });

const styles = StyleSheet.create({
  kinds: { ...pair, marginTop: 10, marginBottom: -10 },
  point: { ...appStyles.row, flex: 1, gap: 15 },
  name: { flex: 1 },
});
