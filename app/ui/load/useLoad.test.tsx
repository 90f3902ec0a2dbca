import { act, renderHook } from '@testing-library/react-native';
import { NavigationContext } from '@react-navigation/native';
import type { ContextType, ReactNode } from 'react';
import type { Reply } from '@/core/http';
import { clearCompanyData } from '@/core/session';
import { useLoad } from '.';

const ready = (data: string): Reply<string> => ({ ok: true, status: 200, data });
const failed: Reply<string> = { ok: false, kind: 'network', status: 0, code: '', message: '' };

/** Answers that the test gives when it likes, in the order of the questions. */
function setUp(wrapper?: (props: { children: ReactNode }) => ReactNode) {
  const answers: ((reply: Reply<string>) => void)[] = [];
  const read = () => new Promise<Reply<string>>((resolve) => answers.push(resolve));
  const hook = renderHook(({ subject }: { subject: string }) => useLoad(subject, read), {
    initialProps: { subject: 'a' },
    wrapper,
  });
  const answer = (index: number, reply: Reply<string>) => act(async () => answers[index]?.(reply));
  return { ...hook, answer, asked: () => answers.length };
}

test('a failed load is no empty one, and another try may bring the data', async () => {
  const { result, answer } = setUp();
  expect(result.current.state).toBe('loading');
  await answer(0, failed);
  expect(result.current).toMatchObject({ state: 'failed', failure: failed, isReloading: false });
  act(() => void result.current.reload());
  expect(result.current).toMatchObject({ state: 'failed', isReloading: true });
  await answer(1, ready('data'));
  expect(result.current).toMatchObject({ state: 'ready', data: 'data', isReloading: false });
  act(() => void result.current.reload());
  await answer(2, failed);
  expect(result.current).toMatchObject({ state: 'ready', data: 'data', failure: failed });
});

test('another subject shows nothing of the former one, however late its answer', async () => {
  const { result, answer, rerender } = setUp();
  await answer(0, ready('of a'));
  rerender({ subject: 'b' });
  expect(result.current.state).toBe('loading');
  rerender({ subject: 'c' });
  await answer(2, ready('of c'));
  await answer(1, ready('of b'));
  expect(result.current).toMatchObject({ state: 'ready', data: 'of c' });
});

test('a tab behind others forgets the former company at once, and reads of the new one when somebody comes back', async () => {
  const tab = { isFocused: () => false, listeners: new Set<() => void>() };
  const navigation = {
    isFocused: () => tab.isFocused(),
    addListener: (_name: string, listener: () => void) => {
      tab.listeners.add(listener);
      return () => tab.listeners.delete(listener);
    },
  } as unknown as ContextType<typeof NavigationContext>;
  const { result, answer, asked } = setUp(({ children }) => (
    <NavigationContext value={navigation}>{children}</NavigationContext>
  ));
  await answer(0, ready('of the former one'));
  act(() => void result.current.reload());
  act(clearCompanyData);
  await answer(1, ready('late, of the former one'));
  expect([result.current.state, asked()]).toEqual(['loading', 2]);

  tab.isFocused = () => true;
  const comeBack = () => act(() => tab.listeners.forEach((listener) => listener()));
  comeBack();
  await answer(2, failed);
  expect(result.current).toMatchObject({ state: 'failed', failure: failed });
  comeBack();
  expect(asked()).toBe(3);
});
