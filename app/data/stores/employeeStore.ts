import { compareStructural } from 'mobx';
import { gapsIn, quiet, readReply, sentList, together, type CallFlags, type Reply } from '@/core/http';
import { KWBAuth, KWBOpx, type Params } from '@/core/services';
import { AppSession } from '@/core/session';
import { KWBConverter } from '@/data/records';
import type { EmployeeRecord } from '@/domain/records';
import { inOrder } from '@/domain/staff';
import { load, loadFlags } from './load';
import { createStore } from './store';
import { keepUnchanged, unlessEqual } from './unchanged';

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

/** The most people that one answer holds. */
const PAGE = 1000;

async function readPage(page: number, flags: CallFlags) {
  const filter = { comp_id: Number(AppSession.userInfo.companyId) };
  const asked = { filter, page, page_size: PAGE, order: '-last_updated_date' };
  return readReply(await KWBAuth.getEmployee(asked, flags), ({ data }) => {
    const list = sentList(data?.data ?? []);
    const people = KWBConverter.convertEmployee(list);
    return people && { people, isFull: people.length + gapsIn(list) >= PAGE };
  });
}

/** All of them, whoever was changed last first: one that is missing would be taken for new. */
async function readPeople(flags: CallFlags): Promise<Reply<EmployeeRecord[]>> {
  const people = new Map<string, EmployeeRecord>();
  for (let page = 1; ; page += 1) {
    const reply = await readPage(page, flags);
    if (!reply.ok) return reply;
    const known = people.size;
    // A person who is changed between two pages comes twice.
    for (const person of reply.data.people) people.set(person.id, person);
    // A service may know no pages, and answer each with the same people.
    if (!reply.data.isFull || people.size === known) return { ...reply, data: [...people.values()] };
  }
}

/** The company's staff. */
export const EmployeeStore = createStore(fields, {
  /** People who work for the company, by name, then those who have left. */
  get inOrder(): readonly EmployeeRecord[] {
    return inOrder(this.employee);
  },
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
        return readReply(await KWBAuth.getRole(asked, flags), ({ data }) => KWBConverter.convertNamed(data?.data));
      },
      write: this.setRole,
    });
  },
  fetchEmployee(flags: CallFlags = quiet) {
    return load('staff', {
      read: async () => {
        const replies = await together(
          readPeople(flags),
          KWBOpx.getOfficeAndAgency({ id: AppSession.userInfo.companyId, all: 1, cover: 1 }, quiet),
          KWBOpx.getCities({ country: VIETNAM }, flags),
        );
        return readReply(replies, ([employee, offices, places]) => ({
          employee,
          agent: KWBConverter.convertNamed(offices.data),
          cities1: KWBConverter.convertNamed(places.data?.cities),
        }));
      },
      write: (staff) => {
        const employee = keepUnchanged(staff.employee, this.employee, ({ id }) => id, compareStructural);
        const target = employee.find(({ id }) => id === this.target?.id) ?? this.target;
        const agent = unlessEqual(staff.agent, this.agent);
        this.assign({ ...staff, agent, employee, target });
      },
      main: this,
    });
  },
  /** Reads the staff again for somebody who waits for it. */
  reload() {
    this.refreshing = true;
    return this.fetchEmployee();
  },
});
