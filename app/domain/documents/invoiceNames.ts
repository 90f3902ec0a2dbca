/** What an invoice line may name, with the name under which the ticket service knows it. */
const fields: readonly (readonly [placeholder: string, field: string])[] = [
  ['_contractNumber', '_contractNumber'],
  ['_contractBusCreatedDate', '_contractBusCreatedDate'],
  ['_fromTripCity', '_fromCityOfTrip'],
  ['_toTripCity', '_toCityOfTrip'],
  ['_fromTicketCity', '_fromCityOfTicket'],
  ['_toTicketCity', '_toCityOfTicket'],
  ['_seatGroupName', '_seatGroupName'],
  ['_promotionNames', '_promotionNames'],
];

/** The values that the names of a company's invoice lines need. */
export const getPublishInvoiceFields = (template: string): string[] =>
  fields.filter(([placeholder]) => template.includes(placeholder)).map(([, field]) => field);

/** "Vé {_seatGroupName}" with its values in place. */
export const replaceTemplateName = (template = '', values: Readonly<Record<string, unknown>> = {}): string =>
  template.replace(
    /\{(_\w+)\}/g,
    (_, name: string) => (Object.hasOwn(values, name) && String(values[name] || '')) || '',
  );

/** The service sends each ticket's values as a list, in the order of the fields asked for. */
export const convertFieldsToObject = (names: string, values: readonly unknown[]): Record<string, unknown> =>
  Object.fromEntries(names.split(',').map((name, index) => [name, values[index] ?? null]));

export interface RouteArea {
  name?: string;
  districts?: { stop_points?: { id?: string | number }[] }[];
}

export const findRouteAreaByStopPointId = (pointId: string | number, areas: readonly RouteArea[]): string | undefined =>
  areas.find(({ districts }) =>
    districts?.some(({ stop_points }) => stop_points?.some(({ id }) => String(id) === String(pointId))),
  )?.name;
