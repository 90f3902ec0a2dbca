import { act, render, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { App } from '@/shell/App';
import { metrics } from '@/ui/theme';
import { find } from './hands';

/** An iPhone that starts the app for a message gives it no window, and measures nothing. */
jest.mock('react-native-safe-area-context', () => {
  const { default: measured } = jest.requireActual<{ default: object }>('react-native-safe-area-context/jest/mock');
  const { SafeAreaProvider } = jest.requireActual<{ SafeAreaProvider: object }>('react-native-safe-area-context');
  return { ...measured, SafeAreaProvider, initialWindowMetrics: null };
});

test('an app that a message has woken is drawn as soon as somebody looks at it', async () => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  const follow = jest.mocked(AppState.addEventListener);
  AppState.currentState = 'background';
  render(<App />);
  const settled = new Promise((done) => setTimeout(done, 1000));
  await act(() => settled);
  expect(screen.toJSON()).toBeNull();

  const become = (state: AppStateStatus) => follow.mock.calls.forEach(([, tell]) => tell(state));
  become('active');
  await find(() => screen.getByTestId('sign-in'));

  const top = 59;
  const provider = screen.root;
  await act(async () => {
    const insets = { top, bottom: 34, left: 0, right: 0 };
    (provider.props.onInsetsChange as (event: object) => void)({ nativeEvent: { insets } });
  });
  expect(metrics.statusBar).toBe(top);
});
