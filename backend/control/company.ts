import { fields, number, text, type Fields } from '../http/fields';
import { notFound } from '../http/refusal';
import type { World } from '../world';
import { HOANG_LAN } from '../world/company/companies';
import { plateKey } from '../world/company/positions';
import { seedScripts, type ScriptFlags } from '../world/company/settings';
import type { Switches } from './switches';

const companyId = ({ company = HOANG_LAN }: Fields) => number(company);

const serviceNamed = (world: World, code: string) =>
  world.remoteServices.find((service) => service.code === code) ?? notFound(`No service "${code}"`);

export const companySwitches: Switches = {
  'POST setting': {
    does: 'Changes settings of a company: "group" and the "values" in it.',
    example: { company: 101, group: 'BOOKING_SHEET', values: { stage_bks_mode: 1 } },
    run: ({ world }, asked) => {
      const groups = world.settings.get(companyId(asked)) ?? notFound(`No company ${text(asked.company)}`);
      const group = text(asked.group);
      return (groups[group] = { ...groups[group], ...fields(asked.values) });
    },
  },
  'POST script': {
    does: 'Sets flags of the company script; null takes one out. The flag "_buttons" with "btn-eprint-save" makes printing need a payment.',
    example: { company: 101, flags: { _printETicketOnlyOne: true, _buttons: ['btn-eprint-save'] } },
    run: ({ world }, asked) => {
      const id = companyId(asked);
      const flags = { ...world.scripts.get(id), ...fields(asked.flags) };
      const kept = Object.entries(flags).filter(([, value]) => value !== null);
      world.scripts.set(id, Object.fromEntries(kept) as ScriptFlags);
      return world.scripts.get(id);
    },
  },
  'POST no-script': {
    does: 'Takes the company script away, or brings the first one back with {"on": false}.',
    example: { company: 101 },
    run: ({ world }, asked) => {
      const first = seedScripts().get(companyId(asked));
      if (asked.on === false && first) world.scripts.set(companyId(asked), first);
      else world.scripts.delete(companyId(asked));
      return { hasScript: world.scripts.has(companyId(asked)) };
    },
  },
  'POST service': {
    does: 'Changes a record of the remote service list: "defaultParam", "refId", "status", "user".',
    example: { code: 'app_config_feature', defaultParam: { featurePrintTicket: { all: true } } },
    run: ({ world }, { code, defaultParam, refId, status, user }) => {
      const service = serviceNamed(world, text(code));
      return Object.assign(service, {
        ...(defaultParam !== undefined && { defaultParam: fields(defaultParam) }),
        ...(refId !== undefined && { refId: text(refId) }),
        ...(status !== undefined && { status: number(status) }),
        ...(user !== undefined && { user: text(user) }),
      });
    },
  },
  'POST hide-customers': {
    does: 'After which time since departure a company hides the customers of a trip: "after" so many "D"ays, "H"ours or "M"inutes; null shows them again. Clients hear of it when they start.',
    example: { company: 101, after: 1, unit: 'M' },
    run: ({ world }, asked) => {
      const company = world.companies.find(({ id }) => id === companyId(asked)) ?? notFound('No such company');
      const unit = (['D', 'H', 'M'] as const).find((one) => one === text(asked.unit)) ?? 'M';
      return Object.assign(company.hidesCustomers, {
        is_hidden_customer_info: asked.after === null ? '0' : '1',
        time_hidden_info: text(asked.after),
        time_type_hidden_info: unit,
      });
    },
  },
  'POST popups': {
    does: 'The next synchronisation offers an update and shows pictures on the seat map and the day board. In between the app asks for notices when the browser\'s local storage has an entry "push-refused".',
    example: {},
    run: ({ world }) => {
      const update = serviceNamed(world, 'app_config_update');
      const newest = { buildVersion: 999_999 };
      update.defaultParam = { ...update.defaultParam, android: newest, ios: newest };
      const ads = serviceNamed(world, 'app_config_ads');
      const pictures = fields(fields(ads.defaultParam).manager).source as object[];
      const source = pictures.map((picture) => ({ ...picture, end: '2100-01-01' }));
      ads.defaultParam = { manager: { type: 'image', source } };
      return { done: true };
    },
  },
  'POST next-batch': {
    does: 'So many e-tickets of the next batch without seats fail.',
    example: { failed: 1 },
    run: ({ world }, { failed }) => {
      world.nextFailures = number(failed);
      return { failed: world.nextFailures };
    },
  },
  'POST bus': {
    does: 'Where a bus is, by its plate: the next look finds it at "lat" and "lon", and it drives on from there; "hidden" takes its position away.',
    example: { license: '51B-123.45', lat: 10.8, lon: 106.7 },
    run: ({ world: { positions } }, { license, lat, lon, hidden }) => {
      const plate = plateKey(text(license));
      if (hidden === true) positions.delete(plate);
      else positions.set(plate, { lat: number(lat), lon: number(lon) });
      return { [plate]: positions.get(plate) ?? null };
    },
  },
  'POST delete-vehicle': {
    does: "Takes a vehicle off the company's list, by its plate.",
    example: { license: '51B-123.45' },
    run: ({ world }, { license }) => {
      const left = world.vehicles.filter((vehicle) => vehicle.license !== text(license));
      if (left.length === world.vehicles.length) return notFound(`No vehicle "${text(license)}"`);
      world.vehicles = left;
      return { left: left.length };
    },
  },
};
