import { AppSession } from '@/core/session';
import { AreaStore, TemplateStore, VehicleStore } from '@/data/stores';
import { printedValues, type Printed } from '@/domain/printouts';

type Shown = Pick<Printed, 'tickets' | 'trip' | 'seats' | 'seat' | 'isGrouped'>;

/** What tickets, their trip and the session say on paper. What draws it follows the stores. */
export const valuesOf = (shown: Shown) =>
  printedValues({
    ...shown,
    lists: {
      templates: TemplateStore.templates,
      vehicles: VehicleStore.vehicles,
      areas: AreaStore.areas,
      areaAlias: AreaStore.areaAlias,
      transitAlias: AreaStore.transitAlias,
    },
    user: AppSession.userInfo,
    userName: AppSession.userUsername,
    company: AppSession.companyInfo,
    now: Date.now(),
  });
