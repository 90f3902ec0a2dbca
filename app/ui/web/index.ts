export { WebPage, type WebPageHandle } from './WebPage';
