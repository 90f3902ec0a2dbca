/*
 * Gives the settings forms their common look: a scaffold with the fields above and a save button
 * below, and titled cards to put the fields in. The page takes its frame and its sending state
 * from the form, and leaves the saving itself to onSave.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { ButtonFooter, KWBContainer, KWBIcon, KWBText, KWBView } from '@/ui';
import { FormBody, type FormFrame } from '@/ui/form';

interface SettingsPageProps {
  /**
   * Only these two parts of a form are needed, so a form of any values fits. The component
   * observes isSending, which makes the button show that a save is running.
   */
  form: { frame: FormFrame; isSending: boolean };
  onSave: () => void;
  children: ReactNode;
}

/** The groups of a form of settings, and the button that saves them. */
export const SettingsPage = observer(function SettingsPage({ form, onSave, children }: SettingsPageProps) {
  return (
    <KWBContainer>
      <FormBody form={form}>{children}</FormBody>
      <ButtonFooter
        primary={{ title: strings('button_save'), isSave: true, loading: form.isSending, onPress: onSave }}
      />
    </KWBContainer>
  );
});

interface SettingGroupProps {
  title?: string;
  /** Who or what it is about. */
  note?: string;
  /**
   * A false value leaves out the card with its border, but an empty array would still draw one. A
   * caller with a list that may be empty therefore passes `length > 0 && ...`, as the routes of
   * the notification form do.
   */
  children: ReactNode;
}

/** Settings that belong together. */
export function SettingGroup({ title, note, children }: SettingGroupProps) {
  return (
    <View style={styles.group}>
      {title && (
        <KWBText as="subtext" accessibilityRole="header">
          {title}
        </KWBText>
      )}
      {note && (
        <View style={styles.note}>
          <KWBIcon name="information-circle-outline" size={18} />
          <KWBText as="subtext" style={styles.noteText}>
            {note}
          </KWBText>
        </View>
      )}
      {children && (
        <KWBView define="border" style={styles.card}>
          {children}
        </KWBView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  group: { gap: 8 },
  note: { flexDirection: 'row', gap: 5 },
  noteText: { flex: 1 },
  card: { borderWidth: 1, borderRadius: 8, overflow: 'hidden' },
});
