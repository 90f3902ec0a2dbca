/*
 * Lets the user set up the whole review filter on one page and hands it back through the
 * navigation's answer. The page works on its own copy: ranges, routes, trips, vehicles and drivers
 * are asked for on further screens, while the booking code, states and stars are edited in place.
 * Every edit passes through one merging function, and nothing reaches the caller before one of the
 * two footer buttons is pressed.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DateUtil } from '@/core/dates';
import { answer, ask } from '@/core/navigation';
import { strings, type TextKey } from '@/core/texts';
import { calendarProps } from '@/data/control';
import type { DateRange } from '@/domain/dates';
import { ALL, firstReviewFilter, toggleWithAll, wholeRange, type ReviewFilter } from '@/domain/quality';
import {
  ButtonFooter,
  KWBContainer,
  KWBIcon,
  KWBScrollView,
  KWBText,
  KWBTextInput,
  KWBTouchableOpacity,
  KWBView,
} from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { appStyles, colors, metrics, useColors } from '@/ui/theme';
import { chosenText, labels, pick, type PickedField } from './choices';
import { StateChips } from './StateChips';

/**
 * A function and not a constant, so that the current day is read at each call; a page left open
 * past midnight still resets to the right range.
 */
const firstFilter = () => firstReviewFilter(DateUtil.getCurrent(), calendarProps());

/**
 * Needs both ends. A range with one end missing shows as empty text, not as half a range.
 */
const rangeText = ({ fromDate, toDate }: DateRange) =>
  fromDate && toDate ? [fromDate, toDate].map(DateUtil.convertLocal).join(' - ') : '';

const Label = ({ text }: { text: TextKey }) => <KWBText as="subtext">{strings(text).toUpperCase()}</KWBText>;

interface OpenerProps {
  label: TextKey;
  value: string;
  onPress: () => void;
}

/**
 * The row of a field that is chosen elsewhere. The value takes the width that the label and the
 * arrow leave.
 */
const Opener = ({ label, value, onPress }: OpenerProps) => (
  <KWBTouchableOpacity accessibilityRole="button" style={styles.opener} onPress={onPress}>
    <Label text={label} />
    <KWBText as="heading" style={styles.value}>
      {value}
    </KWBText>
    <KWBIcon name="chevron-down-outline" size={20} />
  </KWBTouchableOpacity>
);

/**
 * The row of a field that is edited right here, in contrast to Opener.
 */
const Section = ({ label, children }: { label: TextKey; children: ReactNode }) => (
  <View style={styles.section}>
    <Label text={label} />
    {children}
  </View>
);

interface StarsProps {
  star: number;
  title: string;
  isChosen: boolean;
  onPress: () => void;
}

/**
 * ALL cannot be unticked directly: it is disabled while chosen, and gives way when another star is
 * pressed.
 */
function Stars({ star, title, isChosen, onPress }: StarsProps) {
  const { link, grey1 } = useColors();
  // A title such as "5 (12)" becomes "5" and "(12)", with the star drawn in between. The title for
  // ALL is shown unsplit. The accessibility label keeps the full title in both cases.
  const [number, count] = title.split(' ');
  return (
    <KWBTouchableOpacity
      role="checkbox"
      aria-checked={isChosen}
      accessibilityLabel={title}
      disabled={isChosen && star === ALL}
      style={styles.star}
      onPress={onPress}
    >
      <KWBIcon name={isChosen ? 'checkbox' : 'square-outline'} size={20} color={isChosen ? link : grey1} />
      {star === ALL ? (
        <KWBText as="heading">{title}</KWBText>
      ) : (
        <>
          <KWBText as="heading">{number}</KWBText>
          <KWBIcon name="star" size={16} color={colors.orange} />
          <KWBText as="heading">{count}</KWBText>
        </>
      )}
    </KWBTouchableOpacity>
  );
}

