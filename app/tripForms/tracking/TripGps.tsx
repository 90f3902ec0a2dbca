import { Fragment, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { KWBHandler } from '@/core/system';
import { strings } from '@/core/texts';
import {
  ButtonFooter,
  KWBActionSheet,
  KWBContainer,
  KWBIcon,
  KWBScaleImage,
  KWBScrollView,
  KWBText,
  type ActionSheetHandle,
} from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { colors, useColors } from '@/ui/theme';
import { contactText, gpsContacts } from './contacts';

const PICTURE = 240;

/** What the operator would have of the service that follows buses, and whom to call for it. */
export default function TripGps({ navigation, route }: ScreenProps) {
  useScreen({ navigation, route });
  const { link } = useColors();
  const sheet = useRef<ActionSheetHandle>(null);

  const choose = () =>
    sheet.current?.show(
      strings('text_select_contact'),
      '',
      gpsContacts().map((contact) => ({
        title: contactText(contact),
        onPress: () => void KWBHandler.dial(contact.phone),
      })),
    );

  return (
    <KWBContainer>
      <KWBScrollView autoFocus={false} contentContainerStyle={styles.page}>
        <KWBText as="label" style={styles.title}>
          {strings('text_title_trip_gps').toUpperCase()}
        </KWBText>
        <KWBScaleImage source="ic_ads_gps" width={PICTURE} containerStyle={styles.picture} />
        {strings('text_subtitle_trip_gps')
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
          {strings('text_note_trip_gps')}
          {gpsContacts().map(({ name, phone }, index) => (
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
          title: strings('button_register_now'),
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
