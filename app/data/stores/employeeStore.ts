import { quiet, readReply, together, type CallFlags } from '@/core/http';
import { KWBAuth, KWBOpx, type Params } from '@/core/services';
import { AppSession } from '@/core/session';
import { KWBConverter } from '@/data/records';
import type { EmployeeRecord } from '@/domain/records';
import { load, loadFlags } from './load';
import { createStore } from './store';

/** Records as the services send them; each has an id and a name. */
type Named = readonly ({ id: string | number; name?: string } & Params)[];

/** The only country whose provinces are asked for. */
const VIETNAM = 1926;

interface Choice {
  target: EmployeeRecord | undefined;
  references: readonly EmployeeRecord[];
}

const fields = () => ({
  ...loadFlags(),
  /** The latest change first. */
  employee: [] as readonly EmployeeRecord[],
  /** Offices and agents */
  agent: [] as Named,
  role: [] as Named,
  target: undefined as EmployeeRecord | undefined,
  /** Further chosen ones. */
  references: [] as readonly EmployeeRecord[],
  parked: undefined as Choice | undefined,
  city: [] as Named,
  /** The provinces of the country. */
  cities1: [] as Named,
});

const named = (list: unknown) => (list ?? []) as Named;

/** The company's staff. */
export const EmployeeStore = createStore(fields, {
  /** Chooses others for a while; `regain` brings the present choice back. */
  renew(target: EmployeeRecord | undefined, references: readonly EmployeeRecord[]) {
    this.parked = { target: this.target, references: this.references };
    this.assign({ target, references });
  },
  regain() {
    this.assign({ ...this.parked, parked: undefined });
  },
  reset() {
    this.assign({ target: undefined, references: [] });
  },
  fetchRole(flags: CallFlags = quiet) {
    return load('roles', {
      read: async () => {
        const asked = { comp_id: Number(AppSession.userInfo.companyId), page_index: 1, page_size: 30 };
        return readReply(await KWBAuth.getRole(asked, flags), ({ data }) => named(data?.data));
      },
      write: this.setRole,
    });
  },
  fetchEmployee(flags: CallFlags = quiet) {
    return load('staff', {
      read: async () => {
        const { companyId } = AppSession.userInfo;
        const filter = { comp_id: Number(companyId) };
        const replies = await together(
          KWBAuth.getEmployee({ filter, page: 1, page_size: 1000, order: '-last_updated_date' }, flags),
          KWBOpx.getOfficeAndAgency({ id: companyId, all: 1, cover: 1 }, quiet),
          KWBOpx.getCities({ country: VIETNAM }, flags),
        );
        return readReply(replies, ([people, offices, places]) => {
          const employee = KWBConverter.convertEmployee(people.data?.data ?? []);
          return employee && { employee, agent: named(offices.data), cities1: named(places.data?.cities) };
        });
      },
      write: (staff) => {
        const target = staff.employee.find(({ id }) => id === this.target?.id) ?? this.target;
        this.assign({ ...staff, target });
      },
      main: this,
    });
  },
});
