/*
 * Lets the user edit a draft of how the boards group and filter trips, then hands it to the
 * opener. The draft is local state that starts from the screen's parameter. Rows, chips and the
 * time range report just the fields they change, and these are merged into it. The opener learns
 * of the edits when the screen answers: the apply button sends the draft, a press on a group sends
 * it at once, and the cancel button sends the default classifier instead.
 */
import { observer } from 'mobx-react-lite';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { answer } from '@/core/navigation';
import { strings, type TextKey } from '@/core/texts';
import { trackerOf } from '@/core/tracking';
import { TripStore } from '@/data/stores';
import { defaultClassifier, type Grouping, type TripClassifier } from '@/domain/trips';
import {
  ButtonFooter,
  ChoiceChips,
  KWBCheckBox,
  KWBChip,
  KWBContainer,
  KWBIcon,
  KWBRadio,
  KWBScrollView,
  KWBText,
  KWBTouchableOpacity,
  KWBView,
} from '@/ui';
import { renderHeaderBackImage, useScreen, type ScreenProps } from '@/ui/screen';
import { appStyles, fonts } from '@/ui/theme';
import { fieldLabels, nameOfChosen, pickField, type PickedField } from '../fields';
import { TimeRange } from './TimeRange';

const track = trackerOf('screen_classifier');

const finish = (classifier: TripClassifier) => answer<'OperatorClassifier'>(classifier);

const Title = ({ text }: { text: TextKey }) => (
  <KWBText define="subtext" style={styles.title}>
    {strings(text).toUpperCase()}
  </KWBText>
);

const Line = () => <KWBView define="separator" style={appStyles.separator} />;

interface PickedRowProps {
  field: PickedField;
  classifier: TripClassifier;
  /**
   * Gets the changed field alone, such as { routes: [...] }; the screen merges it into the rest.
   */
  onChange: (changed: TripClassifier) => void;
}

/** What is chosen for a field, and the way to its picker. */
function PickedRow({ field, classifier, onChange }: PickedRowProps) {
  // The fields hold records of different types. Keys and removal need nothing but the id, so they
  // are read here as one plain type.
  const chosen: readonly { id: string | number }[] = classifier[field] ?? [];
  const open = async () => {
    track(`click_item_${field}`, 'empty');
    const changed = await pickField(field, classifier);
    // A closed picker gives undefined and the choice stays. An empty list is different: it arrives
    // as { routes: [] }, which is truthy, so unticking everything does clear the field.
    if (changed) onChange(changed);
  };
  return (
    <View style={styles.section}>
      <KWBTouchableOpacity accessibilityRole="button" style={styles.opener} onPress={() => void open()}>
        <Title text={fieldLabels[field]} />
        <KWBIcon name="chevron-forward-outline" size={20} />
      </KWBTouchableOpacity>
      {chosen.length > 0 && (
        <View style={styles.chips}>
          {chosen.map((one) => {
            // Matches by id, so with vehicles 3 and 5 a press on 3 reports { vehicles: [5] }.
            // Removing the last one reports an empty list, and the row of chips disappears.
            const remove = () => onChange({ [field]: chosen.filter(({ id }) => id !== one.id) });
            return <KWBChip key={one.id} selected title={nameOfChosen(one)} onPress={remove} onRemove={remove} />;
          })}
        </View>
      )}
    </View>
  );
}

interface ChoiceSectionProps {
  title: TextKey;
  children: ReactNode;
}

const ChoiceSection = ({ title, children }: ChoiceSectionProps) => (
  <View style={styles.section}>
    <Title text={title} />
    {children}
  </View>
);

