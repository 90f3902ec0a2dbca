import { observer } from 'mobx-react-lite';
import { lazy, Suspense, type ComponentType } from 'react';
import { AppStore, type AppMode } from '@/core/runtime';
import { AuthLoading } from '../start/AuthLoading';
import { orRestart } from './later';

/** Each stack is a part of the program of its own; before sign-in nothing of the manager's app is loaded. */
const stacks: Record<AppMode, ComponentType> = {
  AuthLoading,
  Auth: lazy(() => orRestart(import('../signIn/AuthStack'))),
  Manager: lazy(() => orRestart(import('./ManagerStack'))),
  Cargo: lazy(() => orRestart(import('./ReducedStack'))),
  Driver: lazy(() => orRestart(import('./ReducedStack'))),
};

/** One stack at a time: a change of mode closes every screen of the former one. */
export const RootStack = observer(function RootStack() {
  const Stack = stacks[AppStore.mode];
  return (
    <Suspense fallback={null}>
      <Stack key={AppStore.mode} />
    </Suspense>
  );
});
