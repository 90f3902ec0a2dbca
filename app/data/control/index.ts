import { isGranted } from '@/core/permissions';
import { featureFor, getDataABTesting, isABTesting, isKWBAccount } from './features';
import { askWith, navigateWith } from './navigateWith';

export { calendarProps } from './calendar';
export { worksForMaker } from './features';
export { openLink, openNoticed } from './links';
export { parametersOf, roleParameters } from './parameters';
export { printPage, type PrintPage } from './printPage';

/** What the user may do and see, and the way to remotely configured screens. */
export const KWBControl = { isGranted, isKWBAccount, isABTesting, getDataABTesting, featureFor, navigateWith, askWith };
