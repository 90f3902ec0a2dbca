import { computed, makeAutoObservable, observableRef } from 'mobx';
import { onCompanyCleared } from '@/core/session';
import { allLoaded } from './load';

/** Every field may be set by itself: `date` through `setDate`. */
type Setters<Fields> = {
  [Name in keyof Fields & string as `set${Capitalize<Name>}`]: (value: Fields[Name]) => void;
};

interface Whole<Fields> {
  /** Sets several fields at once: observers see all of them or none. */
  assign(values: Partial<Fields>): void;
  /** Every field as it was at the start. */
  clear(): void;
}

export type Store<Fields, Behaviour> = Fields & Omit<Setters<Fields>, keyof Behaviour> & Behaviour & Whole<Fields>;

const setterOf = (name: string) => `set${name.charAt(0).toUpperCase()}${name.slice(1)}`;

/** A store lives as long as the app, so what it derives may stay ready between two looks. */
const derived = computed({ keepAlive: true });

interface Loadable {
  loaded: boolean;
  reload: () => Promise<unknown>;
}

const loadable: Loadable[] = [];
const isLoadable = (store: object): store is Loadable => 'loaded' in store && 'reload' in store;

/** Reads everything anew that stores hold of the services, with what they read afterwards. */
export async function reloadStores(): Promise<void> {
  await Promise.all(loadable.filter(({ loaded }) => loaded).map((store) => store.reload()));
  await allLoaded();
}

/**
 * Shared data that screens observe. Fields hold what they are given by reference, so records stay plain and the same
 * record is the same object. It holds data of the company: signing out and changing company clear it.
 */
export function createStore<Fields extends object, Behaviour extends object>(
  initial: () => Fields,
  behaviour: Behaviour & ThisType<Store<Fields, Behaviour>>,
): Store<Fields, Behaviour> {
  const names = Object.keys(initial());
  const setters = names.map((name) => [
    setterOf(name),
    function set(this: Record<string, unknown>, value: unknown) {
      this[name] = value;
    },
  ]);
  const whole: Whole<Fields> = {
    assign(values) {
      Object.assign(this, values);
    },
    clear() {
      Object.assign(this, initial());
    },
  };
  const members = { ...initial(), ...Object.fromEntries(setters), ...whole };
  const own = Object.getOwnPropertyDescriptors(behaviour);
  Object.defineProperties(members, own);
  const kinds = Object.fromEntries([
    ...names.map((name) => [name, observableRef]),
    ...Object.entries(own).flatMap(([name, { get }]) => (get ? [[name, derived]] : [])),
  ]);
  const store: Store<Fields, Behaviour> = makeAutoObservable(members, kinds, { autoBind: true });
  onCompanyCleared(store.clear);
  if (isLoadable(store)) loadable.push(store);
  return store;
}
