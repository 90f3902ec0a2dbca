/*
 * Draws a row of numbered tabs, one for each entry of a fixed list, and marks the one that is
 * shown and those that are filled in. Which tab is shown is the parent's state: it comes in as an
 * index, and a press hands the pressed index back. As an observer that reads the form's values
 * while it draws, the row follows what is typed.
 */
import { observer } from 'mobx-react-lite';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { joinEnd } from '@/core/text';
import { strings, type TextKey } from '@/core/texts';
import type { StaffValues } from '@/domain/staff';
import { KWBIcon, KWBText, KWBTouchableOpacity, KWBView } from '@/ui';
import { fonts, useColors } from '@/ui/theme';
import type { Editor } from './openEditor';

/**
 * Tests presence alone; whether a name or password is acceptable is for the form's rules to say.
 * Passwords count only for somebody new.
 */
const isAccountDone = (values: StaffValues, isNew: boolean) =>
  values.username !== '' &&
  values.roles.length > 0 &&
  (!isNew || (values.newPassword !== '' && values.confirmPassword !== ''));

interface Step {
  label: TextKey;
  isDone: (values: StaffValues, isNew: boolean) => boolean;
}

/**
 * The index in this list is the tab number, so the order has to agree with tabFields, from which
 * refusedTab takes its index.
 */
const steps: readonly Step[] = [
  {
    label: 'text_personal_information',
    isDone: ({ fullName, position, office }) => fullName !== '' && position !== undefined && office !== undefined,
  },
  { label: 'text_account_and_permission', isDone: isAccountDone },
  { label: 'text_pbx_settings', isDone: (_values, isNew) => !isNew },
];

interface StepsProps {
  editor: Editor;
  shown: number;
  onTurn: (tab: number) => void;
}

/** The parts of the form as numbered steps; those that are filled in stand out. */
export const Steps = observer(function Steps({ editor, shown, onTurn }: StepsProps) {
  const { link, grey0, grey3 } = useColors();
  const { form, mode } = editor;
  return (
    <View accessibilityRole="tablist" style={styles.steps}>
      {steps.map(({ label, isDone }, tab) => {
        const isShown = tab === shown;
        // The shown tab is strong even when empty. The third step is done at once for an existing
        // person, and for a new one stands out only while shown.
        const isStrong = isShown || isDone(form.values, mode === 'add');
        return (
          <Fragment key={label}>
            {tab > 0 && <KWBView define="separator" style={styles.line} />}
            <KWBTouchableOpacity
              accessibilityRole="tab"
              aria-selected={isShown}
              style={styles.step}
              onPress={() => onTurn(tab)}
            >
              <KWBIcon
                type="material-community"
                name={`numeric-${tab + 1}-circle`}
                size={30}
                color={isShown ? link : isStrong ? grey0 : grey3}
              />
              <KWBText
                as="blockquote"
                define={isStrong ? 'text' : 'blockquote'}
                style={[styles.label, isShown && { fontFamily: fonts.bold }]}
              >
                {joinEnd(strings(label))}
              </KWBText>
            </KWBTouchableOpacity>
          </Fragment>
        );
      })}
    </View>
  );
});

/**
 * The line is 30 wide with -15 on both sides, so it takes no width from the steps. Its top margin
 * of 15 is half the icon's 30, which puts it level with the middle of the circles.
 */
const styles = StyleSheet.create({
  steps: { flexDirection: 'row', justifyContent: 'space-between' },
  step: { flex: 1, alignItems: 'center', gap: 4 },
  line: { width: 30, height: 1, marginTop: 15, marginHorizontal: -15 },
  label: { textAlign: 'center' },
});
