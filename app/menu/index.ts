export { default } from './entries/Menu';
