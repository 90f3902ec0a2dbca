import { observable, runInAction } from 'mobx';
import { quiet, readReply, type CallFlags } from '@/core/http';
import { KWBOpx } from '@/core/services';
import { optionsOf, type Option } from '@/domain/staff';

export type AreaField = 'district' | 'ward';

const requests = {
  district: async (city_id: string, flags: CallFlags) =>
    readReply(await KWBOpx.getDistricts({ city_id }, flags), ({ data }) => data?.districts),
  ward: async (district_id: string, flags: CallFlags) =>
    readReply(await KWBOpx.getWards({ district_id }, flags), ({ data }) => data?.wards),
};

/** Districts by their city, wards by their district: a late answer stands under the place that was asked about. */
export function createAreas() {
  const lists = observable.map<string, readonly Option[]>([], { deep: false });
  const listOf = (field: AreaField, within: string) => lists.get(`${field} ${within}`);
  return {
    listOf,
    /** Each list is read once; one that could not be read is asked for again. */
    async read(field: AreaField, within: string, flags: CallFlags = quiet): Promise<readonly Option[] | undefined> {
      const known = listOf(field, within);
      if (known) return known;
      const reply = await requests[field](within, flags);
      if (!reply.ok) return undefined;
      const options = optionsOf(reply.data as Parameters<typeof optionsOf>[0]);
      runInAction(() => lists.set(`${field} ${within}`, options));
      return options;
    },
  };
}

export type Areas = ReturnType<typeof createAreas>;
