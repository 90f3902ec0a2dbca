import type { Settings } from '@/domain/company';

const ALL = 'ALL';

/** What staff are reminded of. */
export interface Reminders {
  isVehicleManagementRegistry: boolean;
  isVehicleManagementMaintenance: boolean;
  /** Days, as they are typed */
  vehicleManagementBeforeRegistryDeadline: string;
  vehicleManagementBeforeMaintenanceTime: string;
  /** "ALL", or the ids of the routes whose trips need a bus and a crew */
  tripsReminder: string;
}

/** A missing number of days is 0. */
const daysIn = (stored: unknown) => (stored === undefined || stored === null || stored === '' ? 0 : stored);
const isOn = (stored: unknown) => Number(stored) > 0;
const idsIn = (reminder: string) => reminder.split(',').filter(Boolean);

export const remindersOf = (stored: Settings = {}): Reminders => ({
  isVehicleManagementRegistry: isOn(stored.vehicle_management_registry),
  isVehicleManagementMaintenance: isOn(stored.vehicle_management_maintenance),
  vehicleManagementBeforeRegistryDeadline: String(daysIn(stored.vehicle_management_before_registry_deadline)),
  vehicleManagementBeforeMaintenanceTime: String(daysIn(stored.vehicle_management_before_maintenance_time)),
  tripsReminder: String(stored.trips_reminder ?? ''),
});

export const isReminded = (reminder: string, routeId: string) => reminder === ALL || idsIn(reminder).includes(routeId);

/** All routes are chosen when each that is listed is. A chosen one that the list lacks stays chosen. */
const chosen = (reminder: string, listed: readonly string[]) =>
  listed.length > 0 && listed.every((id) => isReminded(reminder, id)) ? ALL : reminder;

export function turnRoute(reminder: string, routeId: string, listed: readonly string[]): string {
  const ids = reminder === ALL ? listed : idsIn(reminder);
  const turned = ids.includes(routeId) ? ids.filter((id) => id !== routeId) : [...ids, routeId];
  return chosen(turned.join(','), listed);
}

/** The whole group, with what the form knows of it. */
export function remindersBody(stored: Settings, changed: Partial<Reminders>, listed: readonly string[]): Settings {
  const values = { ...remindersOf(stored), ...changed };
  return {
    ...stored,
    vehicle_management_registry: values.isVehicleManagementRegistry ? 1 : 0,
    vehicle_management_maintenance: values.isVehicleManagementMaintenance ? 1 : 0,
    vehicle_management_before_registry_deadline:
      changed.vehicleManagementBeforeRegistryDeadline ?? daysIn(stored.vehicle_management_before_registry_deadline),
    vehicle_management_before_maintenance_time:
      changed.vehicleManagementBeforeMaintenanceTime ?? daysIn(stored.vehicle_management_before_maintenance_time),
    trips_reminder: chosen(values.tripsReminder, listed),
  };
}
