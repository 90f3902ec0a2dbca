import { actions } from './actions';
import type { Drawing } from './drawing';
import { fleet } from './fleet';
import { logos } from './logos';
import { marks } from './marks';
import { notices } from './notices';
import { offers } from './offers';
import { opinions } from './opinions';
import { scenes } from './scenes';

const { ic_loading, ...banners } = notices;

/** Stands in for whatever cannot be found. */
export const loading: Drawing = ic_loading;

export const pictures: ReadonlyMap<string, Drawing> = new Map(
  Object.entries({ ...actions, ...fleet, ...logos, ...marks, ...banners, ...offers, ...opinions, ...scenes }),
);
