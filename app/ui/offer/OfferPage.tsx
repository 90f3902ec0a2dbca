import { Fragment, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { KWBHandler } from '@/core/system';
import { joinEnd } from '@/core/text';
import { strings, type TextKey } from '@/core/texts';
import { ButtonFooter, KWBContainer, KWBIcon, KWBScaleImage, KWBScrollView, KWBText } from '../basics';
import { KWBActionSheet, type ActionSheetHandle } from '../sheets';
import { colors, useColors } from '../theme';
import { contactsOf, contactText } from './contacts';

interface OfferPageProps {
  title: TextKey;
  /** A picture of the app. */
  picture: string;
  /** What speaks for it, a line each. */
  points: TextKey;
  note: TextKey;
  /** The name under which the remote values list whom to call. */
  contacts: string;
  button: TextKey;
}

const PICTURE = 240;

/** What a company would have of a service of the maker, and whom to call for it. */
export function OfferPage({ title, picture, points, note, contacts, button }: OfferPageProps) {
  const { link } = useColors();
  const sheet = useRef<ActionSheetHandle>(null);

  const choose = () =>
    sheet.current?.show(
      strings('text_select_contact'),
      '',
      contactsOf(contacts).map((contact) => ({
        title: contactText(contact),
        onPress: () => void KWBHandler.dial(contact.phone),
      })),
    );

  return (
    <KWBContainer>
      <KWBScrollView autoFocus={false} contentContainerStyle={styles.page}>
        <KWBText as="label" style={styles.title}>
          {joinEnd(strings(title).toUpperCase())}
        </KWBText>
        <KWBScaleImage source={picture} width={PICTURE} containerStyle={styles.picture} />
        {strings(points)
          .split('\n')
          .map((line) => (
            <View key={line} style={styles.line}>
              <KWBIcon name="thumbs-up" size={20} color={link} />
              <KWBText as="text" style={styles.text}>
                {line}
              </KWBText>
            </View>
          ))}
        <KWBText as="text">
          {strings(note)}
          {contactsOf(contacts).map(({ name, phone }, index) => (
            <Fragment key={phone}>
              {`${index === 0 ? ' ' : ' - '}${name}: `}
              <KWBText as="highlight" accessibilityRole="link" onPress={() => void KWBHandler.dial(phone)}>
                {phone}
              </KWBText>
            </Fragment>
          ))}
        </KWBText>
      </KWBScrollView>
      <ButtonFooter
        primary={{
          title: strings(button),
          icon: <KWBIcon name="call" size={20} color={colors.white} />,
          onPress: choose,
        }}
      />
      <KWBActionSheet ref={sheet} />
    </KWBContainer>
  );
}

const styles = StyleSheet.create({
  page: { padding: 15, gap: 15 },
  title: { textAlign: 'center' },
  picture: { alignSelf: 'center' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  text: { flex: 1 },
});
