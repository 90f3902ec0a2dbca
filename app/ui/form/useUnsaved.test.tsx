/*
 * Leaves a screen with a form by the hardware key or by going back in the navigation, and checks
 * whether the user is asked first. The key and the alert are replaced by mocks: the tests run the
 * registered key handlers themselves and press the buttons handed to the alert. A screen counts as
 * open as long as its switch is found. The cases cover a changed form, one that is being saved and
 * an untouched one.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { BackHandler, type HardwareBackPressEvent } from 'react-native';
import { DialogAlertHolder, type AlertButton } from '@/core/dialogs';
import { RootNavigation } from '@/core/navigation';
import { strings } from '@/core/texts';
import { KWBButton } from '../basics';
import { useScreen, type ScreenProps } from '../screen';
import { openScreen } from '../screen/openScreen';
import { FormBody, SwitchRow, useForm, useUnsaved } from '.';

const ask = jest.fn();
let keyHandlers: (() => boolean | null | undefined)[] = [];
beforeEach(() => {
  keyHandlers = [];
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, handler) => {
    const press = () => handler({} as HardwareBackPressEvent);
    // The newest handler stands first, since the key asks them in that order until one returns
    // true.
    keyHandlers = [press, ...keyHandlers];
    return { remove: () => (keyHandlers = keyHandlers.filter((other) => other !== press)) };
  });
  // Calls are counted per test, so those of the test before have to go.
  ask.mockReset();
  DialogAlertHolder.setDialogAlert({ alert: ask, hide: jest.fn() });
});

const settings = (isKeyOnly: boolean) =>
  function Settings({ navigation, route }: ScreenProps) {
    useScreen({ navigation, route });
    const form = useForm(() => ({ values: { isOn: false } }));
    useUnsaved(navigation, form, { isKeyOnly });
    return (
      <FormBody form={form}>
        <SwitchRow form={form} field="isOn" label="Sounds" />
      </FormBody>
    );
  };

const ways = {
  // Where no handler takes the key, it goes back like the header does.
  key: () => keyHandlers.some((press) => press()) || RootNavigation.goBack(),
  header: () => RootNavigation.goBack(),
};
const go = (way: keyof typeof ways) => act(async () => void ways[way]());
const isOpen = () => screen.queryByLabelText('Sounds') !== null;
const press = (text: string) => {
  // The buttons are the third argument of the latest alert.
  const [, , buttons] = ask.mock.lastCall as [string, string, AlertButton[]];
  return act(async () => void buttons.find((button) => button.text === text)?.onPress?.());
};

test.each([
  { isKeyOnly: true, way: 'key', asks: true },
  { isKeyOnly: true, way: 'header', asks: false },
  { isKeyOnly: false, way: 'key', asks: true },
  { isKeyOnly: false, way: 'header', asks: true },
] as const)('a changed form is left by the $way; it asks: $asks (by the key only: $isKeyOnly)', async (row) => {
  await openScreen(settings(row.isKeyOnly));
  fireEvent(screen.getByLabelText('Sounds'), 'valueChange', true);
  await go(row.way);
  // While the question stands, the screen stays open as well.
  expect([ask.mock.calls.length, isOpen()]).toEqual(row.asks ? [1, true] : [0, false]);
  if (!row.asks) return;
  await press(strings('button_skip'));
  expect(isOpen()).toBe(true);
  // No second question is needed here: `press` finds this button in the same recorded alert.
  await press(strings('action_exit'));
  expect(isOpen()).toBe(false);
});

test.each([
  ['saved', false],
  ['failed', true],
] as const)(
  'who presses "save" and leaves in one breath is not asked; %s, the form stays: %s',
  async (outcome, stays) => {
    // Declared inside the test so that its save can end with the `outcome` of the row.
    function Saving({ navigation, route }: ScreenProps) {
      useScreen({ navigation, route });
      const form = useForm(() => ({ values: { isOn: false } }));
      useUnsaved(navigation, form);
      return (
        <>
          <FormBody form={form}>
            <SwitchRow form={form} field="isOn" label="Sounds" />
          </FormBody>
          <KWBButton isSave title="Save" onPress={() => void form.save(async () => outcome)} />
        </>
      );
    }
    await openScreen(Saving);
    fireEvent(screen.getByLabelText('Sounds'), 'valueChange', true);
    fireEvent.press(screen.getByRole('button', { name: 'Save' }));
    // The save has only been pressed, and its end is not awaited before leaving. After "saved" the
    // form has no changes left and the screen closes; after "failed" the switch still counts as
    // changed and the screen stays, in both cases without a question.
    await go('header');
    expect([ask.mock.calls.length, isOpen()]).toEqual([0, stays]);
  },
);

test.each(['key', 'header'] as const)('an unchanged one is left by the %s at once', async (way) => {
  // Each way is paired with a setting under which a changed form would ask, so it is the missing
  // change that lets the user out.
  await openScreen(settings(way === 'key'));
  await go(way);
  expect([ask.mock.calls.length, isOpen()]).toEqual([0, false]);
});
