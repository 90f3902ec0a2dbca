/*
 * Draws the rows that the look names, in its order, above a footer with a skip and an update
 * button. The caller's `save` does the writing and reports an outcome; only `saved` leads to the
 * toast and to the answer that goes back to the opener. With any other outcome the form stays open
 * with what was entered.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { strings, type TextKey } from '@/core/texts';
import { Toast } from '@/core/dialogs';
import { trackerOf } from '@/core/tracking';
import { ButtonFooter, KWBContainer } from '@/ui';
import { FormBody, type Outcome } from '@/ui/form';
import { answerFrom } from '@/ui/screen';
import type { ScreenProps } from '@/ui/screen';
import { metrics } from '@/ui/theme';
import type { RowProps } from './rowProps';
import { rows } from './rows';

interface TripFormProps extends RowProps, Pick<ScreenProps, 'navigation'> {
  heading?: ReactNode;
  /** Writes the trip. */
  save: () => Promise<Outcome>;
  /** Said once it is written. */
  saved: TextKey;
}

/** The one form behind all screens that add or change a trip. */
export const TripForm = observer(function TripForm({ heading, save, saved, navigation, ...row }: TripFormProps) {
  const { form, look } = row;
  const track = trackerOf(look.screen);
  async function update() {
    const outcome = await save();
    // Tracked before the early return, so failed and refused attempts count as true here; only
    // invalid input counts as false.
    track('click_button_update', outcome !== 'invalid');
    if (outcome !== 'saved') return;
    Toast.show(strings(saved));
    answerFrom<'TripInfo'>(navigation, true);
  }
  function skip() {
    track('click_button_skip');
    navigation.goBack();
  }
  return (
    <KWBContainer keyboardVerticalOffset={metrics.keyboardVerticalOffset}>
      <FormBody form={form}>
        {heading}
        {look.rows.map((name) => {
          // Each row gets the same props and picks what it needs, so a new row takes an entry in
          // `rows` and its name in a look.
          const Row = rows[name];
          return <Row key={name} {...row} />;
        })}
      </FormBody>
      <ButtonFooter
        secondary={{ title: strings('button_skip'), onPress: skip }}
        primary={{
          title: strings('button_update'),
          isSave: true,
          loading: form.isSending,
          onPress: () => void update(),
        }}
      />
    </KWBContainer>
  );
});
