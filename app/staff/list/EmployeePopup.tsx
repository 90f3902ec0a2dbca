/*
 * Shows a sheet with a person's details and the actions that the user may take on them. The parent
 * opens it through the ref, which stores the person and then shows the sheet. A press first hides
 * the sheet and passes the action on as what follows, so that a new screen or question does not
 * meet a sheet that is still open.
 */
import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { isGranted } from '@/core/permissions';
import { shorten } from '@/core/text';
import { strings, type TextKey } from '@/core/texts';
import type { EmployeeRecord } from '@/domain/records';
import { allowedStaffActions, type StaffAction } from '@/domain/staff';
import { KWBText, KWBTouchableOpacity, KWBView } from '@/ui';
import { Separator, Sheet, useSheet } from '@/ui/sheets';
import { appStyles, colors, fonts, metrics, useColors } from '@/ui/theme';
import { typeLabel } from './looks';
import { WorkingMark } from './WorkingMark';

export interface EmployeePopupHandle {
  show(person: EmployeeRecord): void;
}

interface EmployeePopupProps {
  ref: Ref<EmployeePopupHandle>;
  /** Runs once the sheet has gone. */
  onAction: (action: StaffAction, person: EmployeeRecord) => void;
}

/**
 * The Record type demands a label for each action, so a new action does not compile until it has
 * one here.
 */
const labels: Readonly<Record<StaffAction, TextKey>> = {
  edit: 'text_edit',
  lock: 'text_block_account',
  unlock: 'text_unblock_account',
  password: 'text_reset_password',
  delete: 'text_delete_employee',
};

/** They cost somebody their access. */
const grave: ReadonlySet<StaffAction> = new Set(['password', 'delete']);

/**
 * In the first line the type keeps its full width and a long name gives way; in the second the
 * username is what shrinks beside the mark.
 */
const Who = ({ person }: { person: EmployeeRecord }) => (
  <KWBView define="enabled" style={styles.who}>
    <View style={styles.line}>
      <KWBText style={[styles.white, styles.name]}>{person.fullName}</KWBText>
      <KWBText numberOfLines={1} style={[styles.white, styles.whole]}>
        {typeLabel(person)}
      </KWBText>
    </View>
    <View style={styles.line}>
      <KWBText numberOfLines={1} style={[styles.white, styles.rest]}>
        {shorten(person.account.username, 22)}
      </KWBText>
      <WorkingMark isWorking={person.isWorking} />
    </View>
  </KWBView>
);

/** Who it is, and what the user may do with them. */
export function EmployeePopup({ ref, onAction }: EmployeePopupProps) {
  // What follows is another screen or a question.
  const sheet = useSheet({ delay: 300 });
  // Undefined until the first show, and the sheet is empty so long. It is not cleared on hiding,
  // so the content stays in place while the sheet goes away.
  const [person, setPerson] = useState<EmployeeRecord>();
  const { danger } = useColors();
  // Without a list of dependencies the handle is made anew after each drawing, so show works with
  // the current sheet.
  useImperativeHandle(ref, () => ({
    show(shown) {
      setPerson(shown);
      sheet.show();
    },
  }));
  // Which actions appear, and in what order, is decided by allowedStaffActions from the person and
  // the user's permissions. A separator stands before each but the first, so three actions have
  // two. The press keeps the person of this drawing, the one whose name stands above the actions.
  return (
    <Sheet sheet={sheet} title={strings('text_action')}>
      {person && (
        <>
          <Who person={person} />
          {allowedStaffActions(person, isGranted).map((action, index) => (
            <View key={action}>
              {index > 0 && <Separator />}
              <KWBTouchableOpacity
                accessibilityRole="button"
                style={styles.action}
                onPress={() => sheet.hide(() => onAction(action, person))}
              >
                <KWBText
                  define={grave.has(action) ? 'none' : 'text'}
                  style={[appStyles.text, grave.has(action) && { color: danger }]}
                >
                  {strings(labels[action])}
                </KWBText>
              </KWBTouchableOpacity>
            </View>
          ))}
        </>
      )}
    </Sheet>
  );
}

/**
 * The name's style comes after white in the array, so its bold font replaces the regular one.
 */
const styles = StyleSheet.create({
  who: {
    gap: 10,
    padding: 15,
    marginHorizontal: 15,
    marginBottom: 5,
    borderRadius: 8,
  },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
  white: { color: colors.white, fontSize: metrics.mediumText, fontFamily: fonts.regular },
  name: { flexShrink: 1, fontFamily: fonts.bold },
  rest: { flexShrink: 1 },
  whole: { flexShrink: 0 },
  action: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 15 },
});
