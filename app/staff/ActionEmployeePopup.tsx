import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings, type TextKey } from '@/core/texts';
import type { EmployeeRecord } from '@/domain/records';
import { KWBButton, KWBCheckBox, KWBText } from '@/ui';
import { PopupFrame, usePopup } from '@/ui/popups';
import { appStyles, colors, fonts, useColors } from '@/ui/theme';

/** What takes somebody's access, or gives it back. */
export type GraveAction = 'delete' | 'lock' | 'unlock' | 'leave';

interface Question {
  title: TextKey;
  /** The sentence in regular and, by turns, bold parts. */
  parts: (person: EmployeeRecord) => readonly string[];
  hasNote: boolean;
  /** The account may be signed out on all devices as well. */
  hasCheck: boolean;
  confirm: TextKey;
  color: string;
}

/** It stays on the line of the name before it. */
const ASKED = '\u00a0?';

const sure = () => strings('text_delete_employee1');

const questions: Readonly<Record<GraveAction, Question>> = {
  delete: {
    title: 'text_delete_employee',
    parts: ({ fullName }) => [sure(), ` ${strings('text_delete_employee2')} ${fullName}${ASKED}`],
    hasNote: true,
    hasCheck: true,
    confirm: 'action_delete_employee',
    color: colors.cherry,
  },
  lock: {
    title: 'text_block_account',
    parts: ({ account }) => [sure(), ` ${strings('text_lock_employee')} ${account.username}${ASKED}`],
    hasNote: false,
    hasCheck: true,
    confirm: 'action_lock_employee',
    color: colors.cherry,
  },
  unlock: {
    title: 'text_unblock_account',
    parts: ({ account }) => [sure(), ` ${strings('text_unlock_employee')} ${account.username}${ASKED}`],
    hasNote: false,
    hasCheck: false,
    confirm: 'action_unlock_employee',
    color: colors.cherry,
  },
  leave: {
    title: 'text_status_working',
    parts: ({ fullName }) => ['Bạn có chắc chắn đánh dấu nhân viên ', ` ${fullName}`, ' là', ' Đã nghỉ việc?'],
    hasNote: true,
    hasCheck: true,
    confirm: 'button_confirm',
    color: colors.primaryColor,
  },
};

export interface ActionEmployeePopupHandle {
  show(action: GraveAction, person: EmployeeRecord): void;
}

interface ActionEmployeePopupProps {
  ref: Ref<ActionEmployeePopupHandle>;
  /** `endsLogins`: the account is to be signed out on all devices. */
  onConfirm: (action: GraveAction, person: EmployeeRecord, endsLogins: boolean) => void;
}

/** Asks before somebody loses their access or gets it back. The check stays as it was for the next question. */
export function ActionEmployeePopup({ ref, onConfirm }: ActionEmployeePopupProps) {
  const popup = usePopup();
  const [asked, setAsked] = useState<{ action: GraveAction; person: EmployeeRecord }>();
  const [endsLogins, setEndsLogins] = useState(false);
  const { background } = useColors();
  useImperativeHandle(ref, () => ({
    show(action, person) {
      setAsked({ action, person });
      popup.show();
    },
  }));
  if (!asked) return null;
  const { action, person } = asked;
  const { title, parts, hasNote, hasCheck, confirm, color } = questions[action];
  return (
    <PopupFrame popup={popup} title={strings(title)} style={[styles.box, { backgroundColor: background }]}>
      <KWBText as="title" style={styles.title}>
        {strings(title)}
      </KWBText>
      <KWBText as="text" style={styles.sentence}>
        {parts(person).map((part, index) => (
          <KWBText key={index} define="text" style={{ fontFamily: index % 2 === 1 ? fonts.bold : fonts.regular }}>
            {part}
          </KWBText>
        ))}
      </KWBText>
      {hasNote && (
        <KWBText as="subtext" style={styles.sentence}>
          {strings('text_delete_employee3')}
        </KWBText>
      )}
      {hasCheck && (
        <KWBCheckBox
          checked={endsLogins}
          title={strings('text_expire_login_session')}
          onPress={() => setEndsLogins(!endsLogins)}
        />
      )}
      <View style={styles.buttons}>
        <KWBButton
          title={strings(confirm)}
          containerStyle={styles.button}
          buttonStyle={{ backgroundColor: color }}
          onPress={() => popup.hide(() => onConfirm(action, person, hasCheck && endsLogins))}
        />
        <KWBButton
          type="clear"
          title={strings('action_skip')}
          containerStyle={styles.button}
          buttonStyle={{ backgroundColor: colors.barColor }}
          titleStyle={{ color: colors.primaryTextColor }}
          onPress={() => popup.hide()}
        />
      </View>
    </PopupFrame>
  );
}

const styles = StyleSheet.create({
  box: { ...appStyles.popup, width: '82%', gap: 15 },
  title: { textAlign: 'center' },
  sentence: { textAlign: 'center' },
  buttons: { ...appStyles.wrap, gap: 10 },
  button: { flexGrow: 1 },
});
