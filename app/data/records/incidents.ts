/*
 * Reads the incident rows of a report and adds up the bookings that its rows state. Both functions
 * first pass the list through JsonUtil.recordsIn, which turns a missing list into an empty one.
 */
import { JsonUtil } from '@/core/json';
import type { Incident } from '@/domain/quality';
import { all, count, localDate, localTime, text, type Fields, type ServerRecord } from './convert';

const incident: Fields<Incident> = {
  key: text('JiraIssue.issue_key'),
  type: text('JiraIssue.incident_id_1'),
  path: text('JiraIssue.incident_path_1'),
  level: count('JiraIssue.level'),
  routeId: text('JiraIssue.route_id'),
  routeName: text('JiraIssue.route_name'),
  date: localDate('JiraIssue.trip_date'),
  time: localTime('JiraIssue.trip_date'),
  mass: text('JiraIssue.incident_mass'),
  ticketCode: text('JiraIssue.ticket_code'),
  customerName: text('JiraIssue.customer_name'),
  customerPhone: text('JiraIssue.customer_phone'),
};

/**
 * A count that is no number reads as 0, so one bad row cannot turn the whole sum into NaN.
 */
const bookings = count('Ticket.total_booking');

/** A report without rows may leave out its list. */
export const incidents = {
  // Null rows are dropped before the field table sees them; left in, one of them would make the
  // whole result null.
  convertIncident: (list: unknown) => all(incident)(JsonUtil.recordsIn(list)),
  /** How many bookings the rows of a report tell of. */
  totalBooking: (list: unknown) => JsonUtil.recordsIn<ServerRecord>(list).reduce((sum, row) => sum + bookings(row), 0),
};
