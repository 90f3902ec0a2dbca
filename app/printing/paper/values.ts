import { AppSession } from '@/core/session';
import { AreaStore, SessionStore, TemplateStore, TicketStore, VehicleStore } from '@/data/stores';
import { printedValues } from '@/domain/printouts';

interface Shown {
  seats: readonly string[];
  seat: string | undefined;
  isGrouped: boolean;
}

/** What the selected tickets, their trip and the session say on paper. Whoever draws it follows the stores. */
export const valuesOf = ({ seats, seat, isGrouped }: Shown) =>
  printedValues({
    ...{ seats, seat, isGrouped },
    tickets: TicketStore.selected,
    trip: SessionStore.trip,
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
