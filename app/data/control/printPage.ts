import { AppSession } from '@/core/session';
import { AppConstants, AppEnvironment } from '@/core/settings';
import { featureFor } from './features';

/** How the operator's web print page is opened, and what a user's printing there needs beside it. */
export interface PrintPage {
  uri: string;
  /** Runs in the page once it has loaded. */
  javascript: string;
  /** Runs in it once it has its tickets. */
  userscript: string;
  /** The zoom at which documents are printed. */
  scale: number;
}

export function printPage(): PrintPage {
  const { javascript, userscript, scale } = featureFor<PrintPage>('featurePrintTicket') ?? {};
  return {
    uri: `${AppEnvironment.PRINT_PAGE_URL}?compid=${AppSession.userInfo.companyId}`,
    javascript: javascript || AppConstants.INJECTED_JAVASCRIPT_PRINT,
    userscript: userscript || AppConstants.INJECTED_USERSCRIPT_PRINT,
    scale: scale || 1,
  };
}
