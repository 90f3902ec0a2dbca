import { fields, number } from '../http/fields';
import { notFound } from '../http/refusal';
import { pageOf } from '../http/paging';
import { companyOf } from '../http/scope';
import type { UserCall } from '../http/service';
import type { Company, Office } from '../world';
import { officeType } from '../world/company/offices';
import { balanceOf } from '../world/tickets/payments';

/** The office that the token sells for, as the operator system knows it. */
export function seller({ world, caller }: UserCall) {
  const office = world.offices.find(({ id }) => id === caller.officeId);
  return {
    data: {
      Id: caller.user.id,
      AgentId: office?.id,
      AgentCode: office?.code,
      AgentType: office && officeType(office),
      AgentName: office?.name,
      AgentFullName: office?.name,
      AgentAddress: office?.address,
      AgentPhone: office?.phone,
    },
  };
}

export const companies = ({ world, caller }: UserCall) => ({
  data: world.companies
    .filter(({ id }) => caller.user.isStaff || id === caller.companyId)
    .map(({ id, type, name, fullName, address, typeId }) => ({
      Id: id,
      Type: type,
      Name: name,
      FullName: fullName,
      AddressInfo: address,
      VTypeId: typeId,
    })),
});

const companyRecord = (company: Company) => ({
  id: company.id,
  type: company.type,
  name: company.name,
  full_name: company.fullName,
  address_info: company.address,
  phone_info: company.phone,
  hotline_info: company.hotline,
  policy: company.policy,
  v_type_id: company.typeId,
  departure_conditions: company.departureConditions,
  tolvan_saler_contact: company.salesContact,
  ...company.hidesCustomers,
});

const officeRecord = (office: Office) => ({
  id: office.id,
  type: officeType(office),
  code: office.code,
  name: office.name,
  address_info: office.address,
  phone_info: office.phone,
});

/** Offices and agents are companies too; for them the record says which routes they may sell. */
export function company({ world, path, caller }: UserCall) {
  const id = number(path.companyId);
  const office = world.offices.find((one) => one.id === id);
  const companyId = companyOf(caller, office?.companyId ?? id);
  const found = world.companies.find((one) => one.id === companyId) ?? notFound('Không tìm thấy nhà xe');
  return { data: office ? { ...officeRecord(office), allow_trips: office.allowedRoutes } : companyRecord(found) };
}

function officesOf({ world, query, caller }: UserCall, kind: Office['kind']) {
  const filter = fields(query.filter);
  const companyId = companyOf(caller, fields(filter.where).company_id);
  const found = world.offices.filter((office) => office.companyId === companyId && office.kind === kind);
  return { page: pageOf(found, filter), total: found.length };
}

export function offices(call: UserCall) {
  const { page, total } = officesOf(call, 'office');
  return { data: { items: page.map(officeRecord), total } };
}

export function agents(call: UserCall) {
  const { page, total } = officesOf(call, 'agent');
  const items = page.map((office) => ({
    ...officeRecord(office),
    base_commission: office.commission,
    base_commission_unit: 2,
    deposit_status: 1,
    deposit_warning: office.depositMinimum,
    available_fund: office.deposit,
    current_balance: balanceOf(call.world.tickets, office),
    money_collector: office.moneyCollector,
  }));
  return { data: { items, total } };
}

export function officesAndAgents({ world, query, caller }: UserCall) {
  const companyId = companyOf(caller, query.id);
  return { data: world.offices.filter((office) => office.companyId === companyId).map(officeRecord) };
}

export function balance({ world, path, caller }: UserCall) {
  const office = world.offices.find(({ id }) => id === number(path.agentId)) ?? notFound('Không tìm thấy đại lý');
  companyOf(caller, office.companyId);
  return {
    data: {
      deposit_status: office.kind === 'agent' ? 1 : 0,
      deposit_minimum: String(office.depositMinimum),
      available: balanceOf(world.tickets, office),
    },
  };
}
