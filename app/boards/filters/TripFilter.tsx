/*
 * Lets the user tick times, states and templates in a local draft and hands the result to the
 * opener. One loop draws the three sections, since choices and ticks are found under the same
 * field name. The apply button answers with the draft; the remove button answers with an empty
 * filter and ignores it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { answer } from '@/core/navigation';
import { strings } from '@/core/texts';
import { trackerOf } from '@/core/tracking';
import { TemplateStore } from '@/data/stores';
import type { TripPickerFilter } from '@/domain/trips';
import { ButtonFooter, ChoiceChips, KWBContainer, KWBScrollView, KWBText } from '@/ui';
import { renderHeaderBackImage, useScreen, type ScreenProps } from '@/ui/screen';
import { fonts } from '@/ui/theme';

const track = trackerOf('screen_trip_filter');

/**
 * The first entry must be a key of both the choices and the filter. Without "as const" it would
 * widen to string and could no longer index them by type.
 */
const sections = [
  ['times', 'text_time'],
  ['statuses', 'text_status'],
  ['templates', 'text_template'],
] as const;

function finish(filter: TripPickerFilter, button: 'remove' | 'apply') {
  track(`click_button_${button}`);
  answer<'TripFilter'>(filter);
}

/** Narrows the trips of the booking picker by time, state and kind of bus. */
export default function TripFilter({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'TripFilter'>({
    navigation,
    route,
    setOptions: () => navigation.setOptions({ headerLeft: renderHeaderBackImage }),
  });
  const [filter, setFilter] = useState<TripPickerFilter>(defaultParam.filter ?? {});
  // Read once from the store, so the chips do not change under the user's finger when the
  // templates are loaded again.
  const [templates] = useState(() => TemplateStore.templates);
  const { times = [], statuses = [] } = defaultParam;
  const choices = { times, statuses, templates };
  return (
    <KWBContainer>
      <KWBScrollView autoFocus={false} contentContainerStyle={styles.page}>
        {sections.map(([field, title]) => (
          <View key={field} style={styles.section}>
            <KWBText as="text" style={styles.title}>
              {strings(title)}
            </KWBText>
            <ChoiceChips
              choices={choices[field]}
              chosen={filter[field]}
              onChange={(chosen, id) => {
                track(`click_item_${field}`, id);
                // A copy is made because the draft may be the very object that the opener passed
                // in; changing it in place would alter the opener's filter before anything is
                // applied.
                setFilter({ ...filter, [field]: chosen });
              }}
            />
          </View>
        ))}
      </KWBScrollView>
      <ButtonFooter
        secondary={{ title: strings('button_remove'), onPress: () => finish({}, 'remove') }}
        primary={{ title: strings('button_apply'), onPress: () => finish(filter, 'apply') }}
      />
    </KWBContainer>
  );
}

const styles = StyleSheet.create({
  page: { padding: 15, gap: 25 },
  section: { gap: 12 },
  title: { fontFamily: fonts.medium },
});
