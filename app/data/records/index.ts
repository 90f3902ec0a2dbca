import { account } from './account';
import { campaigns } from './campaigns';
import { goods } from './goods';
import { histories } from './histories';
import { incidents } from './incidents';
import { onlineReceipts } from './onlineReceipts';
import { reference } from './reference';
import { reviews } from './reviews';
import { staff } from './staff';
import { tickets } from './tickets';
import { trips } from './trips';

/** Turns the services' records into the app's own. A reply that cannot be read gives nothing, never a part of it. */
export const KWBConverter = {
  ...account,
  ...reference,
  ...trips,
  ...tickets,
  ...histories,
  ...staff,
  ...goods,
  ...onlineReceipts,
  ...incidents,
  ...reviews,
  ...campaigns,
};
