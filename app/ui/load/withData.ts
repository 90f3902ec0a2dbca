import type { Loaded } from './useLoad';

/** The same load with what a screen makes of its data: some of it, or the rows that it is drawn in. */
export const withData = <Data, Shown>(loaded: Loaded<Data>, show: (data: Data) => Shown): Loaded<Shown> =>
  loaded.state === 'ready' ? { ...loaded, data: show(loaded.data) } : loaded;
