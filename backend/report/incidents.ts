import { instantOf } from '../world/clock';
import { incidentsOf } from '../world/incidents/incidents';
import { daysOf, type Query } from './question';

/** What went wrong on the company's trips, under the names that the tracker has for it. */
export const incidents: Query = ({ world, companyId, where }) =>
  incidentsOf(world, companyId, ...daysOf(where.filter_14545)).map((incident) => ({
    'JiraIssue.issue_key': incident.key,
    'JiraIssue.incident_id_1': incident.type,
    'JiraIssue.incident_path_1': incident.path || null,
    'JiraIssue.level': incident.level,
    'JiraIssue.route_id': String(incident.routeId),
    'JiraIssue.route_name': incident.routeName,
    'JiraIssue.trip_date': new Date(instantOf(incident.leaves)).toISOString(),
    'JiraIssue.incident_mass': incident.story,
    'JiraIssue.ticket_code': incident.ticketCodes,
    'JiraIssue.customer_name': incident.name,
    'JiraIssue.customer_phone': incident.phone,
  }));
