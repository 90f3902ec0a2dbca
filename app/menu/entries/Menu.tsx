import { observer } from 'mobx-react-lite';
import { Fragment, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { updates } from '@/platform/updates';
import { RootNavigation } from '@/core/navigation';
import { KWBNative } from '@/core/runtime';
import { keyStore } from '@/core/session';
import { fill, strings } from '@/core/texts';
import { trackerOf } from '@/core/tracking';
import { events, type EventName } from '@/data/events';
import { KWBContainer, KWBScrollView, KWBText, KWBView } from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { appStyles, useColors } from '@/ui/theme';
import { NotificationReminder } from '../reminder/NotificationReminder';
import { EntryRow } from './EntryRow';
import { readProgram } from './program';
import { permittedSections, type Entry } from './sections';
import { WhoIsHere } from './WhoIsHere';

const track = trackerOf('screen_menu');

/** The service list arrives beside the settings, so any of them may be the last. */
const news = ['SYNC_CONFIG', 'SYNC_SYSTEM_CONFIG', 'SYNC_SERVICE'] as const satisfies readonly EventName[];

const read = () => ({ program: readProgram(), hasGuide: keyStore.get('@app_guide_trigger') === 'true' });

/** What no store tells of. */
function useNews() {
  const [shown, setShown] = useState(read);
  useEffect(() => {
    const ends = news.map((name) => events.on(name, () => setShown(read())));
    return () => ends.forEach((end) => end());
  }, []);
  return shown;
}

const Title = ({ text, isFirst }: { text: string; isFirst: boolean }) => (
  <>
    {!isFirst && <KWBView define="separator" style={appStyles.separator} />}
    <KWBText as="subtext" accessibilityRole="header" style={styles.title}>
      {text}
    </KWBText>
  </>
);

const Sections = observer(function Sections() {
  const { program, hasGuide } = useNews();
  const { link, danger } = useColors();
  const lookOf = ({ text, icon }: Entry) => {
    const isLeaving = text === 'action_logout';
    return {
      type: 'ionicon',
      name: icon,
      size: 25,
      color: isLeaving ? danger : link,
      textColor: isLeaving ? danger : undefined,
      chevron: !isLeaving,
      isBadge: text === 'action_guide_application' && hasGuide,
    };
  };
  return (
    <>
      {program.map(({ title, items }, place) => (
        <Fragment key={place}>
          <Title text={title} isFirst={place === 0} />
          {items.map(({ refId, defaultParam, ...look }, index) => (
            <EntryRow
              key={index}
              {...look}
              onPress={() => RootNavigation.openNamed(refId, { title: look.text, defaultParam })}
            />
          ))}
        </Fragment>
      ))}
      {permittedSections().map(({ title, entries }, place) => (
        <Fragment key={title}>
          <Title text={strings(title)} isFirst={place === 0 && program.length === 0} />
          {entries.map((entry) => (
            <EntryRow
              key={entry.text}
              {...lookOf(entry)}
              text={strings(entry.text)}
              onPress={() => {
                if (entry.action) track(`click_item_${entry.action}`);
                entry.open();
              }}
            />
          ))}
        </Fragment>
      ))}
    </>
  );
});

/** The way to everything that has no tab. */
export default function Menu({ navigation, route }: ScreenProps) {
  useScreen({ navigation, route });
  return (
    <KWBContainer>
      <WhoIsHere track={track} />
      <NotificationReminder />
      <KWBView define="separator" style={appStyles.separator} />
      <KWBScrollView autoFocus={false}>
        <Sections />
      </KWBScrollView>
      <View style={styles.version}>
        <KWBText as="blockquote" style={styles.centred}>
          {fill(strings('text_version'), KWBNative.appVersion, updates.label || KWBNative.buildVersion)}
        </KWBText>
      </View>
    </KWBContainer>
  );
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: 15, paddingTop: 15, paddingBottom: 5 },
  version: { padding: 8 },
  centred: { textAlign: 'center' },
});
