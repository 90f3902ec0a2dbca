/*
 * Describes the lists from which the staff form lets the user choose: a title, the property shown
 * as text, and where the options come from. Sources are functions, so the company's lists are
 * taken from the stores when asked for and not when the module loads.
 */
import { EmployeeStore } from '@/data/stores';
import { callProviders, driverTypes, genders, positions, type Option } from '@/domain/staff';
import type { ChoiceList } from '@/ui/form';
import { companyLists } from './openEditor';

/** Of several at least two may be chosen, or the list would let nothing be taken out. */
const most = (count: number) => Math.max(count, 2);

export const choices = {
  position: { title: 'text_select_position', text: 'name', source: () => positions, isShort: true },
  office: { title: 'text_select_agent', text: 'name', source: () => companyLists().offices },
  gender: { title: 'text_select_gender', text: 'name', source: () => genders, isShort: true },
  city: { title: 'text_select_city', text: 'name', source: () => companyLists().cities },
  driverTypes: {
    title: 'text_select_driver_type',
    text: 'name',
    source: () => driverTypes,
    isShort: true,
    count: most(driverTypes.length),
  },
  route: { title: 'text_select_route', text: 'name', source: () => companyLists().routes },
  provider: { title: 'text_select_cct_name_id', text: 'name', source: () => callProviders, isShort: true },
} satisfies Record<string, ChoiceList<Option>>;

/** Somebody may have roles that the list does not hold. */
export const roleChoices = (chosen: readonly Option[]): ChoiceList<Option> => ({
  title: 'text_select_role',
  text: 'name',
  // The count below adds chosen roles to listed ones as if none were in both: 5 listed and 2
  // chosen give 7, enough even when both chosen are unlisted.
  source: () => companyLists().roles,
  read: () => EmployeeStore.fetchRole({}),
  count: most(companyLists().roles.length + chosen.length),
});
