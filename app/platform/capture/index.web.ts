export { capture } from './capture';