/** How the boards put trips on cards, and which trips they show. */
export default observer(function OperatorClassifier({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'OperatorClassifier'>({
    navigation,
    route,
    setOptions: () => navigation.setOptions({ headerLeft: renderHeaderBackImage }),
  });
  // The opener decides what can be chosen: the section of groups appears only if fields includes
  // 'group', and the chips for status and category come from the other two lists.
  const { fields = [], statuses = [], categories = [] } = defaultParam;
  // The initializer runs on the first render only, so a later change of the parameter does not
  // overwrite the draft. Grouping falls back to routes just when it is missing; an empty list is
  // kept and means that neither box is ticked.
  const [classifier, setClassifier] = useState<TripClassifier>(() => ({
    ...defaultParam.classifier,
    groupBy: defaultParam.classifier?.groupBy ?? ['route'],
  }));
  // Merges into the latest state and not into the one of the render. A picker answers long after
  // its row was drawn, and a spread of that older classifier would lose whatever changed in
  // between.
  const change = (changed: TripClassifier) => setClassifier((before) => ({ ...before, ...changed }));

  const { groupBy = [], group = '' } = classifier;
  // A new key goes to the end, so the list keeps the order of the ticks: ['route'] becomes
  // ['route', 'routeGroup'], and a second press on routes leaves ['routeGroup'].
  const toggleGrouping = (key: Grouping) => {
    track('click_group_by', key);
    change({ groupBy: groupBy.includes(key) ? groupBy.filter((other) => other !== key) : [...groupBy, key] });
  };
  // Unlike the other choices this one closes the screen without the apply button, and takes along
  // the edits made so far.
  const chooseGroup = (id: string | number) => {
    track('click_item_groups', id);
    // An id may be a number here and a string there, so both are compared as strings: 7 and '7'
    // are the same group. A press on the group that is already chosen clears it.
    finish({ ...classifier, group: String(id) === String(group) ? '' : id });
  };
  const rowOf = (field: PickedField) => <PickedRow field={field} classifier={classifier} onChange={change} />;
  return (
    <KWBContainer>
      <KWBScrollView autoFocus={false} contentContainerStyle={styles.page}>
        <ChoiceSection title="text_group_route">
          <KWBCheckBox
            title={strings('text_route_groups')}
            checked={groupBy.includes('routeGroup')}
            onPress={() => toggleGrouping('routeGroup')}
          />
          <View style={styles.below}>
            <KWBView define="border" style={styles.connector} />
            <KWBCheckBox
              title={strings('text_routes')}
              checked={groupBy.includes('route')}
              onPress={() => toggleGrouping('route')}
            />
          </View>
        </ChoiceSection>
        <KWBView define="space" style={styles.space} />
        {fields.includes('group') && (
          <>
            <ChoiceSection title="text_group">
              {TripStore.groupRoutes.map(({ id, name }) => (
                <KWBRadio
                  key={id}
                  title={name}
                  checked={String(id) === String(group)}
                  onPress={() => chooseGroup(id)}
                />
              ))}
            </ChoiceSection>
            <Line />
          </>
        )}
        <View style={styles.section}>
          <Title text="text_filter" />
        </View>
        {rowOf('routes')}
        <Line />
        <ChoiceSection title="text_time_trip">
          <TimeRange ranges={classifier.ranges} onChange={(ranges) => change({ ranges })} />
        </ChoiceSection>
        <Line />
        <ChoiceSection title="text_status_trip">
          <ChoiceChips
            columns={2}
            choices={statuses}
            chosen={classifier.statuses}
            onChange={(chosen, id) => {
              track('click_item_statuses', id);
              // The chips hand over the whole new list, which replaces the old one; the id of the
              // pressed chip serves tracking alone.
              change({ statuses: chosen });
            }}
          />
        </ChoiceSection>
        <Line />
        <ChoiceSection title="text_category_trip">
          <ChoiceChips
            columns={2}
            choices={categories}
            chosen={classifier.categories}
            onChange={(chosen, id) => {
              track('click_item_categories', id);
              change({ categories: chosen });
            }}
          />
        </ChoiceSection>
        {(['templates', 'vehicles', 'drivers', 'assistants'] as const).map((field) => (
          <View key={field}>
            <Line />
            {rowOf(field)}
          </View>
        ))}
      </KWBScrollView>
      <ButtonFooter
        secondary={{
          title: strings('button_cancel_filter'),
          onPress() {
            track('click_button_cancel');
            // This does more than drop the draft: the opener gets the default classifier in place
            // of the one it passed in. To leave with the old filter intact, the user has to go
            // back without an answer.
            finish(defaultClassifier);
          },
        }}
        primary={{
          title: strings('button_apply'),
          onPress() {
            track('click_button_apply');
            finish(classifier);
          },
        }}
      />
    </KWBContainer>
  );
});

/**
 * The connector has only a left and a bottom border, which draws an elbow from the box of route
 * groups to the indented box of routes.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: 15 },
  section: { gap: 10, paddingHorizontal: 15, paddingVertical: 12 },
  title: { ...appStyles.heading, fontFamily: fonts.medium },
  below: { ...appStyles.row, paddingLeft: 11 },
  connector: { width: 18, height: 24, marginRight: 6, marginBottom: 22, borderLeftWidth: 1, borderBottomWidth: 1 },
  space: { height: 8 },
  opener: { ...appStyles.row, justifyContent: 'space-between', minHeight: 28 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
