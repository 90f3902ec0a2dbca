import type { Settings } from '@/domain/company';

const ALL = 'ALL';
const ROUTE = 'route ';

/** Each route whose trips need a bus and a crew is a setting of its own, named by its id. */
export type RouteField = `${typeof ROUTE}${string}`;

/** What staff are reminded of. */
export interface Reminders {
  isVehicleManagementRegistry: boolean;
  isVehicleManagementMaintenance: boolean;
  /** Days, as they are typed */
  vehicleManagementBeforeRegistryDeadline: string;
  vehicleManagementBeforeMaintenanceTime: string;
  [route: RouteField]: boolean;
}

/** A missing number of days is 0. */
const daysIn = (stored: unknown) => (stored === undefined || stored === null || stored === '' ? 0 : stored);
const isOn = (stored: unknown) => Number(stored) > 0;

export const routeField = (id: string): RouteField => `${ROUTE}${id}`;

/** The settings, with those of the routes that are listed. */
export function remindersOf(stored: Settings = {}, listed: readonly string[] = []): Reminders {
  const reminder = String(stored.trips_reminder ?? '');
  const ids = new Set(reminder.split(','));
  return {
    isVehicleManagementRegistry: isOn(stored.vehicle_management_registry),
    isVehicleManagementMaintenance: isOn(stored.vehicle_management_maintenance),
    vehicleManagementBeforeRegistryDeadline: String(daysIn(stored.vehicle_management_before_registry_deadline)),
    vehicleManagementBeforeMaintenanceTime: String(daysIn(stored.vehicle_management_before_maintenance_time)),
    ...Object.fromEntries(listed.map((id) => [routeField(id), reminder === ALL || ids.has(id)])),
  };
}

/** The routes that the user has turned on or off. */
const turnedIn = (changed: Partial<Reminders>) =>
  Object.entries(changed).flatMap(([field, value]) =>
    field.startsWith(ROUTE) ? [{ id: field.slice(ROUTE.length), isOn: value === true }] : [],
  );

/** To turn a route means to know all of the company: "all" stands for them in one word. */
export const turnsRoutes = (changed: Partial<Reminders>) => turnedIn(changed).length > 0;

function routesText(stored: unknown, changed: Partial<Reminders>, all: readonly string[]): string {
  const reminder = String(stored ?? '');
  const ids = new Set(reminder === ALL ? all : reminder.split(',').filter(Boolean));
  for (const { id, isOn } of turnedIn(changed)) {
    if (isOn) ids.add(id);
    else ids.delete(id);
  }
  const isAll = ids.size === all.length && all.every((id) => ids.has(id));
  return isAll ? ALL : [...ids].join();
}

/** The whole group, with what the user has changed over it. `all` are the routes of the company, where one was turned. */
export function remindersBody(stored: Settings, changed: Partial<Reminders>, all: readonly string[]): Settings {
  const {
    isVehicleManagementRegistry: registry,
    isVehicleManagementMaintenance: maintenance,
    vehicleManagementBeforeRegistryDeadline: registryDays,
    vehicleManagementBeforeMaintenanceTime: maintenanceDays,
  } = changed;
  return {
    ...stored,
    ...(registry !== undefined && { vehicle_management_registry: registry ? 1 : 0 }),
    ...(maintenance !== undefined && { vehicle_management_maintenance: maintenance ? 1 : 0 }),
    ...(registryDays !== undefined && { vehicle_management_before_registry_deadline: registryDays }),
    ...(maintenanceDays !== undefined && { vehicle_management_before_maintenance_time: maintenanceDays }),
    ...(turnsRoutes(changed) && { trips_reminder: routesText(stored.trips_reminder, changed, all) }),
  };
}
