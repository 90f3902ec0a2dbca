import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DialogAlertHolder } from '@/core/dialogs';
import { postOutside, publishPicture } from '@/core/http';
import { RootNavigation } from '@/core/navigation';
import { AppSession } from '@/core/session';
import { alertText, strings } from '@/core/texts';
import { trackerOf } from '@/core/tracking';
import { ButtonFooter, KWBContainer, KWBIcon, KWBImage, KWBText, KWBTouchableOpacity } from '@/ui';
import { FormBody, TextRow, useForm, type Form } from '@/ui/form';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { appStyles, metrics, useColors } from '@/ui/theme';
import { categories, supportMessage, type Category } from './message';

const track = trackerOf('screen_support');

interface Values {
  category: Category | undefined;
  message: string;
}

const Categories = observer(function Categories({ form }: { form: Form<Values> }) {
  const { link, grey1 } = useColors();
  return (
    <View style={styles.categories}>
      {categories.map((category) => {
        const isChosen = form.values.category === category;
        const color = isChosen ? link : grey1;
        return (
          <KWBTouchableOpacity
            key={category.id}
            role="radio"
            aria-checked={isChosen}
            style={styles.category}
            onPress={() => {
              form.change({ category });
              track('click_item_category', category.id);
            }}
          >
            <View style={[appStyles.action, styles.round, { borderColor: color }]}>
              <KWBIcon name={category.icon} size={25} color={color} />
            </View>
            <KWBText numberOfLines={1} style={[appStyles.blockquote, { color }]}>
              {strings(category.text)}
            </KWBText>
          </KWBTouchableOpacity>
        );
      })}
    </View>
  );
});

/** Asks the maker for help, or tells it something. Who opens the screen may hand over a picture of another one. */
export default observer(function Support({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'Support'>({ navigation, route });
  const { uri = '', imgbb, slack } = defaultParam;
  const form = useForm<Values>(() => ({
    values: { category: undefined, message: '' },
    rules: { message: ({ message }) => (message.trim() ? undefined : strings('error_empty_message')) },
  }));

  async function send() {
    const outcome = await form.save(async (values) => {
      if (!slack) return 'refused';
      const picture = await publishPicture(uri, imgbb && { ...imgbb, showLoading: true });
      const json = supportMessage({ ...values, picture, username: AppSession.userUsername });
      return (await postOutside({ ...slack, json })) ? 'saved' : 'failed';
    });
    track('click_button_send', outcome !== 'invalid');
    if (outcome !== 'saved') return;
    if (navigation.isFocused()) RootNavigation.goBack();
    DialogAlertHolder.alert(...alertText('send_feedback'));
  }
  return (
    <KWBContainer keyboardVerticalOffset={metrics.keyboardVerticalOffset}>
      <FormBody form={form}>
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
      </FormBody>
      <ButtonFooter
        secondary={{
          title: strings('button_skip'),
          onPress() {
            RootNavigation.goBack();
            track('click_button_skip');
          },
        }}
        primary={{ title: strings('button_send'), loading: form.isSending, onPress: () => void send() }}
      />
    </KWBContainer>
  );
});

const styles = StyleSheet.create({
  categories: { flexDirection: 'row', justifyContent: 'center', gap: 10 },
  category: { flex: 1, alignItems: 'center', gap: 5 },
  round: { width: 50, height: 50, borderRadius: 25, borderWidth: 1 },
  picture: { width: '100%', height: 300 },
});
