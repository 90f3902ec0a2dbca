import { observer } from 'mobx-react-lite';
import type { ComponentType } from 'react';
import { AppStore, type AppMode } from '@/core/runtime';
import { later } from '@/ui/screen';
import { AuthLoading } from '../start/AuthLoading';

/** Each stack is a part of the program of its own; before sign-in nothing of the manager's app is loaded. */
const stacks: Record<AppMode, ComponentType> = {
  AuthLoading,
  Auth: later(() => import('../signIn/AuthStack')),
  Manager: later(() => import('./ManagerStack')),
  Cargo: later(() => import('./ReducedStack')),
  Driver: later(() => import('./ReducedStack')),
};

/** One stack at a time: a change of mode closes every screen of the former one. */
export const RootStack = observer(function RootStack() {
  const Stack = stacks[AppStore.mode];
  return <Stack key={AppStore.mode} />;
});
