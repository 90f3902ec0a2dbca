import type { DateRange } from '@/domain/dates';
import type { Named, Screen } from './screen';

/** To which routes and times of departure the online bookings are narrowed. */
interface ReceiptClassifier {
  routes: readonly Named[];
  trips: readonly Named[];
}

/** Online bookings. */
export interface OnlineScreens {
  OnlineSearch: Screen;
  OnlineTimer: Screen<{ timer: DateRange }, DateRange>;
  OnlineClassifier: Screen<{ mode: 'route' | 'trip'; classifier: ReceiptClassifier }, ReceiptClassifier>;
  ReceiptChange: Screen;
  ReceiptCancel: Screen;
}
