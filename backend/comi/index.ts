import { fields, list, number } from '../http/fields';
import { notFound } from '../http/refusal';
import { companyOf } from '../http/scope';
import type { Service, UserCall } from '../http/service';
import { commissionOf } from '../world/tickets/payments';

const discounts = ({ world, query, caller }: UserCall) => {
  const companyId = companyOf(caller, query.company_id);
  return {
    data: world.offices
      .filter((office) => office.companyId === companyId && office.commission > 0)
      .map(({ id, name, commission }) => ({ id, name, agent_id: id, value: commission, unit: 'percent' })),
  };
};

/** What the agent keeps of each seat, in the order in which the seats were sent. */
function preview({ world, query, caller }: UserCall) {
  const agent = world.offices.find(({ id }) => id === number(query.agent_id)) ?? notFound('Không tìm thấy đại lý');
  companyOf(caller, agent.companyId);
  return {
    data: list(query.seats).map((seat) => {
      const { ticketId, rootFare } = fields(seat);
      return { ticketId, discount: { value: commissionOf(agent, number(rootFare)) } };
    }),
  };
}

export const commissionService: Service = {
  prefix: '/comi',
  signedIn: { 'GET /discount': discounts, 'GET /discount/preview': preview },
};
