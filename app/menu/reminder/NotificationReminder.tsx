/*
 * Shows a box that asks for leave to send notices, as long as noticeLeave says it is wanted. The
 * answer is fetched on mounting and again whenever the app becomes active. Skipping or a granted
 * request hides the box at once.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { lifecycle } from '@/platform/lifecycle';
import { strings } from '@/core/texts';
import { trackerOf } from '@/core/tracking';
import { noticeLeave } from '@/data/notifications';
import { KWBAction, KWBIcon, KWBText, KWBView } from '@/ui';
import { appStyles, colors, useColors } from '@/ui/theme';

const track = trackerOf('notification_reminder');

/** Asks for notices while they are refused. The user may have allowed them in the system's settings meanwhile. */
export function NotificationReminder() {
  // Starts as false, so the box does not flash up before the first check has answered.
  const [isWanted, setWanted] = useState(false);
  const { primary, hint } = useColors();
  useEffect(() => {
    // A check may still be waiting when the component goes; this flag keeps its late answer from
    // setting state.
    let isOpen = true;
    const check = async () => {
      const isStillWanted = await noticeLeave.isWanted();
      if (isOpen) setWanted(isStillWanted);
    };
    void check();
    const end = lifecycle.subscribe((state) => state === 'active' && void check());
    return () => {
      isOpen = false;
      end();
    };
  }, []);
  // Must stay below the hooks, which React needs to run in the same order on every render.
  if (!isWanted) return null;

  const skip = () => {
    setWanted(false);
    noticeLeave.putOff();
    track('click_button_skip_reminder');
  };
  const allow = async () => {
    // If leave is not given, the box stays until a later check or a skip.
    if (await noticeLeave.ask()) setWanted(false);
  };
  return (
    <KWBView style={[appStyles.pack, { backgroundColor: hint }]}>
      <KWBText as="text">{strings('text_notification_reminder')}</KWBText>
      <KWBView style={styles.buttons}>
        <KWBAction title={strings('action_skip')} onPress={skip} />
        <KWBIcon
          name="arrow-forward-outline"
          size={25}
          color={colors.white}
          accessibilityLabel={strings('button_accept')}
          containerStyle={[appStyles.sphere, { backgroundColor: primary }]}
          onPress={() => void allow()}
        />
      </KWBView>
    </KWBView>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 10, marginTop: 10 },
});
