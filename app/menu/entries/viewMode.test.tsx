import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DialogAlertHolder, type AlertOptions } from '@/core/dialogs';
import { AppSession } from '@/core/session';
import { vi } from '@/core/texts/vi';
import { saveSettings } from '@/data/settings';
import { askForViewMode } from './viewMode';

jest.mock('@/data/settings', () => ({ saveSettings: jest.fn().mockResolvedValue(false) }));

const known = (mode: string) => (AppSession.systemConfig = { viewMode: { mode } });

test('what was asked is sent, though the settings have arrived since', async () => {
  jest.useFakeTimers();
  let asked: AlertOptions['children'];
  const alert = (_title?: string, _message?: string, _buttons?: unknown, options?: AlertOptions) => {
    asked = options?.children;
  };
  DialogAlertHolder.setDialogAlert({ alert, hide: () => undefined });
  known('SYNCED');
  askForViewMode();
  render(<>{asked}</>);
  known('RAW');
  fireEvent.press(screen.getByRole('button', { name: vi.button_confirm_view_mode }));
  await act(async () => jest.advanceTimersByTime(300));
  const [, bodyOn] = jest.mocked(saveSettings).mock.calls[0] ?? [];
  expect(bodyOn?.({}, undefined)).toEqual({ data_view_mode: '{"mode":"RAW"}' });
  jest.useRealTimers();
});
