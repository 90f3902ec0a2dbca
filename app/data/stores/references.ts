import { listSearch } from '@/core/text';
import { AreaHandler, MemberHandler, TemplateHandler, VehicleHandler } from '@/data/database';
import { displayArea as areaName, displayTransit as transitName } from '@/domain/packed';
import type { AreaRecord, MemberRecord, TemplateRecord, VehicleRecord } from '@/domain/records';
import { createStore } from './store';

/** Lists that the synchronisation keeps on the device. Reading them asks no service. */
const listFields = () => ({ loading: true, refreshing: false, searching: false, filter: { keyword: '' } });

function search<T>(store: ReturnType<typeof listFields>, records: readonly T[], textOf: (record: T) => string) {
  Object.assign(store, { loading: false, refreshing: false, searching: false });
  return listSearch(records, textOf)(store.filter.keyword);
}

export const TemplateStore = createStore(() => ({ ...listFields(), templates: [] as readonly TemplateRecord[] }), {
  fetchTemplate() {
    this.templates = search(this, TemplateHandler.getTemplate(), ({ name }) => name);
  },
});

export const VehicleStore = createStore(() => ({ ...listFields(), vehicles: [] as readonly VehicleRecord[] }), {
  fetchVehicle() {
    this.vehicles = search(this, VehicleHandler.getVehicle(), ({ license }) => license);
  },
});

export const MemberStore = createStore(() => ({ ...listFields(), members: [] as readonly MemberRecord[] }), {
  fetchMember() {
    this.members = search(this, MemberHandler.getMember(), ({ name }) => name);
  },
});

type Aliases = ReadonlyMap<string, string>;

const aliases = (areas: readonly AreaRecord[], keyOf: (area: AreaRecord) => string): Aliases =>
  new Map(areas.flatMap((area) => (area.alias && keyOf(area) ? [[keyOf(area), area.alias]] : [])));

export const AreaStore = createStore(() => ({ ...listFields(), areas: [] as readonly AreaRecord[] }), {
  fetchArea() {
    this.areas = search(this, AreaHandler.getArea(), ({ name }) => name);
  },
  /** What the company calls its areas, by their ids. */
  get areaAlias(): Aliases {
    return aliases(this.areas, ({ id }) => id);
  },
  /** The same by their common names, by which transit places are known. */
  get transitAlias(): Aliases {
    return aliases(this.areas, ({ name }) => name);
  },
});

export const displayArea = (id?: string, name?: string) => areaName(AreaStore.areaAlias, id, name);
export const displayTransit = (name?: string) => transitName(AreaStore.transitAlias, name);
