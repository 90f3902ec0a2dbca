import { bilingual } from './layouts/bilingual';
import { app, invoice, legal } from './layouts/operators';
import { receipt } from './layouts/receipt';
import { operatorLayout } from './operators';
import type { Row } from './rows';
import type { TicketPrintSettings } from './settings';
import type { PrintedValues } from './values';

/** The receipt of a company on a paper. The papers with an odd id are narrow; operators' own layouts suit both. */
export function receiptRows(
  values: PrintedValues,
  settings: TicketPrintSettings,
  companyId: string | undefined,
  paper: { id: number },
): Row[] {
  const operator = operatorLayout(companyId);
  const logo = `ic_logo_${companyId}`;
  switch (operator?.layout) {
    case 'bilingual':
      return bilingual(values, settings, { ...operator, logo: operator.hasLogo ? logo : undefined });
    case 'legal':
      return legal(values, operator, logo);
    case 'app':
      return app(values, operator, logo);
    case 'invoice':
      return invoice(values, operator, settings);
    case undefined:
      return receipt(values, settings, paper.id % 2 === 1);
  }
}
