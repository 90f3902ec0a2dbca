import { act, fireEvent, screen } from '@testing-library/react-native';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { SwitchRow } from '@/ui/form';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { openScreen } from '@/ui/screen/openScreen';
import { SettingsPage } from './SettingsPage';
import { useSettings } from './useSettings';

const write = jest.fn(async () => true);

function Sounds({ navigation, route }: ScreenProps) {
  useScreen({ navigation, route });
  const { form, save } = useSettings(navigation, () => ({ values: { isOn: false }, loads: [], write, toast: '' }));
  return (
    <SettingsPage form={form} onSave={() => void save()}>
      <SwitchRow form={form} field="isOn" label="Sounds" />
    </SettingsPage>
  );
}

test.each([
  ['the same company', '101', 1, true],
  ['another company', '202', 0, false],
])('what was changed is saved for %s: %s', async (_, companyId, writes, isOpen) => {
  write.mockClear();
  AppSession.userInfo = { companyId: '101' };
  await openScreen(Sounds);
  fireEvent(screen.getByLabelText('Sounds'), 'valueChange', true);
  AppSession.userInfo = { companyId };
  jest.useFakeTimers();
  fireEvent.press(screen.getByText(strings('button_save')));
  await act(() => jest.advanceTimersByTimeAsync(300));
  jest.useRealTimers();
  expect([write.mock.calls.length, screen.queryByLabelText('Sounds') !== null]).toEqual([writes, isOpen]);
});
