import { JsonUtil } from '@/core/json';
import { payerInfo } from '@/domain/payments';
import type { TicketRecord } from '@/domain/records';

/** How many seats an office or agent has sold on a trip. */
export interface OfficeSale {
  id: string;
  paid: number;
  booked: number;
}

interface ServerSale {
  paid?: { total?: number } | null;
  unpaid?: { total?: number } | null;
}

const totalOf = (sold: { total?: number } | null | undefined) => Number(sold?.total) || 0;

/** By office or agent, as the trip's summary names them. */
export const readOfficeSales = (agents: unknown): OfficeSale[] =>
  Object.entries(JsonUtil.recordIn(agents)).map(([id, sale]) => {
    const { paid, unpaid }: ServerSale = JsonUtil.recordIn(sale);
    return { id, paid: totalOf(paid), booked: totalOf(unpaid) };
  });

const MAKER = '1';

/** Who sold: the maker, one of the company's own, or somebody whom only a ticket still names. */
export function sellerName(
  id: string,
  offices: readonly { id: string | number; name?: string }[],
  tickets: readonly Pick<TicketRecord, 'agentInfo'>[],
): string {
  if (id === MAKER) return 'Tolvan';
  const known = offices.find((office) => String(office.id) === id)?.name;
  if (known) return known;
  const sold = tickets.map(({ agentInfo }) => payerInfo.read(agentInfo)).find((seller) => seller.id === id);
  return sold?.name ?? '';
}
