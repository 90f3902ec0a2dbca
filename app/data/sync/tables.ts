import { quiet, readReply, together } from '@/core/http';
import { KWBAdmin, KWBComi, KWBOpx, KWBTransit } from '@/core/services';
import { AppSession, sameCompany } from '@/core/session';
import { KWBDatabase } from '@/data/database';
import { KWBConverter } from '@/data/records';
import { MemberStore, TemplateStore, VehicleStore } from '@/data/stores';
import type { TemplateRecord, VehicleRecord } from '@/domain/records';
import { planIn } from '@/domain/trips';
import { nextTask, readLists, store, tableStep, type Lists } from './step';

const PAGE = 1000;
/** The service list comes in pages of this length unless asked otherwise. */
const SERVICE_PAGE = 100;

const templates = {
  table: 'TemplateSchema',
  event: 'SYNC_TEMPLATE',
  reload: TemplateStore.fetchTemplate,
} as const;
const vehicles = { table: 'VehicleSchema', event: 'SYNC_VEHICLE', reload: VehicleStore.fetchVehicle } as const;

const ofCompany = (companyId: string) => ({
  filter: { where: { company_id: Number(companyId) }, page: 1, per_page: PAGE },
});
const readTemplates = (comp_id: string, page_size: number) =>
  KWBOpx.getTemplate({ filter: { comp_id }, page_index: 1, page_size }, quiet);
const readVehicles = (comp_id: string) =>
  KWBOpx.getVehicle({ filter: { where: { is_prg_status: 1, comp_id }, page: 1, per_page: PAGE } }, quiet);

/**
 * A vehicle may have a layout of its own, which trips refer to like any other template. Where the list is not whole, the
 * device may hold the template itself, which knows the closed seats.
 */
function withOwnLayouts({ records, isWhole }: Lists<TemplateRecord>, fleet: readonly VehicleRecord[]) {
  const all = new Map(records.map((template) => [template.id, template]));
  const held = new Set(isWhole ? [] : KWBDatabase.read('TemplateSchema').map(({ id }) => id));
  for (const { template } of fleet) {
    const plan = planIn(template);
    if (!plan || all.has(plan.id) || held.has(plan.id)) continue;
    all.set(plan.id, { ...plan, type: 1, label: '', note: '', lockPositions: '', unlockPositions: '' });
  }
  return [...all.values()];
}

/**
 * Only here all templates are known, so only this step removes some, and only when the vehicles are known, too. One list
 * never waits for the other: without the templates locked places would be open.
 */
async function syncTemplateAndVehicle(): Promise<boolean> {
  const isCurrent = sameCompany();
  const { companyId = '' } = AppSession.userInfo;
  const [listed, fleet] = await Promise.all([readTemplates(companyId, PAGE), readVehicles(companyId)]);
  await nextTask();
  const known = readReply(listed, ({ data }) => readLists([data?.result], KWBConverter.convertTemplate, PAGE));
  const owned = readReply(fleet, ({ data }) => readLists([data?.items], KWBConverter.convertVehicle, PAGE));
  if (!isCurrent()) return false;
  const vehicleList = owned.ok ? owned.data.records : null;
  const isWholeFleet = owned.ok && owned.data.isWhole;
  const all = known.ok ? withOwnLayouts(known.data, vehicleList ?? []) : null;
  await nextTask();
  const areTemplatesStored = await store(templates, all, isWholeFleet && known.ok && known.data.isWhole);
  await nextTask();
  if (!isCurrent()) return false;
  return (await store(vehicles, vehicleList, isWholeFleet)) && areTemplatesStored;
}

const reasonSources = [{ source: 'OPX', option_only: 1 }, { source: 'OPX_CTRACT', option_only: 1 }, { source: 'SLX' }];

export const tables = {
  syncTemplateAndVehicle,
  /** The first templates only: a quick look for screens that are pulled to refresh. */
  syncTemplate: tableStep({
    ...templates,
    read: (companyId) => readTemplates(companyId, 100),
    lists: ({ data }) => [data?.result],
    convert: KWBConverter.convertTemplate,
    page: 0,
  }),
  syncVehicle: tableStep({
    ...vehicles,
    read: readVehicles,
    lists: ({ data }) => [data?.items],
    convert: KWBConverter.convertVehicle,
    page: PAGE,
  }),
  syncCompany: tableStep({
    table: 'CompanySchema',
    event: 'SYNC_COMPANY',
    read: () => KWBOpx.getCompany({}, quiet),
    lists: ({ data }) => [data],
    convert: KWBConverter.convertCompany,
  }),
  syncService: tableStep({
    table: 'ServiceSchema',
    event: 'SYNC_SERVICE',
    read: () => KWBAdmin.getService({}, quiet),
    lists: ({ results }) => [results],
    convert: KWBConverter.convertService,
    page: SERVICE_PAGE,
  }),
  syncSeat: tableStep({
    table: 'SeatSchema',
    event: 'SYNC_SEAT',
    read: (companyId) => KWBOpx.getSeat({ companyId, detail: 1 }, quiet),
    lists: ({ data }) => [data],
    convert: KWBConverter.convertSeat,
  }),
  syncMember: tableStep({
    table: 'MemberSchema',
    event: 'SYNC_MEMBER',
    reload: MemberStore.fetchMember,
    read: (company_id) => KWBOpx.getMember({ company_id }, quiet),
    lists: ({ data }) => [data],
    convert: KWBConverter.convertMember,
  }),
  syncPayment: tableStep({
    table: 'PaymentSchema',
    event: 'SYNC_PAYMENT',
    read: (company_id) => KWBOpx.getPayment({ company_id }, quiet),
    lists: ({ data }) => [data?.result],
    convert: KWBConverter.convertPayment,
  }),
  syncReason: tableStep({
    table: 'ReasonSchema',
    event: 'SYNC_REASON',
    read: () => together(...reasonSources.map((asked) => KWBOpx.getReason({ ...asked }, quiet))),
    lists: (answers) => answers.map(({ data }) => data),
    convert: KWBConverter.convertReason,
  }),
  syncOffice: tableStep({
    table: 'OfficeSchema',
    event: 'SYNC_OFFICE',
    read: (companyId) => KWBOpx.syncOffice(ofCompany(companyId), quiet),
    lists: ({ data }) => [data?.items],
    convert: KWBConverter.convertOffice,
    page: PAGE,
  }),
  syncAgent: tableStep({
    table: 'AgentSchema',
    event: 'SYNC_AGENT',
    read: (companyId) => KWBOpx.getAgent(ofCompany(companyId), quiet),
    lists: ({ data }) => [data?.items],
    convert: KWBConverter.convertAgent,
    page: PAGE,
  }),
  syncShift: tableStep({
    table: 'ShiftSchema',
    event: 'SYNC_SHIFT',
    read: (tenantId) => KWBTransit.getShift({ tenantId }, quiet),
    lists: ({ data }) => [data?.result],
    convert: KWBConverter.convertShift,
  }),
  /** Discounts have no table on the device: only whether they can be read is told. */
  syncDiscount: async () => {
    const { companyId } = AppSession.userInfo;
    return (await KWBComi.getDiscount({ company_id: companyId }, quiet)).ok;
  },
};
