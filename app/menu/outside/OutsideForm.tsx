import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { DialogAlertHolder } from '@/core/dialogs';
import { RootNavigation } from '@/core/navigation';
import { alertText, strings } from '@/core/texts';
import type { trackerOf } from '@/core/tracking';
import { ButtonFooter, KWBContainer } from '@/ui';
import { FormBody, type Form, type Outcome } from '@/ui/form';
import { goBackFrom } from '@/ui/screen';
import type { ScreenProps } from '@/ui/screen';
import { metrics } from '@/ui/theme';

/** A higher field for a long text. Its box grows with it, or its first line would lie under the title. */
export const longText = { inputStyle: { minHeight: 120 }, containerStyle: { maxHeight: 130 } };

interface OutsideFormProps<Values> extends Pick<ScreenProps, 'navigation'> {
  form: Form<Values>;
  track: ReturnType<typeof trackerOf>;
  /** Names the dialog that follows once it was taken. */
  thanks: 'send_rating' | 'send_feedback' | 'send_notification';
  /** Posts what the form holds. */
  post: (values: Values) => Promise<Outcome>;
  onInvalid?: () => void;
  children: ReactNode;
}

/** A form that goes to people outside the company. Until they have taken it, it stays as it is. */
export const OutsideForm = observer(function OutsideForm(props: OutsideFormProps<object>) {
  const { navigation, form, track, thanks, post, onInvalid, children } = props;
  async function send() {
    const outcome = await form.save(post);
    track('click_button_send', outcome !== 'invalid');
    if (outcome === 'invalid') onInvalid?.();
    if (outcome !== 'saved') return;
    goBackFrom(navigation);
    DialogAlertHolder.alert(...alertText(thanks));
  }
  return (
    <KWBContainer keyboardVerticalOffset={metrics.keyboardVerticalOffset}>
      <FormBody form={form}>{children}</FormBody>
      <ButtonFooter
        secondary={{
          title: strings('button_skip'),
          onPress() {
            RootNavigation.goBack();
            track('click_button_skip');
          },
        }}
        primary={{ title: strings('button_send'), isSave: true, loading: form.isSending, onPress: () => void send() }}
      />
    </KWBContainer>
  );
}) as <Values extends object>(props: OutsideFormProps<Values>) => ReactNode;
