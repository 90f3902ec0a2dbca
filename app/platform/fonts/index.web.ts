export { loadFonts, type FontFiles } from './load';
