/*
 * Builds the profile of the signed-in user and the list of offices that user may switch to. The
 * profile joins three records: the user, the company the user belongs to, and the office of the
 * current session. Switching the office therefore changes the `Agent` fields and the address,
 * while the personal and company fields stay the same.
 */
import type { UserCall } from '../http/service';
import { officeType } from '../world/company/offices';
import { permissionText } from '../world/people/rights';

/** The user as the account service tells it. Ids come as numbers or texts, as they grew over the years. */
export function profile({ world, caller: { user, officeId } }: UserCall) {
  const company = world.companies.find(({ id }) => id === user.companyId);
  // The office comes from the session, not from the user's record. If none is found, the fields
  // read through `?.` are undefined and `DepositStatus` is 0.
  const office = world.offices.find(({ id }) => id === officeId);
  return {
    data: {
      Id: user.id,
      Username: user.username,
      Type: user.isStaff ? 1 : 2,
      Name: user.fullName,
      Address: office?.address,
      Phone: user.phone,
      Email: `${user.username}@example.com`,
      Note: null,
      Duty: '1',
      Info: permissionText(user.rights),
      DefaultRoute: user.defaultRoute,
      RoleGroups: String(user.roleGroup),
      Role: user.roleGroup,
      DepositStatus: office?.kind === 'agent' ? 1 : 0,
      ViewReport: '1',
      ViewPriceForAgent: '1',
      IsKWBAccount: user.isStaff ? 1 : 0,
      IsPrgStatus: 1,
      IsReadOnly: 0,
      IsPay: 1,
      AgentId: office?.id,
      AgentCode: office?.code,
      AgentType: office && String(officeType(office)),
      AgentName: office?.name,
      AgentFullName: office?.name,
      AgentAddress: office?.address,
      AgentPhone: office?.phone,
      CompId: String(user.companyId),
      CompanyCode: company?.code,
      CompanyType: company?.type,
      CompanyName: company?.name,
      CompanyFullName: company?.fullName,
      CompanyPhoiBeforeDepartTime: '30',
      PersonId: user.personId,
      PersonType: 1,
      PersonFullName: user.fullName,
      CallCenterId: '88',
      CallCenterName: 'Tổng đài chính',
      VHAccount: `${user.username}.call`,
      VHPassword: 'call-secret',
      CCTAgentId: String(user.id),
      CCTPassword: 'agent-secret',
      CCTExtention: String(100 + user.id),
      VTypeId: company?.typeId,
      OperableScope: [],
    },
  };
}

/**
 * The offices come in the order of `world.offices`, not in that of the user's own list, and an id
 * there that matches no office is left out. The office id is given twice, under `id` and
 * `agent_id`.
 */
export const subAccounts = ({ world, caller }: UserCall) => ({
  data: world.offices
    .filter(({ id }) => caller.user.subAccounts.includes(id))
    .map(({ id, name }) => ({ id, agent_id: id, agent_name: name })),
});
