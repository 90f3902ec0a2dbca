/*
 * Lets the operator write a notice, add a picture and send it to the passenger app's users. The
 * form holds all the input, and Picture writes the chosen image into it as Base64 text.
 * OutsideForm runs post through the form's save. There postOf first tells whether a service can
 * carry the notice, then the picture is published for its address, and only then does the request
 * go out.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { photos, type PhotoSource } from '@/platform/photos';
import { DialogAlertHolder, DropdownAlertHolder, Toast } from '@/core/dialogs';
import { postOutside, publishPicture } from '@/core/http';
import { alertText, strings } from '@/core/texts';
import { trackerOf } from '@/core/tracking';
import { KWBActionSheet, KWBIcon, KWBImage, KWBText, KWBTouchableOpacity, type ActionSheetHandle } from '@/ui';
import { TextRow, useForm, type Form } from '@/ui/form';
import { useFrame } from '@/ui/overlay';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { colors, useColors } from '@/ui/theme';
import { longText, OutsideForm } from '../outside/OutsideForm';
import { postOf, type Notice } from './notice';

const track = trackerOf('screen_passenger_noti');

/**
 * While it is being edited, a notice holds the picture itself; the address that Notice expects
 * exists only after post has published it.
 */
interface Values extends Omit<Notice, 'picture'> {
  /** A JPEG picture as Base64 text. */
  image: string;
}

const empty: Values = { title: '', message: '', url: '', account: '', image: '' };

const sources = [
  { source: 'camera', title: 'action_select_camera', icon: 'camera-outline' },
  { source: 'gallery', title: 'action_select_galley', icon: 'image-outline' },
] as const;

/**
 * Gets leave first and opens the camera or gallery only when it is granted. A blocked permission
 * brings a warning, while another refusal ends without a message.
 */
async function take(source: PhotoSource, form: Form<Values>) {
  const leave = await photos.ask(source);
  if (leave === 'blocked') DropdownAlertHolder.alertWithType('warn', ...alertText('block_permission'));
  if (leave !== 'granted') return;
  const image = await photos.take(source);
  // If no image comes back, the form keeps what it had, so an earlier value is not wiped.
  if (image) form.change({ image });
}

/** The notice's picture, or the way to one. */
const Picture = observer(function Picture({ form }: { form: Form<Values> }) {
  const sheet = useRef<ActionSheetHandle>(null);
  const { width } = useFrame();
  const { primary, badge, grey1, divider } = useColors();
  const { image } = form.values;
  // A third of the frame's width after 60 is taken off: a width of 390 gives (390 - 60) / 3 = 110.
  const side = (width - 60) / 3;
  const choose = () =>
    sheet.current?.show(
      strings('text_select_action'),
      '',
      sources.map(({ source, title, icon }) => ({
        title: strings(title),
        type: 'ionicon',
        name: icon,
        color: grey1,
        size: 25,
        // The form goes along because take finishes later and puts its result there; being an
        // observer, Picture then renders again with the new image.
        onPress: () => void take(source, form),
      })),
    );
  // The action sheet is mounted only in this branch. To replace a picture, the user removes it
  // first, which brings the tile and its sheet back.
  if (!image) {
    return (
      <>
        <KWBTouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={strings('input_image')}
          style={[styles.tile, { width: side, height: side, backgroundColor: primary }]}
          onPress={choose}
        >
          <KWBIcon type="feather" name="plus" size={25} color={colors.white} />
        </KWBTouchableOpacity>
        <KWBActionSheet ref={sheet} />
      </>
    );
  }
  // The Base64 text feeds the preview directly through a data URI, so nothing has to be published
  // before sending.
  return (
    <View style={{ width: side }}>
      <KWBImage
        source={{ uri: `data:image/jpeg;base64,${image}` }}
        resizeMode="cover"
        accessibilityLabel={strings('input_image')}
        style={[styles.tile, styles.edge, { width: side, height: side, borderColor: divider }]}
      />
      <KWBIcon
        name="remove-circle"
        size={25}
        color={badge}
        accessibilityLabel={strings('button_delete')}
        containerStyle={styles.remove}
        onPress={() => form.change({ image: '' })}
      />
    </View>
  );
});

/** Tells the users of the company's own passenger app something. A notice cannot be taken back. */
export default function PassengerNoti({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'PassengerNoti'>({ navigation, route });
  // May be null when the company has no record; postOf and the optional chaining in post both
  // allow for that.
  const { data: app } = defaultParam;
  const form = useForm<Values>(() => ({
    values: empty,
    rules: {
      // Trimming serves the check only: a title of three blanks counts as empty. The link, the
      // account and the picture have no rule and may be left out.
      title: ({ title }) => (title.trim() ? undefined : strings('error_empty_title')),
      message: ({ message }) => (message.trim() ? undefined : strings('error_empty_message')),
    },
  }));

  const post = async ({ image, ...notice }: Values) => {
    // Asked before the picture is published, so nothing is uploaded for a notice that cannot be
    // sent. With only the firebase service and the account "lan", for example, postOf gives
    // undefined and the user sees the toast about permission.
    if (!postOf(notice, app)) {
      Toast.show(strings('toast_not_permission'));
      return 'refused';
    }
    const picture = await publishPicture(image, app?.imgbb && { ...app.imgbb, showLoading: true });
    // A missing address is a failure only if a picture was chosen. Without one, the notice simply
    // goes on with no picture.
    if (image && !picture) {
      DialogAlertHolder.alert(...alertText('request'));
      return 'failed';
    }
    // Built a second time because the address is known only now. The picture does not affect
    // whether postOf finds a service, but its type still allows undefined, hence the check below.
    const request = postOf({ ...notice, picture }, app);
    // Only 'saved' makes OutsideForm leave the screen and show its thanks; after 'failed' the
    // input stays for another try.
    return request && (await postOutside(request)) ? 'saved' : 'failed';
  };
  return (
    <OutsideForm navigation={navigation} form={form} track={track} thanks="send_notification" post={post}>
      <TextRow
        form={form}
        field="title"
        next="message"
        isRequired
        maxLength={64}
        title={strings('input_title')}
        placeholder={strings('placeholder_title')}
        onFocus={() => track('focus_input_title')}
      />
      <TextRow
        form={form}
        field="message"
        isLong
        isRequired
        maxLength={256}
        {...longText}
        title={strings('input_message')}
        placeholder={strings('placeholder_message')}
        onFocus={() => track('focus_input_message')}
      />
      <View>
        <TextRow
          form={form}
          field="url"
          maxLength={256}
          keyboardType="url"
          autoCapitalize="none"
          title={strings('input_url')}
          placeholder={strings('placeholder_url')}
          onFocus={() => track('focus_input_url')}
        />
        <KWBText as="blockquote">{strings('text_note_install_link')}</KWBText>
      </View>
      <KWBText as="heading">{strings('input_image')}</KWBText>
      <Picture form={form} />
      <View>
        <TextRow
          form={form}
          field="account"
          maxLength={64}
          autoCapitalize="none"
          title={strings('input_account')}
          placeholder={strings('placeholder_account')}
          onFocus={() => track('focus_input_account')}
        />
        <KWBText as="blockquote">{strings('text_note_account')}</KWBText>
      </View>
    </OutsideForm>
  );
}

/**
 * The remove icon is positioned against the View around the picture and reaches 10 beyond its top
 * right corner. That View therefore has to be as wide as the picture.
 */
const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
  // A bright picture has no edge of its own.
  edge: { borderWidth: StyleSheet.hairlineWidth },
  remove: { position: 'absolute', top: -10, right: -10 },
});
