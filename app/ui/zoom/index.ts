export { ZoomArea, type ZoomHandle } from './ZoomArea';
