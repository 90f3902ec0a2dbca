/*
 * Sends a message to the support chat, with an optional category and a picture handed over by the
 * opening screen. Categories and the text field write into one form, whose values OutsideForm
 * passes to post. There the picture is published first, because the chat message carries only its
 * address.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { postOutside, publishPicture } from '@/core/http';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { trackerOf } from '@/core/tracking';
import { KWBIcon, KWBImage, KWBText, KWBTouchableOpacity } from '@/ui';
import { TextRow, useForm, type Form } from '@/ui/form';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { appStyles, useColors } from '@/ui/theme';
import { OutsideForm } from '../outside/OutsideForm';
import { categories, supportMessage, type Category } from './message';

const track = trackerOf('screen_support');

/**
 * The category stays undefined until one is tapped. No rule asks for it, and supportMessage then
 * writes a general heading instead.
 */
interface Values {
  category: Category | undefined;
  message: string;
}

const Categories = observer(function Categories({ form }: { form: Form<Values> }) {
  const { link, grey1 } = useColors();
  return (
    <View style={styles.categories}>
      {categories.map((category) => {
        // Compares the objects themselves, not their ids. This works as long as the form holds an
        // entry of categories; a copy with the same id would not show as chosen.
        const isChosen = form.values.category === category;
        const color = isChosen ? link : grey1;
        return (
          <KWBTouchableOpacity
            key={category.id}
            role="radio"
            aria-checked={isChosen}
            style={styles.category}
            onPress={() => {
              // Tapping another category replaces the first, so at most one is chosen. Tapping the
              // chosen one again does not clear it.
              form.change({ category });
              track('click_item_category', category.id);
            }}
          >
            <View style={[appStyles.action, styles.round, { borderColor: color }]}>
              <KWBIcon name={category.icon} size={25} color={color} />
            </View>
            <KWBText style={[appStyles.blockquote, styles.name, { color }]}>{strings(category.text)}</KWBText>
          </KWBTouchableOpacity>
        );
      })}
    </View>
  );
});

/** Asks the maker for help, or tells it something. Who opens the screen may hand over a picture of another one. */
export default function Support({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'Support'>({ navigation, route });
  // Despite its name, uri holds the picture's Base64 text, as the data URI in the preview shows.
  // The other two say where the picture and the message go.
  const { uri = '', imgbb, slack } = defaultParam;
  const form = useForm<Values>(() => ({
    values: { category: undefined, message: '' },
    rules: { message: ({ message }) => (message.trim() ? undefined : strings('error_empty_message')) },
  }));

  const post = async (values: Values) => {
    // Comes before publishing, so no picture is uploaded when there is no chat to mention it in.
    if (!slack) return 'refused';
    // Unlike in PassengerNoti, a picture without an address does not stop the sending:
    // supportMessage leaves the image out and the text still goes.
    const picture = await publishPicture(uri, imgbb && { ...imgbb, showLoading: true });
    const json = supportMessage({ ...values, picture, username: AppSession.userUsername });
    // The record supplies where and how to post; json comes after the spread, so the message built
    // here wins over a field of that name.
    return (await postOutside({ ...slack, json })) ? 'saved' : 'failed';
  };
  return (
    <OutsideForm navigation={navigation} form={form} track={track} thanks="send_feedback" post={post}>
      <Categories form={form} />
      <TextRow
        form={form}
        field="message"
        isLong
        maxLength={256}
        title={strings('input_message')}
        placeholder={strings('placeholder_message')}
        onFocus={() => track('focus_input_message')}
      />
      <KWBText as="heading">{strings('input_screenshot')}</KWBText>
      {uri !== '' && <KWBImage source={{ uri: `data:image/jpeg;base64,${uri}` }} style={styles.picture} />}
    </OutsideForm>
  );
}

/**
 * The radius of 25 is half the side of 50, which makes the border around an icon a circle.
 */
const styles = StyleSheet.create({
  categories: { flexDirection: 'row', justifyContent: 'center', gap: 10 },
  category: { flex: 1, alignItems: 'center', gap: 5 },
  name: { textAlign: 'center' },
  round: { width: 50, height: 50, borderRadius: 25, borderWidth: 1 },
  picture: { width: '100%', height: 300 },
});
