export { KWBAuth, type SubAccount } from './account';
export { KWBConfiguration } from './campaigns';
export { KWBAdmin } from './configurationServer';
export type { Params } from './endpoint';
export { KWBNotification } from './notifications';
export { KWBUser } from './reviews';
