export { ImageUtil, isDrawing, type PictureSource } from './ImageUtil';
export { Picture } from './Picture';
export type { Drawing } from './drawing';
