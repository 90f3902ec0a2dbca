import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { Toast } from '@/core/dialogs';
import { postOutside } from '@/core/http';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { trackerOf } from '@/core/tracking';
import { KWBRating, KWBText } from '@/ui';
import { TextRow, useForm, type Form } from '@/ui/form';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { fonts } from '@/ui/theme';
import { longText, OutsideForm } from '../outside/OutsideForm';
import { survey } from './survey';

const track = trackerOf('screen_rating');

interface Opinion {
  /** 1 to 5; 0 until the user has chosen. */
  rating: number;
  description: string;
}

const rates = ['text_rate_1', 'text_rate_2', 'text_rate_3', 'text_rate_4', 'text_rate_5'] as const;

const Stars = observer(function Stars({ form }: { form: Form<Opinion> }) {
  const { rating } = form.values;
  const rate = rates[rating - 1];
  return (
    <>
      <KWBText as="text" style={styles.rate}>
        {rate ? strings(rate) : ' '}
      </KWBText>
      <KWBRating
        showRating={false}
        size={30}
        value={rating}
        starContainerStyle={styles.stars}
        onFinishRating={(stars) => form.change({ rating: stars })}
      />
    </>
  );
});

/** The answers to the questions of a web form, by their numbers. */
const entriesOf = ({ rating, description }: Opinion) => ({
  'entry.1000000017': String(AppSession.companyInfo.id ?? ''),
  'entry.1000000018': AppSession.companyInfo.name ?? '',
  'entry.1000000019': AppSession.userUsername,
  'entry.1000000020': 'ORN',
  'entry.1000000021': String(rating),
  'entry.1000000022': description,
});

/** What the user thinks of the app, and what it should do better. */
export default function Rating({ navigation, route }: ScreenProps) {
  useScreen<'Rating'>({ navigation, route });
  const form = useForm<Opinion>(() => ({
    values: { rating: 0, description: '' },
    rules: {
      rating: ({ rating }) => (rating < 1 ? strings('error_empty_rating') : undefined),
      description: ({ description }) => (description.trim() ? undefined : strings('error_empty_description')),
    },
  }));

  const post = async (opinion: Opinion) => {
    const address = survey();
    if (!address) return 'refused';
    return (await postOutside({ ...address, form: entriesOf(opinion) })) ? 'saved' : 'failed';
  };
  return (
    <OutsideForm
      navigation={navigation}
      form={form}
      track={track}
      thanks="send_rating"
      post={post}
      onInvalid={() => form.errors.rating && Toast.show(form.errors.rating)}
    >
      <KWBText as="text">{strings('text_product_improve_title')}</KWBText>
      <Stars form={form} />
      <KWBText as="text">{strings('text_product_improve_description')}</KWBText>
      <TextRow
        form={form}
        field="description"
        isLong
        maxLength={256}
        {...longText}
        placeholder={strings('placeholder_enter_description')}
        onFocus={() => track('focus_input_description')}
      />
      <KWBText as="blockquote">{strings('text_product_improve_content')}</KWBText>
    </OutsideForm>
  );
}

const styles = StyleSheet.create({
  rate: { textAlign: 'center', fontFamily: fonts.bold },
  stars: { width: '80%', justifyContent: 'space-between' },
});
