import { DialogAlertHolder } from '@/core/dialogs';
import { RootNavigation } from '@/core/navigation';
import { downloadDocuments } from '@/data/documents';
import type { DocumentKind } from '@/domain/documents';

export const printPapers = (data: string) => RootNavigation.navigate('InvoicePrint', { data });

/** Opens the papers of issued documents on the print screen. */
export async function printDocuments(kind: DocumentKind, ids: readonly string[]) {
  const papers = await downloadDocuments(kind, ids);
  if (papers) printPapers(papers);
  else DialogAlertHolder.alert('Thông báo', `Không xuất được ${kind.word}. Vui lòng thử lại!`);
}
