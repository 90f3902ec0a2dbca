export { BannerHost } from './BannerHost';
export { CentredFrame } from './CentredFrame';
export { DialogAlert } from './DialogAlert';
export { press } from './press';
export { ToastHost } from './ToastHost';
