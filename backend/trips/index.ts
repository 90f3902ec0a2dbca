import { text } from '../http/fields';
import type { Service } from '../http/service';
import { lookAt } from '../world/company/positions';

/** Knows where the buses are, and tells everybody. */
export const vehiclePositions: Service = {
  prefix: '/trips',
  open: {
    'GET /internal/vehicle/gps/list': ({ world, query }) => {
      const plate = text(query.bks);
      const position = lookAt(world.positions, plate);
      return position ? { [plate]: position } : {};
    },
  },
};
