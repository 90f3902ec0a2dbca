export { files } from './download';
export type { Download, Files } from './types';
