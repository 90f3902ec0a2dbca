import { quiet, readReply, type Reply } from '@/core/http';
import { KWBInvoice, KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import { suggestedForms, type DocumentKind } from '@/domain/documents';
import type { ETicketForm } from '@/domain/company';
import type { TripRecord } from '@/domain/records';

/** The company's forms that suit a trip on a stretch. */
export async function readForms(
  kind: DocumentKind,
  { baseId: trip, date, time }: Pick<TripRecord, 'baseId' | 'date' | 'time'>,
  { fromId, toId }: { fromId?: string; toId?: string },
): Promise<Reply<readonly ETicketForm[]>> {
  const asked = { trip, date, time, feature: kind.feature, ticket_from_id: fromId, ticket_to_id: toId };
  return readReply(await KWBOpx.getInvoiceSerialSuggestion(asked, quiet), ({ data }) =>
    suggestedForms(data?.[kind.suggested], AppSession.systemConfig.eTicketForm ?? []),
  );
}

/** The numbers under which a seller's documents are written. */
export async function readFormNumbers(kind: DocumentKind, tax_code: string): Promise<Reply<readonly string[]>> {
  const asked = { company_id: AppSession.userInfo.companyId, tax_code, ...(kind.name === 'bill' && { form: 1 }) };
  return readReply(await KWBInvoice.getInvoiceTemplate(asked, quiet), ({ data }) =>
    (data as { form?: string }[]).flatMap(({ form }) => form || []),
  );
}
