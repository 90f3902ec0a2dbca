// Brings what loads a part of a program.
import 'expo';

/** Every page that measures itself, in one program whose address names the page: "/?boards". */
const pages: Readonly<Record<string, () => Promise<unknown>>> = {
  boards: () => import('./boards'),
  contract: () => import('./contract'),
  editor: () => import('./editor'),
  figures: () => import('./figures'),
  incidents: () => import('./incidents'),
  kit: () => import('./kit'),
  notices: () => import('./notices'),
  online: () => import('./online'),
  overview: () => import('./overview'),
  passengers: () => import('./passengers'),
  printing: () => import('./printing'),
  reviews: () => import('./reviews'),
  seatMap: () => import('./seatMap'),
  staff: () => import('./staff'),
  tripPart: () => import('./tripPart'),
  tripUnit: () => import('./tripUnit'),
};

void pages[window.location.search.slice(1)]?.();
