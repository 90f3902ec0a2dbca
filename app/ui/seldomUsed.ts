import { later } from '@/platform/later';

/** Few screens draw a chart or read codes: a browser loads what that takes when it is first shown. */
export const KWBPieChart = later(() => import('./charts/KWBPieChart').then((file) => ({ default: file.KWBPieChart })));
export const KWBReadQRCode = later(() =>
  import('./scanner/KWBReadQRCode').then((file) => ({ default: file.KWBReadQRCode })),
);
