import { JsonUtil } from '@/core/json';
import { keyStore, onCompanyCleared } from '@/core/session';
import { defaultClassifier, withoutCompany, type TripClassifier } from '@/domain/trips';

const KEY = '@operator_classifier';

/** Kept of a filter, and of the records that are chosen in it: nobody asks for the seats of a chosen bus. */
const kept = [
  ...['groupBy', 'group', 'groups', 'routes', 'ranges', 'statuses', 'categories'],
  ...['templates', 'vehicles', 'drivers', 'assistants', 'id', 'name', 'license'],
];

/** The filter of the day board, as this device has kept it. One that cannot be read is the usual one. */
export const boardFilter = {
  read(): TripClassifier {
    const fields = Object.entries(JsonUtil.recordIn(keyStore.get(KEY)));
    const isReadable = fields.every(([name, value]) => name === 'group' || Array.isArray(value));
    return fields.length > 0 && isReadable ? Object.fromEntries(fields) : defaultClassifier;
  },
  save: (classifier: TripClassifier) => keyStore.set({ [KEY]: JSON.stringify(classifier, kept) }),
};

// With routes and people of the former company the board of the new one would be empty.
onCompanyCleared(() => {
  if (keyStore.get(KEY)) boardFilter.save(withoutCompany(boardFilter.read()));
});