/** Every filter of the reviews on one page. What it hands back takes the place of the former filter. */
export default function ReviewClassifier({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'ReviewClassifier'>({ navigation, route });
  // The chips to draw travel in the same parameter as the filter. They are taken out here, so that
  // they never get into the state or the answer. Without them the two sections stay empty.
  const { priorities = [], clusters = [], ...given } = defaultParam;
  // What the caller gives wins over the usual filter, field by field. This runs for the first
  // render alone; later parameters do not overwrite what the user has chosen.
  const [filter, setFilter] = useState<ReviewFilter>(() => ({ ...firstFilter(), ...given }));
  // Merges into the latest state and not into the one of this render, because a picker answers
  // long after the press that opened it. Fields are replaced whole, so a changed list has to be
  // complete.
  const change = (changes: Partial<ReviewFilter>) => setFilter((before) => ({ ...before, ...changes }));

  const chooseRange = async (field: 'createdAt' | 'tripDate') => {
    const range = await ask('ReviewTimer', { timer: filter[field] });
    // No answer, or one without a first day, leaves the range as it was.
    if (range?.fromDate) change({ [field]: wholeRange(range) });
  };
  const rangeRow = (label: TextKey, field: 'createdAt' | 'tripDate') => (
    <Opener label={label} value={rangeText(filter[field])} onPress={() => void chooseRange(field)} />
  );
  // The picker starts from the current choice. pick() gives undefined when it was closed without
  // one, and then nothing changes.
  const choose = async (field: PickedField) => {
    const changes = await pick(field, filter);
    if (changes) change(changes);
  };
  const pickedRow = (field: PickedField) => (
    <Opener label={labels[field]} value={chosenText(field, filter)} onPress={() => void choose(field)} />
  );
  const { statuses, stars, bookingCode } = filter;
  // The order here is the order on the page. The rows are keyed by their index below, which holds
  // because their number and order do not depend on the state; a row that comes and goes would
  // need a key of its own, or the text input could lose its focus.
  const rows = [
    rangeRow('text_create_at_review', 'createdAt'),
    pickedRow('routes'),
    pickedRow('trips'),
    <Section label="text_booking_code_review">
      <KWBTextInput
        placeholder={strings('input_search')}
        autoCapitalize="characters"
        value={bookingCode}
        onChangeText={(text) => change({ bookingCode: text })}
      />
    </Section>,
    pickedRow('vehicles'),
    pickedRow('drivers'),
    rangeRow('text_trip_date_review', 'tripDate'),
    <Section label="text_status_review">
      <View style={styles.chips}>
        <StateChips
          chips={priorities}
          chosen={statuses}
          style={styles.half}
          onChange={(chosen) => change({ statuses: chosen })}
        />
      </View>
    </Section>,
    <Section label="text_star_review">
      <View style={styles.chips}>
        {clusters.map(({ star, title }) => (
          <Stars
            key={star}
            star={star}
            title={title}
            isChosen={stars.includes(star)}
            onPress={() => change({ stars: toggleWithAll(stars, star) })}
          />
        ))}
      </View>
    </Section>,
  ];
  return (
    <KWBContainer keyboardVerticalOffset={metrics.keyboardVerticalOffset}>
      <KWBScrollView autoFocus={false}>
        {rows.map((row, index) => (
          <KWBView key={index} define="divider" style={appStyles.divider}>
            {row}
          </KWBView>
        ))}
      </KWBScrollView>
      <ButtonFooter
        secondary={{
          title: strings('button_cancel_filter'),
          // Cancelling answers with the usual filter, not with the one the page was opened with:
          // it takes off all that was narrowed before and leaves the caller with a fresh start.
          onPress: () => answer<'ReviewClassifier'>(firstFilter()),
        }}
        primary={{ title: strings('button_apply'), onPress: () => answer<'ReviewClassifier'>(filter) }}
      />
    </KWBContainer>
  );
}

/**
 * At 47% two state chips share a row: in 330 points they take 155 each, and with the gap of 10
 * that makes 320. A third wraps.
 */
const styles = StyleSheet.create({
  opener: { ...appStyles.row, gap: 10, minHeight: 52, paddingHorizontal: 15 },
  value: { flex: 1, textAlign: 'right' },
  section: { padding: 15, gap: 10 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  half: { minWidth: '47%', justifyContent: 'center' },
  star: { ...appStyles.row, gap: 6, minHeight: 36, paddingRight: 12 },
});
