/*
 * Lists the tools for the company's passenger app as boxed rows and hands the app's record to
 * whichever row is pressed. The record is read once, on the first render, and may be undefined, so
 * a tool has to cope with its absence. Two of the tools lead to other screens, while the other two
 * only show a toast.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Toast } from '@/core/dialogs';
import { RootNavigation } from '@/core/navigation';
import { strings, type TextKey } from '@/core/texts';
import { KWBControl } from '@/data/control';
import { KWBContainer, KWBScrollView, KWBView } from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { useColors } from '@/ui/theme';
import { EntryRow } from '../entries/EntryRow';
import type { PassengerApp } from './notice';

interface Tool {
  icon: string;
  text: TextKey;
  open: (app: PassengerApp | undefined) => void;
}

const tellPlanned = () => Toast.show(strings('toast_develop'));

const tools: readonly Tool[] = [
  { icon: 'link-outline', text: 'text_create_install_link', open: tellPlanned },
  {
    icon: 'notifications-outline',
    text: 'text_send_notification',
    // A missing record travels as null, which postOf on the next screen takes as no way to send.
    open: (app) => RootNavigation.navigate('PassengerNoti', { data: app ?? null }),
  },
  { icon: 'reader-outline', text: 'text_change_content', open: tellPlanned },
  {
    icon: 'bar-chart-outline',
    text: 'text_view_dashboard',
    open(app) {
      // Without a record or a dashboard address the press has no effect, as the Web screen needs
      // an address to show.
      if (app?.dashboard) {
        RootNavigation.navigate('Web', { title: strings('screen_passenger_dash'), uri: app.dashboard });
      }
    },
  },
];

/** Tools for the passenger app that the company has under its own name. */
export default function Passenger({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'Passenger'>({ navigation, route });
  const { grey0 } = useColors();
  // The initialiser runs for the first render only, so later renders keep the same record.
  const [app] = useState(() => KWBControl.getDataABTesting(defaultParam) as PassengerApp | undefined);
  return (
    <KWBContainer>
      <KWBScrollView autoFocus={false} contentContainerStyle={styles.page}>
        {tools.map(({ icon, text, open }) => (
          <KWBView key={text} define="box" style={styles.tool}>
            <EntryRow
              type="ionicon"
              name={icon}
              color={grey0}
              size={25}
              text={strings(text)}
              chevron
              onPress={() => open(app)}
            />
          </KWBView>
        ))}
      </KWBScrollView>
    </KWBContainer>
  );
}

const styles = StyleSheet.create({
  page: { padding: 15, gap: 15 },
  tool: { borderWidth: 1, borderRadius: 8 },
});
