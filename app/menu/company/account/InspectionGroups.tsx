/*
 * Edits the inspection groups held in the account form: a switch turns inspection on or off, and
 * each group then has a field for its routes and one for its number of checkpoints. Changes go
 * through functions that take an Inspection and return the next one, which is put back into the
 * form as a whole. Everything stays locked until isAsked is true. The form has one error for all
 * groups, so each Group works out for itself what to show.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { strings } from '@/core/texts';
import {
  addGroup,
  changeGroup,
  missingIn,
  removeGroup,
  routeChoices,
  routesOf,
  shownGroup,
  turnInspection,
  type Inspection,
  type InspectionGroup,
} from '@/domain/settings';
import { KWBIcon, KWBText, KWBView } from '@/ui';
import { ChoiceField, SwitchField, useFormFrame, type Form } from '@/ui/form';
import { appStyles, useColors } from '@/ui/theme';
import { SettingGroup } from '../SettingsPage';
import { NO_CHECKPOINTS, NO_ROUTES, type Account } from './accountForm';

/**
 * The ids are text because they are shown as they are and compared with count, which is text too.
 */
const checkpoints = ['1', '2', '3', '4', '5'].map((id) => ({ id }));

interface GroupProps {
  form: Form<Account>;
  group: InspectionGroup;
  /**
   * The first group carries the button that adds a group, and the others carry one that removes
   * them. The first therefore has no delete button, and the switch above is the way to turn
   * inspection off.
   */
  isFirst: boolean;
  isLast: boolean;
}

/** Some routes, and how often their buses are checked. */
const Group = observer(function Group({ form, group, isFirst, isLast }: GroupProps) {
  const { danger, hide } = useColors();
  const { lists, rowOf } = useFormFrame();
  const { inspection, routes, isAsked } = form.values;
  const { key } = group;
  // A pick stores the id as text and an empty pick stores the number 0, so both are brought to
  // text before they are compared. '0' stands for no choice: the field then gets an empty value
  // and can show its placeholder.
  const count = String(shownGroup(group).checkpoints);
  const chosen = routesOf(group, routes);
  // The first one that lacks something tells what is said to all, and comes into view.
  const lacking = missingIn(inspection);
  // Messages wait until the form has an error for inspection. The ref below uses lacking instead,
  // so the row to scroll to is known before any error is set.
  const missing = form.errors.inspection ? lacking : undefined;

  // Reads the form when it is called and not when the group was drawn. A pick from a list that
  // stayed open is thus applied to the latest groups and does not undo other changes.
  const change = (next: (now: Inspection) => Inspection) => form.change({ inspection: next(form.values.inspection) });
  function openRoutes() {
    const choices = routeChoices(inspection, group, routes);
    const list = {
      title: 'text_select_route',
      placeholder: 'text_placeholder_route',
      // The choices are worked out once, when the list opens, and stay the same while it is open.
      // The count below is at least 2: one choice gives 2, seven give 7.
      source: () => choices,
      text: 'name',
      count: Math.max(2, choices.length),
    } as const;
    lists.current?.open(list, chosen, (picked) =>
      change((now) => changeGroup(now, key, { routeIds: picked.map(({ id }) => Number(id)) })),
    );
  }
  function openCheckpoints() {
    // Empty when count is '0', so the list opens with nothing chosen.
    const picked = checkpoints.filter(({ id }) => id === count);
    lists.current?.open({ title: () => '', source: () => checkpoints, text: 'id' }, picked, ([option]) =>
      change((now) => changeGroup(now, key, { checkpoints: option?.id ?? 0 })),
    );
  }
  return (
    <KWBView
      ref={lacking?.key === key ? rowOf('inspection') : undefined}
      define="divider"
      style={[styles.group, !isLast && appStyles.divider]}
    >
      <ChoiceField
        name={`routes ${key}`}
        title={strings('input_select_routes')}
        isRequired
        renderAction={
          <KWBIcon
            name={isFirst ? 'add-circle-outline' : 'remove-circle-outline'}
            size={24}
            color={!isAsked ? hide : isFirst ? undefined : danger}
            accessibilityLabel={strings(isFirst ? 'action_insert' : 'button_delete')}
            onPress={() => isAsked && change((now) => (isFirst ? addGroup(now) : removeGroup(now, key)))}
          />
        }
        isLocked={!isAsked}
        value={chosen.map(({ name }) => name).join('\n') || strings('text_none')}
        error={missing?.routes && chosen.length === 0 ? NO_ROUTES : undefined}
        onOpen={openRoutes}
      />
      <ChoiceField
        name={`checkpoints ${key}`}
        title={strings('input_number_inspect')}
        isRequired
        isLocked={!isAsked}
        placeholder={strings('placeholder_number_inspect')}
        value={count === '0' ? '' : count}
        error={missing?.checkpoints && count === '0' ? NO_CHECKPOINTS : undefined}
        onOpen={openCheckpoints}
      />
    </KWBView>
  );
});

/** They can be changed once the company's groups were asked for. */
export const InspectionGroups = observer(function InspectionGroups({ form }: { form: Form<Account> }) {
  // Whether inspection is on is not stored by itself: it is on exactly when there is at least one
  // group.
  const { inspection, isAsked } = form.values;
  const { groups } = inspection;
  return (
    <SettingGroup>
      <SwitchField
        label={strings('action_use_inspect')}
        isOn={groups.length > 0}
        isLocked={!isAsked}
        onTurn={() => form.change({ inspection: turnInspection(inspection) })}
        isLast={groups.length === 0}
      />
      {groups.length > 0 && (
        <KWBText as="subtext" style={styles.heading}>
          {strings('text_apply')}
        </KWBText>
      )}
      {groups.map((group, place) => (
        <Group key={group.key} form={form} group={group} isFirst={place === 0} isLast={place === groups.length - 1} />
      ))}
    </SettingGroup>
  );
});

const styles = StyleSheet.create({
  heading: { paddingHorizontal: 15, paddingTop: 15 },
  group: { padding: 15, gap: 10 },
});
