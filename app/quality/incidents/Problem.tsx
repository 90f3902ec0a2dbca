/*
 * Sets up the screen: two buttons in the navigation header, the contact behind one of them, and
 * the content for the day and the metric that the route brings. The contact is read after mounting
 * and put in a ref, where the header's handler looks it up at the moment of the press. The list of
 * incidents does not wait for it.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { DialogAlertHolder } from '@/core/dialogs';
import { RootNavigation } from '@/core/navigation';
import { KWBHandler } from '@/core/system';
import { readContact, type Contact } from '@/data/quality';
import { KWBContainer, KWBIcon, KWBText, KWBTouchableOpacity } from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { colors, metrics } from '@/ui/theme';
import { ProblemContent } from './ProblemContent';

interface HeaderButtonProps {
  icon: string;
  title: string;
  onPress: () => void;
}

/**
 * `title` is both shown and read out. It ignores the system's font size, which keeps icon and
 * label within the fixed height of the button.
 */
const HeaderButton = ({ icon, title, onPress }: HeaderButtonProps) => (
  <KWBTouchableOpacity accessibilityRole="button" accessibilityLabel={title} style={styles.button} onPress={onPress}>
    <KWBIcon name={icon} size={20} color={colors.white} />
    <KWBText allowFontScaling={false} style={styles.label}>
      {title}
    </KWBText>
  </KWBTouchableOpacity>
);

/** Offers to call the one who looks after the company's sales. */
const offerCall = ({ name, phone }: Contact) =>
  DialogAlertHolder.alert('Hỗ trợ', `${phone} (${name})`, [
    { text: 'Đóng' },
    { text: 'Gọi', onPress: () => void KWBHandler.dial(phone) },
  ]);

/** The incidents of half a month. */
export default function Problem({ navigation, route }: ScreenProps) {
  // A ref suffices because nothing drawn depends on the contact. As long as it is empty, a press
  // on the support button does nothing.
  const contact = useRef<Contact>(undefined);
  const { defaultParam } = useScreen<'Problem'>({
    navigation,
    route,
    setOptions: () =>
      navigation.setOptions({
        headerRight: () => (
          <View style={styles.buttons}>
            <HeaderButton
              icon="call-outline"
              title="Hỗ trợ"
              onPress={() => contact.current && offerCall(contact.current)}
            />
            <HeaderButton icon="search" title="Tìm" onPress={() => RootNavigation.navigate('ProblemSearch')} />
          </View>
        ),
      }),
  });
  // Both go into the key of the content, so a change of either mounts it anew. The filter in it
  // then starts afresh with the type that `metric` names.
  const { date, metric } = defaultParam;
  // Runs once per mount. A failed reply is passed over silently and leaves the ref empty until the
  // screen is opened again.
  useEffect(() => {
    void readContact().then((reply) => {
      if (reply.ok) contact.current = reply.data.contact;
    });
  }, []);
  return (
    <KWBContainer>
      {/* A list that lay open below comes back for other incidents. */}
      <ProblemContent key={`${date} ${metric}`} date={date} metric={metric} />
    </KWBContainer>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row' },
  button: { minWidth: 44, height: 44, paddingHorizontal: 6, alignItems: 'center', justifyContent: 'center' },
  label: { color: colors.white, fontSize: metrics.tinyText },
});
