import { DateUtil } from '@/core/dates';
import { FormatUtil } from '@/core/numbers';
import {
  CustomerInfoUtil,
  displayArea,
  displayTransit,
  RouteInfoUtil,
  SeatTemplateInfoUtil,
  VehicleInfoUtil,
} from '@/domain/packed';
import type {
  AreaRecord,
  CompanyInfo,
  TemplateRecord,
  TicketRecord,
  TripRecord,
  UserInfo,
  VehicleRecord,
} from '@/domain/records';
import { SeatKeyUtil } from '@/domain/seats';
import { calculatorFinalFare, couponShare, isPaid } from '@/domain/tickets';
import { arrivalOf, TeamInfoUtil, wallClock } from '@/domain/trips';

/** A ticket on its seat: sold by stage, a seat may have several, each with a paper of its own. */
export type PrintedSeat = Pick<TicketRecord, 'id' | 'seatInfo'>;

/** What a receipt or a slip is made of. */
export interface Printed {
  /** The selected tickets, the one acted on first. */
  tickets: readonly TicketRecord[];
  /** What papers are on offer for, and the one that is shown. */
  seats: readonly PrintedSeat[];
  seat: PrintedSeat | undefined;
  /** One paper for all tickets. */
  isGrouped: boolean;
  trip: TripRecord | undefined;
  lists: {
    templates: readonly Pick<TemplateRecord, 'id' | 'name'>[];
    vehicles: readonly Pick<VehicleRecord, 'id' | 'license'>[];
    areas: readonly Pick<AreaRecord, 'id' | 'name'>[];
    areaAlias: ReadonlyMap<string, string>;
    transitAlias: ReadonlyMap<string, string>;
  };
  user: Partial<UserInfo>;
  userName: string;
  company: Partial<CompanyInfo>;
  now: number;
}

export const money = FormatUtil.formatNumberShortCurrency;
/** The unit never stands on a line of its own. */
export const dong = (amount: number) => `${money(amount)}\u00a0đ`;

const ends = {
  pickUp: {
    place: CustomerInfoUtil.getPickUp,
    transitPlace: CustomerInfoUtil.getTransitPickUp,
    fields: ['pickUpInfo', 'pickUpTransitInfo', 'pickUpPointArea'],
  },
  dropOff: {
    place: CustomerInfoUtil.getDropOff,
    transitPlace: CustomerInfoUtil.getTransitDropOff,
    fields: ['dropOffInfo', 'dropOffTransitInfo', 'dropOffPointArea'],
  },
} as const;

/** What a ticket's own records say of it. On a grouped paper lists name each value once, and sums add up. */
export function printedValues({ tickets, seats, seat, isGrouped, trip, lists, user, userName, company, now }: Printed) {
  const current = tickets.find(({ id }) => id === seat?.id);
  const counted = isGrouped ? tickets : current ? [current] : [];
  const list = (read: (ticket: TicketRecord) => string) => [...new Set(counted.map(read))].join(', ');
  const sum = (read: (ticket: TicketRecord) => number) => counted.reduce((total, ticket) => total + read(ticket), 0);

  const nameOf = (packed: string) => {
    const { id, name } = RouteInfoUtil.getArea(packed);
    return displayArea(lists.areaAlias, id, name);
  };
  const stops = trip ? RouteInfoUtil.getRoutes(trip.routeInfo) : [];
  /** When the passenger gets on. A bus of the evening is at its later stops on the next day. */
  const boardingAt = ({ fromArea }: TicketRecord) => {
    const stop = stops.find(({ id }) => id === RouteInfoUtil.getId(fromArea));
    return trip && stop ? arrivalOf(trip)(trip, stop.id) : { date: trip?.date ?? '', time: '' };
  };
  const fromArea = list((ticket) => nameOf(ticket.fromArea));
  const toArea = list((ticket) => nameOf(ticket.toArea));

  /** Always that of the seat shown. Without a place of its own it is the stop. */
  function placeAt(end: keyof typeof ends, stop: string) {
    if (!current) return { isTransit: false, name: stop };
    const { place, transitPlace, fields } = ends[end];
    const [info, transitInfo, areaId] = fields.map((field) => current[field]) as [string, string, string];
    const isTransit = transitInfo !== '' || Number(areaId) > 0;
    const area = lists.areas.find(({ id }) => id === areaId)?.name ?? '';
    const text = isTransit ? `${transitPlace(transitInfo)} ${area}`.trim() : place(info);
    return { isTransit, name: displayTransit(lists.transitAlias, text) || stop };
  }

  const { date, time } = wallClock(now);
  const today = DateUtil.convertLocal(date);
  const vehicleInfo = trip?.vehicleInfo ?? '';
  const vehicle = lists.vehicles.find(({ id }) => id === VehicleInfoUtil.getId(vehicleInfo));
  const templateId = SeatTemplateInfoUtil.getId(trip?.templateInfo);
  const teamInfo = trip?.teamInfo ?? '';

  return {
    company: user.companyName || user.companyFullName || '',
    printedAt: `${time} ${today}`,
    today,
    agentName: user.agentName || user.agentFullName || '',
    agentPhone: user.agentPhone ?? '',
    agentAddress: user.agentAddress ?? '',
    staff: user.personFullName || userName,
    policy: company.policy ?? '',
    busModel: lists.templates.find(({ id }) => id === templateId)?.name ?? '',
    license: vehicle?.license || trip?.license || VehicleInfoUtil.getLicense(vehicleInfo),
    crewPhones: [...TeamInfoUtil.getPhoneDrivers(teamInfo), ...TeamInfoUtil.getPhoneAssistants(teamInfo)].join(', '),
    tripName: trip?.name ?? '',
    routeId: trip?.baseId ?? '',
    description: trip?.description ?? '',
    dates: list((ticket) => DateUtil.convertLocal(boardingAt(ticket).date)),
    count: isGrouped ? seats.length : 1,
    isGrouped,
    isPaid: counted.every(isPaid),
    seller: list(({ pickUpUser }) => pickUpUser),
    collector: list(({ userCharge }) => userCharge),
    names: list(({ customerInfo }) => CustomerInfoUtil.getName(customerInfo)),
    phones: list(({ customerInfo }) => CustomerInfoUtil.getPhone(customerInfo)),
    seats: list(({ seatInfo }) => SeatKeyUtil.getCode(seatInfo)),
    codes: list(({ code }) => code),
    total: sum(calculatorFinalFare),
    fares: list(({ fare }) => `${dong(fare)}/vé`),
    fare: sum(({ fare }) => fare),
    surcharge: sum(({ surcharge }) => surcharge),
    pickUpSurcharge: sum(({ pickUpSurcharge }) => pickUpSurcharge),
    dropOffSurcharge: sum(({ dropOffSurcharge }) => dropOffSurcharge),
    meal: sum(({ eatingFare }) => eatingFare),
    discount: sum(({ discount }) => discount),
    coupon: sum(couponShare),
    couponCodes: list(({ couponCode }) => couponCode),
    fromArea,
    toArea,
    departure: list((ticket) => boardingAt(ticket).time),
    boardingTime: list(({ onBoardingTime }) => onBoardingTime),
    notes: list(({ note }) => note),
    pickUp: placeAt('pickUp', fromArea),
    dropOff: placeAt('dropOff', toArea),
  };
}

export type PrintedValues = ReturnType<typeof printedValues>;
